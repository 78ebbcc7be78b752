/*
 * Keeps the saved counts of the unlocked chapter and makes the changes to them;
 * ChaptersProgressManager decides when.
 */
using Tolvane.Data;

namespace Numora.Chapters;

internal sealed class ChaptersProgressFileHandler() : FileHandler<ChaptersProgressDataObject>("chapter_progress.txt")
{
    /// <summary>
    /// Not part of the saved data, so it is 0 again after a restart.
    /// </summary>
    private int _lastGrant;

    public ChaptersProgressDataObject ChaptersProgressData => DataModifier;

    public int ChapterIndex => DataModifier.ChapterIndex;

    /// <summary>
    /// Reaching the target exactly is enough.
    /// </summary>
    public bool IsChapterCompleted => DataModifier.TotalProgress - DataModifier.PlayerProgress <= 0;

    public (int LastGrant, int Progress, int Target) GetChapterProgress() =>
        (_lastGrant, DataModifier.PlayerProgress, DataModifier.TotalProgress);

    public void MarkIntroduced() => Change(data => data.IntroducedIndex = data.ChapterIndex);

    public void AddProgress(int progress)
    {
        _lastGrant = progress;
        Change(data => data.PlayerProgress += progress);
    }

    /// <summary>What was earned beyond the old chapter's target counts for the new one.</summary>
    public void OnNewChapterUnlocked(int newChapterIndex, int newTotalProgress) => Change(data =>
    {
        (data.IntroducedIndex, data.ChapterIndex) = (data.ChapterIndex, newChapterIndex);
        // Needs the old target, so it comes before the new one is set. 130 of 100 leaves 30; 40 of
        // 100 leaves 0, not -60.
        data.PlayerProgress = Math.Max(0, data.PlayerProgress - data.TotalProgress);
        data.TotalProgress = newTotalProgress;
    });
}
