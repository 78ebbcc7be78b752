using Tolvane.Core;

namespace Numora.Board;

/// <summary>A level on its board, with all that moves there: for the screen around it and the helpers beside it.</summary>
internal sealed class BoardInPlay : IDisposable
{
    /// <summary>Opens the board, as its record left it where the screen wants that. The one before it is forgotten.</summary>
    /// <param name="screen">Around the board.</param>
    /// <param name="place">Where it appears.</param>
    /// <param name="progress">The record of the kind of play.</param>
    public BoardInPlay(IBoardScreen screen, GamePlayReferencesProvider place, PuzzleLevelData level, LevelProgressData progress)
    {
        DependencyProvider.Get<TileRegistry>().ResetTileRegistry();
        level.LevelType = screen.Kind.Type;
        (Level, Progress) = (level, progress);
        RackController = new RackController(place, level);
        GridController = new GridController(place, RackController, level, progress, screen);
        TouchHandler = new TouchHandler(screen, GridController, RackController, progress);
        Verifier = new LevelVerifier(level, GridController.InputCells, screen.OnLevelComplete);
        Grid = progress.Grid ?? throw new InvalidOperationException("The level has no board.");
    }

    public PuzzleLevelData Level { get; }

    public LevelProgressData Progress { get; }

    public GridController GridController { get; }

    public RackController RackController { get; }

    public TouchHandler TouchHandler { get; }

    public LevelVerifier Verifier { get; }

    /// <summary>The saved one, which is the one that is played.</summary>
    public Grid Grid { get; }

    /// <summary>Stops listening. The hand is let go later, with the pictures: saving may still wait for its tiles.</summary>
    public void Dispose()
    {
        Verifier.Dispose();
        RackController.Dispose();
    }
}
