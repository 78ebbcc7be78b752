using Tolvane.Screens;

namespace Numora.LevelComplete;

internal sealed class ChapterIntroScreenData : ZumScreenData
{
    /// <summary>After the first steps the game greets the player in its own words.</summary>
    public bool FromFtue { get; init; }
}
