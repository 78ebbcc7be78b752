using Tolvane.Screens;

namespace Numora.LevelComplete;

/// <param name="oldChapterIndex">The landscape that the player leaves.</param>
/// <param name="newChapterIndex">The chapter that begins.</param>
internal sealed class ChapterIntroScreenData(int oldChapterIndex, int newChapterIndex) : ZumScreenData
{
    public int OldChapterIndex { get; } = oldChapterIndex;

    public int NewChapterIndex { get; } = newChapterIndex;

    /// <summary>After the first steps the game greets the player in its own words.</summary>
    public bool FromFtue { get; init; }
}
