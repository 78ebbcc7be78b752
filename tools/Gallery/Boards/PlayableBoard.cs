using Engine.Scene;
using Numora.Board;
using Tolvane.Core;

namespace Gallery.Boards;

/// <summary>A board as a level screen sets it up, without the screen. Takes the managers that are bound, needs none.</summary>
internal sealed class PlayableBoard : IBoardScreen, IDisposable
{
    private readonly bool _startsAfresh;

    public PlayableBoard(Node page, PuzzleLevelData level, LevelProgressData record, bool isDaily = false)
    {
        _startsAfresh = isDaily;
        DependencyProvider.TryGetInstance<TileRegistry>()?.ResetTileRegistry();
        References = BoardTemplate.Place(page);
        Grid = new GridController(isDaily);
        Rack.Initialize(References, Touch, level);
        Rack.AdjustTileSize();
        Grid.Initialize(References, Rack, Touch, level, record, this);
        Touch.Initialize(this, Grid, Rack, record);
        Verifier.Initialize(level, Grid.InputCells);
    }

    public GamePlayReferencesProvider References { get; }

    public RackController Rack { get; } = new();

    public GridController Grid { get; }

    public TouchHandler Touch { get; } = new();

    public LevelVerifier Verifier { get; } = new();

    public string TrackP => "gallery";

    public bool ShouldLoadPreviousLevelData() => _startsAfresh;

    public void Dispose()
    {
        Grid.Dispose();
        Verifier.Dispose();
        Rack.Dispose();
        if (References.Alive())
            References.Node.Destroy();
    }
}
