using Engine.Scene;
using Engine.Timing;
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
    private bool _isConcluded;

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
        if (!_isConcluded)
            Conclude();
        _life.Cancel();
    }

    protected override void OnDestroyed()
    {
        _life.Cancel();
        base.OnDestroyed();
    }

    private static void Track(string o, string f) => DialogTrack.Add(o: o, f: f);

    private async Task Play()
    {
        await Guard.Run(ShowRewards);
        Track(GameTrackingConstants.TRACK_LEVEL_COMPLETE_ANIM, TrackingConstants.TRACK_COMPLETE);
        var chapterRewards = Conclude();
        if (chapterRewards.Count > 0)
            await Guard.Run(() => EndChapter(chapterRewards));
        await End(isNextChapterShown: _levelCompleteScreen.NextChapterButton.Node.ActiveSelf);
    }

    /// <summary>Once for each screen.</summary>
    private IReadOnlyList<InventoryGrantItem> Conclude()
    {
        if (_isConcluded)
            return [];

        _isConcluded = true;
        return DependencyProvider.Get<EconomyManager>().ConcludeChapter();
    }

    private async Task EndChapter(IReadOnlyList<InventoryGrantItem> rewards)
    {
        Track(GameTrackingConstants.TRACK_CHAPTER_REVEAL_ANIM, TrackingConstants.TRACK_VIEW);
        _levelCompleteScreen.Backdrop.Prepare(NextChapter);
        var data = new MysteryBoxGrantPopupData(MysteryBoxType.BlueMysteryBox, GameTrackingConstants.TRACK_CHAPTER_COMPLETE, rewards, 0);
        var box = Step.Show<MysteryBoxGrantPopup>(data);
        await Delay.Until(() => box.IsCompleted || ScreenManager.GetPopupIfOpen(typeof(MysteryBoxGrantPopup)) is { IsIntroCompleted: true }, _life.Token);
        await ShowNextChapter();
        await box;
        _skipping.RequireLife();
        RevealNextChapter();
    }

    private async Task End(bool isNextChapterShown)
    {
        HasEnded = true;
        TapToSkip.SetActive(false);
        if (isNextChapterShown)
            return;

        _levelCompleteScreen.HighlightNextLevelBtn();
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
        if (_isVureRivuroAutoPopupShown || IsChapterComplete || !CanOpenPopup)
            return;

        _isVureRivuroAutoPopupShown = true;
        _ladderPopup = Guard.Run(() => DependencyProvider.Get<PopupManager>().ShowAutoPopup(NumoraPopupLocation.LevelCompletePostCoinGrant));
    }

    private static void OpenAutoPopup(PopupLocation location) =>
        DependencyProvider.Get<PopupManager>().ShowAutoPopup(location).FireAndForgetSafeAsync(Dudodu.Instance);
}
