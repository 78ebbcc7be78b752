using Tolvane.Data;

namespace Numora.Chapters;

internal sealed class ChaptersProgressFileHandler() : FileHandler<ChaptersProgressDataObject>("chapter_progress.txt")
{
    private int _lastGrant;

    public ChaptersProgressDataObject ChaptersProgressData => DataModifier;

    public int ChapterIndex => DataModifier.ChapterIndex;

    public bool IsChapterCompleted => DataModifier.TotalProgress - DataModifier.PlayerProgress <= 0;

    public (int LastGrant, int Progress, int Target) GetChapterProgress() =>
        (_lastGrant, DataModifier.PlayerProgress, DataModifier.TotalProgress);

    public void AddProgress(int progress)
    {
        _lastGrant = progress;
        DataModifier.PlayerProgress += progress;
        DataModifier.DirtyBit = true;
    }

    /// <summary>What was earned beyond the old chapter's target counts for the new one.</summary>
    public void OnNewChapterUnlocked(int newChapterIndex, int newTotalProgress)
    {
        DataModifier.ChapterIndex = newChapterIndex;
        DataModifier.PlayerProgress = Math.Max(0, DataModifier.PlayerProgress - DataModifier.TotalProgress);
        DataModifier.TotalProgress = newTotalProgress;
        DataModifier.DirtyBit = true;
    }
}
