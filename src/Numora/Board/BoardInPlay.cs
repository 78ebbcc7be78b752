namespace Numora.Board;

/// <summary>The board of one level with all that moves on it, for the helpers beside it.</summary>
internal sealed record BoardInPlay(
    PuzzleLevelData Level,
    LevelProgressData Progress,
    GridController GridController,
    RackController RackController,
    TouchHandler TouchHandler)
{
    /// <summary>The saved one, which is the one that is played.</summary>
    public Grid Grid { get; } = Progress.Grid ?? throw new InvalidOperationException("The level has no board.");

    /// <summary>Duels are fair: nothing can be had there for a video, and nobody is sent away.</summary>
    public bool IsDuel => Progress.PuzzleLevelData?.LevelType == LevelType.BattleMode;
}
