using Engine.Scene;
using Engine.Timing;
using Numora.Chapters;
using Numora.Constants;
using Numora.Economy;
using Numora.Grants.Boxes;
using Numora.Popups;
using Numora.Screens;
using Numora.Screens.Scenes;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Items;
using Tolvane.Popups;
using Tolvane.Screens;
using Tolvane.Sequences.Velko;
using Tolvane.Tracking;

namespace Numora.LevelComplete;

/// <summary>
/// The chain on the level-complete screen: rewards fly, the ring fills, a completed chapter opens its box and shows the
/// next one. At its end there is always a way on.
/// </summary>
internal sealed partial class BaseLevelCompleteAnimController : Component
{
    private readonly CancellationTokenSource _life = new();
    private Skipping _skipping = null!;
    private BaseLevelCompleteScreen _levelCompleteScreen = null!;
    private BaseLevelCompleteScreenData _data = null!;
    private Node _contentToReParent = null!;
    private bool _isVureRivuroAutoPopupShown;
    private Task _ladderPopup = Task.CompletedTask;
    private bool _goesOn;

    /// <summary>Nothing flies any more, and everything can be pressed.</summary>
    public bool HasEnded { get; private set; }

    public void Initialize(BaseLevelCompleteScreen levelCompleteScreen, BaseLevelCompleteScreenData data, Node contentToReParent)
    {
        (_levelCompleteScreen, _data, _contentToReParent) = (levelCompleteScreen, data, contentToReParent);
        _skipping = new Skipping(_life.Token);
        Track(GameTrackingConstants.TRACK_LEVEL_COMPLETE_ANIM, TrackingConstants.TRACK_VIEW);
        Play().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    /// <summary>Bound to a tap anywhere while rewards fly.</summary>
    public void OnTapToSkipPressed()
    {
        if (HasEnded || _skipping is not { IsSkipped: false })
            return;

        Track(GameTrackingConstants.TRACK_LEVEL_COMPLETE_ANIM, GameTrackingConstants.TRACK_SKIP);
        _skipping.Skip();
        ShowEnd();
    }

    /// <summary>The player wants the next level, and has seen enough of what flies.</summary>
    public void GoOn()
    {
        _goesOn = true;
        OnTapToSkipPressed();
    }

    /// <summary>The screen closes. What the end of a chapter is worth does not depend on watching it.</summary>
    public void Leave()
    {
        Economy.ConcludeChapter();
        _life.Cancel();
    }

    protected override void OnDestroyed()
    {
        _life.Cancel();
        base.OnDestroyed();
    }

    private static EconomyManager Economy => DependencyProvider.Get<EconomyManager>();

    private static ChaptersProgressManager Chapters => DependencyProvider.Get<ChaptersProgressManager>();

    private static void Track(string o, string f) => DialogTrack.Add(o: o, f: f);

    private async Task Play()
    {
        await Guard.Run(ShowRewards);
        Track(GameTrackingConstants.TRACK_LEVEL_COMPLETE_ANIM, TrackingConstants.TRACK_COMPLETE);
        var chapterRewards = Economy.ConcludeChapter();
        if (chapterRewards.Count > 0)
            await Guard.Run(() => EndChapter(chapterRewards));
        await End();
    }

    private async Task EndChapter(IReadOnlyList<InventoryGrantItem> rewards)
    {
        Track(GameTrackingConstants.TRACK_CHAPTER_REVEAL_ANIM, TrackingConstants.TRACK_VIEW);
        var data = new MysteryBoxGrantPopupData(MysteryBoxType.BlueMysteryBox, GameTrackingConstants.TRACK_CHAPTER_COMPLETE, rewards, 0);
        var box = Step.Show<MysteryBoxGrantPopup>(data);
        await Delay.Until(() => box.IsCompleted || ScreenManager.GetPopupIfOpen(typeof(MysteryBoxGrantPopup)) is { IsIntroCompleted: true }, _life.Token);
        ShowNextChapter();
        await box;
        _skipping.RequireLife();
        RevealNextChapter();
    }

    private async Task End()
    {
        HasEnded = true;
        TapToSkip.SetActive(false);
        _levelCompleteScreen.ShowWayOn();
        _levelCompleteScreen.TopHud.ToggleAllButtonsClick(true);
        if (Chapters.IsAtChapterEnd)
            return;

        if (!_goesOn)
            await OfferLadder();
        await OpenWhatIsDue();
    }

    /// <summary>Nothing lies over the quests until the player has seen them.</summary>
    private async Task OfferLadder()
    {
        await _levelCompleteScreen.DailyQuestBox.Showing;
        _skipping.RequireLife();
        TryShowVureRivuroPopup();
    }

    /// <summary>Whatever else opened meanwhile is enough: the player is shown one thing between two levels.</summary>
    private async Task OpenWhatIsDue()
    {
        var isUndisturbed = _ladderPopup.IsCompleted && CanOpenPopup;
        await _ladderPopup;
        await ScreenManager.WaitForAllPopupsToClose();
        _skipping.RequireLife();
        if (_levelCompleteScreen.CheckFtue())
            return;
        if (_goesOn)
            _levelCompleteScreen.OpenNextLevel();
        else if (isUndisturbed)
            OpenAutoPopup(NumoraPopupLocation.LevelCompleteScreenSeen);
    }

    private static bool CanOpenPopup =>
        !ScreenManager.IsAnyPopupOpen() && !DependencyProvider.Get<VelkoSequenceRunner>().IsVelkoSequenceRunning(LevelCompleteTutorials.BonusPuzzleIntroFtue);

    private void TryShowVureRivuroPopup()
    {
        if (_isVureRivuroAutoPopupShown || Chapters.IsAtChapterEnd || !CanOpenPopup)
            return;

        _isVureRivuroAutoPopupShown = true;
        _ladderPopup = Guard.Run(() => DependencyProvider.Get<PopupManager>().ShowAutoPopup(NumoraPopupLocation.LevelCompletePostCoinGrant));
    }

    private static void OpenAutoPopup(PopupLocation location) =>
        DependencyProvider.Get<PopupManager>().ShowAutoPopup(location).FireAndForgetSafeAsync(Dudodu.Instance);
}
