using Tolvane.Screens;

namespace Numora.Play.Screens;

/// <summary>Which level a level screen opens.</summary>
internal abstract class BaseGameplayScreenData(int levelIndex, bool isRestart) : ZumScreenData
{
    /// <summary>From 0, within its series.</summary>
    public int LevelIndex { get; } = levelIndex;

    /// <summary>The player began the same level anew.</summary>
    public bool IsRestart { get; } = isRestart;
}
