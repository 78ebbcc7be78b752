namespace Numora.Board;

/// <summary>A board is solved. The equations are those with at least one input cell, each once.</summary>
internal readonly record struct LevelCompleteSignal(
    LevelMode LevelMode,
    LevelDifficulty Difficulty,
    LevelType LevelType,
    int LevelIndex,
    List<Equation> Equations,
    int InputCount);
