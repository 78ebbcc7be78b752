/*
 * Wraps BoardInPlay so that a level can be played on a bare page node: it places the board
 * template, hands itself over as the screen and exposes the parts that callers drive. A finished
 * level comes back through OnLevelComplete and goes on to the signal bus, if one is bound. Whoever
 * creates it must dispose it.
 */
using Engine.Scene;
using Numora.Board;
using Numora.Daily.Levels;
using Numora.Play.Series;
using Tolvane.Core;

namespace Gallery.Boards;

/// <summary>A board without a level screen. Takes the managers that are bound, needs none.</summary>
internal sealed class PlayableBoard : IBoardScreen, IDisposable
{
    private readonly BoardInPlay _board;
    private readonly bool _startsAfresh;

    public PlayableBoard(Node page, PuzzleLevelData level, LevelProgressData record, bool isDaily = false)
    {
        _startsAfresh = isDaily;
        Kind = isDaily ? DailyChallengeGameplayScreen.Daily : ModeGameplayScreen.Series;
        References = BoardTemplate.Place(page);
        // Comes last because it hands out this object, whose Kind and References must be set by
        // then.
        _board = new BoardInPlay(this, References, level, record);
    }

    public GamePlayReferencesProvider References { get; }

    public RackController Rack => _board.RackController;

    public GridController Grid => _board.GridController;

    public TouchHandler Touch => _board.TouchHandler;

    public LevelVerifier Verifier => _board.Verifier;

    public string TrackP => "gallery";

    public KindOfPlay Kind { get; }

    public bool ShouldLoadPreviousLevelData() => _startsAfresh;

    public void OnLevelComplete(LevelCompleteSignal signal) => DependencyProvider.TryGetInstance<SignalBus>()?.Fire(signal);

    public void Dispose()
    {
        _board.Dispose();
        // The nodes may be gone already, for instance with the page that held them.
        if (References.Alive())
            References.Node.Destroy();
    }
}
