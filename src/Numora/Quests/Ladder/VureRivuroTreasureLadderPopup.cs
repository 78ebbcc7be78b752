/*
 * Shows the ladder of the day and keeps it current while it is open. Initialize adds the cards,
 * fills them through SetupUI and subscribes to the quest mechanic; DoBeforeClose undoes the
 * subscriptions. Once the popup is shown, AnimateProgress plays the unseen progress card by card
 * and then highlights the first reward to claim. The timer drives the countdown and the banner of
 * the double count, and the end of the day fills the same cards with new quests.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Numora.Constants;
using Numora.Look;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Numora.Quests;

/// <summary>The ladder of equations, climbed from below: a card for each rung, and the rewards of those that are reached.</summary>
internal sealed partial class VureRivuroTreasureLadderPopup : QuorrelPopup
{
    /// <summary>
    /// Null where there is no ladder; the popup then opens without cards and still shows its timer.
    /// </summary>
    private VureRivuroDailyQuestMechanic? _questMechanic;
    private VureRivuroFeatureController _featureController = null!;
    /// <summary>
    /// Holds back the highlight while the cards play their progress.
    /// </summary>
    private bool _isAnimating;
    /// <summary>
    /// Whether the task plate leaves room for the banner; null until it is placed for the first
    /// time.
    /// </summary>
    private bool? _hasRoomForBoost;

    public VelkoText TimerText { get; set; } = null!;

    public VelkoText TaskText { get; set; } = null!;

    public Node TaskPlate { get; set; } = null!;

    /// <summary>Holds the cards and what leads from one to the next.</summary>
    public Node Ladder { get; set; } = null!;

    /// <summary>In the order of the rungs.</summary>
    public List<VureRivuroRewardCard> RewardCards { get; } = [];

    /// <summary>Each leads from a card to the next.</summary>
    public List<LadderPiece> Pieces { get; } = [];

    /// <summary>Equations count twice.</summary>
    public Node Progress2XActiveHeader { get; set; } = null!;

    /// <summary>Flies from its card to the banner.</summary>
    public Image Progress2XAnim { get; set; } = null!;

    public LadderToaster Toaster { get; set; } = null!;

    public override void Initialize(ZumScreenData? data)
    {
        _questMechanic = VureRivuroDailyQuestMechanic.Current;
        _featureController = DependencyProvider.Get<VureRivuroFeatureController>();
        // Has to come before SetupUI, which fills the cards by index and adds none. The number of
        // cards stays the same for as long as the popup is open.
        LadderLayout.AddCards(this, _questMechanic?.CurrentQuests.Count ?? 0);
        SetupUI();
        if (_questMechanic != null)
        {
            _questMechanic.OnTimerChangedAction += OnTimerChanged;
            _questMechanic.OnQuestCompleteAction += OnDayCompleted;
        }

        FireTracking(TrackingConstants.TRACK_VIEW);
    }

    public override void PostShow() => AnimateProgress().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);

    public override void DoBeforeClose()
    {
        if (_questMechanic != null)
        {
            // The mechanic outlives the popup and would go on calling a closed one.
            _questMechanic.OnTimerChangedAction -= OnTimerChanged;
            _questMechanic.OnQuestCompleteAction -= OnDayCompleted;
            _questMechanic.SetUnclaimedQuestsCount();
        }

        FireTracking(TrackingConstants.TRACK_CLOSE);
        base.DoBeforeClose();
    }

    public void OnCloseClicked() => Close(ScreenAnimationType.None);

    public void OnInfoButtonClicked()
    {
        FireTracking(GameTrackingConstants.TRACK_INFO);
        ScreenManager.OpenPopup<VureRivuroInfoPopup>(new ZumScreenData { StartSource = GameTrackingConstants.TRACK_INFO });
    }

    /// <summary>
    /// The event comes just before the new quests are drawn, so the cards are filled a frame later,
    /// if the popup is still there.
    /// </summary>
    private void OnDayCompleted() => NewQuests.Await(this, SetupUI);

    private void OnTimerChanged(long seconds)
    {
        TimerText.Text = TimeFormat.GetTimerStringWithFormat(seconds, TimeFormatEnum.HMS);
        // Checked at each tick, so the banner goes away by itself when the boost runs out.
        ShowBoost();
    }

    private void ShowBoost()
    {
        var isActive = _featureController.IsTwoXProgressActive;
        // While the seal is flying it stands for the banner, and both are not shown at once.
        Progress2XActiveHeader.SetActive(isActive && !Progress2XAnim.Node.ActiveSelf);
        // Ticks come again and again; without this each of them would start the movement anew.
        if (_hasRoomForBoost == isActive)
            return;

        // At the first call the plate is put in place at once; later changes slide.
        var isFirst = _hasRoomForBoost == null;
        _hasRoomForBoost = isActive;
        // PlaceTask takes 0 for no room and 1 for full room. When the boost ends the share is
        // turned round: a quarter of the way through, 0.75 of the room is left.
        if (isFirst)
            LadderLayout.PlaceTask(TaskPlate, isActive ? 1 : 0);
        else
            Tween.Run(TaskPlate, Theme.Style.Motion.TileReflow, share => LadderLayout.PlaceTask(TaskPlate, isActive ? share : 1 - share));
    }

    private void SetupUI()
    {
        // Fills the countdown and the banner without waiting for the first tick, and does so even
        // where there is no ladder.
        OnTimerChanged((long)CommonUtil.GetSecondsUntilEndOfDay());
        if (_questMechanic is not { } ladder)
            return;

        // Negative when no rung is left to climb; then no card is active either.
        var current = ladder.GetCurrentQuestIndex();
        if (current < 0)
            TaskText.SetText("All rewards unlocked");
        else
            TaskText.SetText(
                ladder.MissingProgress == 1 ? "Solve {0} more equation to unlock reward" : "Solve {0} more equations to unlock reward",
                $"<color=#FF9000><size=68>{ladder.MissingProgress}</size></color>");
        foreach (var (index, card) in RewardCards.Index())
        {
            // The card shows the first reward of the rung, which has to be a VureRivuroGrantItem,
            // or the cast throws.
            var reward = (VureRivuroGrantItem)ladder.GetSingleQuestDetailedInfo(index).Rewards[0];
            card.Initialize(new VureRivuroRewardCardData(
                index == current, reward, ladder.GetStartOf(index), ladder.QuestsFileHandler.GetQuestData(index)));
        }

        // A piece shares its index with the card below it and shows whether that card's rung is
        // completed.
        foreach (var (index, piece) in Pieces.Index())
            piece.Show(RewardCards[index].Data.IsCompleted);
        HighlightFirstUnclaimedReward();
    }

    private async Task AnimateProgress()
    {
        _isAnimating = true;
        foreach (var card in RewardCards)
        {
            // SetupUI may have set a card swinging already, and the swing would fight the swell
            // over the scale.
            card.StopAnimation();
            // One after another from below; a card with nothing new returns at once.
            await card.AnimateProgress();
            if (!this.Alive())
                return;
        }

        // Cleared before the call below, which does nothing while it is set.
        _isAnimating = false;
        HighlightFirstUnclaimedReward();
    }

    private void HighlightFirstUnclaimedReward()
    {
        // A rung that is reached but unseen does not swing, as its claim button is still hidden.
        if (!_isAnimating)
            RewardCards.Find(card => card.CanBeClaimed && card.Data.IsSeen)?.AnimateCard();
    }

    private void FireTracking(string step)
    {
        var quests = _questMechanic?.QuestsFileHandler.GetQuestsData() ?? [];
        // The last value joins the current rung's index, the claimed count and the completed
        // count; without a ladder it reads -1_0_0.
        DialogTrack.Add(
            c: ScreenData?.StartSource ?? "",
            o: GameTrackingConstants.TRACK_MATH_MASTER,
            f: step,
            g: $"{_questMechanic?.GetCurrentQuestIndex() ?? -1}_{quests.Count(quest => quest.IsClaimed())}_{quests.Count(quest => quest.IsCompleted())}");
    }
}
