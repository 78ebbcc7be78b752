using Numora.Board;
using Tolvane.Assets;
using Tolvane.Core;

namespace Numora.Chapters;

/// <summary>
/// Counts solved equations towards the chapter. The player's own chapter index rises when a chapter is full; the
/// unlocked one follows at the next check, which is when the player sees it.
/// </summary>
internal sealed class ChaptersProgressManager : BaseManager
{
    private readonly ChaptersProgressFileHandler _fileHandler = new();
    private ChaptersProgressDataAsset? _targets;
    private bool _hasUnseenEnd;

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
    public int? IntroDueFrom => _fileHandler.ChaptersProgressData.IntroducedIndex is { } seen && seen < ChapterIndex ? seen : null;

    private PlayerProgressManager Player => Needed<PlayerProgressManager>();

    private int PlayersChapterIndex => Player.CurrentChapterIndex;

    public override async Task Initialize()
    {
        Needed<SignalBus>().Register<GrantChapterProgressSignal>(GrantChapterProgress);
        await _fileHandler.AsyncLoadDataAndRegisterHandler();
        _targets = await Needed<AssetProvider>().LoadAssetAsync<ChaptersProgressDataAsset>(ChaptersProgressDataAsset.Key)
            ?? throw new InvalidOperationException("Without their targets no chapter can be unlocked.");
        _hasUnseenEnd = ChapterIndex >= 0 && ChapterIndex < PlayersChapterIndex;
        CheckUnlockNewChapter();
    }

    /// <summary>The last run ended between a chapter's last level and the reward for it. Answers so once.</summary>
    public bool TakeUnseenEnd()
    {
        var hasUnseenEnd = _hasUnseenEnd;
        _hasUnseenEnd = false;
        return hasUnseenEnd;
    }

    public void MarkIntroduced() => _fileHandler.MarkIntroduced();

    public override void Dispose()
    {
        Needed<SignalBus>().Unregister<GrantChapterProgressSignal>(GrantChapterProgress);
        _fileHandler.Dispose();
    }

    public (int LastGrant, int Progress, int Target) GetChapterProgress() => _fileHandler.GetChapterProgress();

    /// <summary>A chapter is counted once, however much is granted after it is full.</summary>
    public void GrantChapterProgress(GrantChapterProgressSignal signal)
    {
        var wasCompleted = IsChapterCompleted;
        _fileHandler.AddProgress(signal.GrantValue);
        if (IsChapterCompleted && !wasCompleted)
            Player.OnChapterCompleted();
    }

    /// <summary>Opens the player's chapter, and the ones after it that are filled by what was left over.</summary>
    public void CheckUnlockNewChapter()
    {
        while (IsNextChapterDue())
            UnlockPlayersChapter();
    }

    /// <summary>Follows the player's chapter also backwards.</summary>
    public void CheckUnlockNewChapterCheat()
    {
        if (ChapterIndex != PlayersChapterIndex)
            UnlockPlayersChapter();
    }

    public void OnNewChapterUnlocked(int newChapterIndex, int newTotalProgress) =>
        _fileHandler.OnNewChapterUnlocked(newChapterIndex, newTotalProgress);

    private bool IsNextChapterDue()
    {
        if (IsChapterCompleted && ChapterIndex == PlayersChapterIndex)
            Player.OnChapterCompleted();
        return ChapterIndex < PlayersChapterIndex;
    }

    private void UnlockPlayersChapter() =>
        OnNewChapterUnlocked(PlayersChapterIndex, _targets?.GetTotalProgress(PlayersChapterIndex) ?? 0);
}
