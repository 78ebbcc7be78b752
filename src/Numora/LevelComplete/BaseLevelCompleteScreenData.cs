using Tolvane.Screens;

namespace Numora.LevelComplete;

/// <summary>What the solved level was worth. All of it is granted already; nothing of it where no level led here.</summary>
internal sealed class BaseLevelCompleteScreenData : ZumScreenData
{
    public int CoinsCount { get; init; }

    public int ChapterProgressCount { get; init; }

    public int LbProgressCount { get; init; }

    public int JigsawCount { get; init; }

    public int VureRivuroCount { get; init; }

    public int EquationsCount { get; init; }

    public int TotalMistakesMade { get; init; }
}
