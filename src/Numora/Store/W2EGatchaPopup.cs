using Numora.Board;
using Numora.Screens;
using Tolvane.Screens;

namespace Numora.Store;

/// <summary>Multiplies the rewards of a level for a video, and grants what is added. To come with the videos.</summary>
internal sealed class W2EGatchaPopup : QuorrelPopup
{
    /// <summary>1 until a video has been watched to its end.</summary>
    public float RewardMultiplier { get; private set; } = 1;
}

/// <param name="waterCount">Chapter progress; none after a daily challenge.</param>
internal sealed class W2EGatchaPopupData(int starsCount, int coinsCount, int waterCount, LevelType levelType) : ZumScreenData
{
    public int StarsCount { get; } = starsCount;

    public int CoinsCount { get; } = coinsCount;

    public int WaterCount { get; } = waterCount;

    public LevelType LevelType { get; } = levelType;
}
