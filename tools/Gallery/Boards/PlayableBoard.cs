using Engine.Scene;
using Numora.Board;

namespace Gallery.Boards;

/// <summary>A board without a level screen. Takes the managers that are bound, needs none.</summary>
internal sealed class PlayableBoard : IBoardScreen, IDisposable
{
    private readonly BoardInPlay _board;
    private readonly bool _startsAfresh;

    public PlayableBoard(Node page, PuzzleLevelData level, LevelProgressData record, bool isDaily = false)
    {
        _startsAfresh = isDaily;
        if (isDaily)
            level.LevelType = LevelType.DailyChallenge;
        References = BoardTemplate.Place(page);
        _board = new BoardInPlay(this, References, level, record);
    }

    public GamePlayReferencesProvider References { get; }

    public RackController Rack => _board.RackController;

    public GridController Grid => _board.GridController;

    public TouchHandler Touch => _board.TouchHandler;

    public LevelVerifier Verifier => _board.Verifier;

    public string TrackP => "gallery";

    public bool ShouldLoadPreviousLevelData() => _startsAfresh;

    public void Dispose()
    {
        _board.Dispose();
        if (References.Alive())
            References.Node.Destroy();
    }
}
