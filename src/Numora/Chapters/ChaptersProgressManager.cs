using Numora.Board;
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;

namespace Numora.Chapters;

/// <summary>
/// Counts solved equations towards the chapter. The player's own chapter index rises when a chapter is full; the unlocked
/// one follows at the next check, and no other opens before the player has been led there.
/// </summary>
internal sealed class ChaptersProgressManager : BaseManager
{
    private readonly ChaptersProgressFileHandler _fileHandler = new();
    private ChaptersProgressDataAsset? _targets;

    public override List<Type> Dependencies { get; } = [typeof(SignalBus), typeof(PlayerProgressManager), typeof(AssetProvider)];

    /// <summary>
    /// Whose landscape the game shows: the unlocked chapter, once the player has been led into it. The first one while nobody
    /// counts.
    /// </summary>
    public static int ShownIndex => DependencyProvider.TryGetInstance<ChaptersProgressManager>() is { } chapters
        ? chapters.IntroDueFrom ?? chapters.ChapterIndex
        : 0;

    /// <summary>The unlocked chapter; -1 before the first.</summary>
    public int ChapterIndex => _fileHandler.ChapterIndex;

    public bool IsChapterCompleted => _fileHandler.IsChapterCompleted;

    /// <summary>The chapter from which the player has not yet been led into the present one; null where nothing is left to show.</summary>
    public int? IntroDueFrom => _fileHandler.ChaptersProgressData.IntroducedIndex is >= 0 and var seen && seen < ChapterIndex ? seen : null;

    /// <summary>The way on leads into another chapter.</summary>
    public bool IsAtChapterEnd => IsChapterCompleted || IntroDueFrom != null;

    private PlayerProgressManager Player => Needed<PlayerProgressManager>();

    private int PlayersChapterIndex => Player.CurrentChapterIndex;

    public override async Task Initialize()
    {
        Needed<SignalBus>().Register<GrantChapterProgressSignal>(GrantChapterProgress);
        await _fileHandler.AsyncLoadDataAndRegisterHandler();
        _targets = await Needed<AssetProvider>().LoadAssetAsync<ChaptersProgressDataAsset>(ChaptersProgressDataAsset.Key)
            ?? throw new InvalidOperationException("Without their targets no chapter can be unlocked.");
        if (ChapterIndex < 0)
            UnlockPlayersChapter();
    }

    /// <summary>Saved at once, with what the end of the former chapter was worth.</summary>
    public void MarkIntroduced()
    {
        _fileHandler.MarkIntroduced();
        DependencyProvider.Get<CommonDataHandler>().SaveAllFileData().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    public override void Dispose()
    {
        Needed<SignalBus>().Unregister<GrantChapterProgressSignal>(GrantChapterProgress);
        _fileHandler.Dispose();
    }

    public (int LastGrant, int Progress, int Target) GetChapterProgress() => _fileHandler.GetChapterProgress();

    public void GrantChapterProgress(GrantChapterProgressSignal signal)
    {
        _fileHandler.AddProgress(signal.GrantValue);
        CountFullChapter();
    }

    /// <summary>Answers whether a chapter has opened.</summary>
    public bool CheckUnlockNewChapter()
    {
        if (HasFailed || ChapterIndex >= PlayersChapterIndex || IntroDueFrom != null)
            return false;

        UnlockPlayersChapter();
        return true;
    }

    /// <summary>Follows the player's chapter also backwards.</summary>
    public void CheckUnlockNewChapterCheat()
    {
        if (ChapterIndex != PlayersChapterIndex)
            UnlockPlayersChapter();
    }

    public void OnNewChapterUnlocked(int newChapterIndex, int newTotalProgress) =>
        _fileHandler.OnNewChapterUnlocked(newChapterIndex, newTotalProgress);

    /// <summary>What was left over may have filled the new chapter too.</summary>
    private void UnlockPlayersChapter()
    {
        OnNewChapterUnlocked(PlayersChapterIndex, _targets?.GetTotalProgress(PlayersChapterIndex) ?? 0);
        CountFullChapter();
    }

    /// <summary>Once, however much is granted after it is full.</summary>
    private void CountFullChapter()
    {
        if (IsChapterCompleted)
            Player.SetCurrentChapter(ChapterIndex + 1);
    }
}

/// <summary>Adds to the progress of the chapter.</summary>
internal readonly record struct GrantChapterProgressSignal(int GrantValue);
