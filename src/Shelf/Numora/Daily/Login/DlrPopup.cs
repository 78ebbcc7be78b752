/*
 * Runs the login calendar popup together with its progress bar of boxes. Initialize fetches the
 * mechanic and the reward manager, registers two signal handlers, draws the bar and the cards and
 * then tracks the view; without popup data or a mechanic it logs and closes itself instead. A
 * click on a box only fires a request: the answer arrives as a GrantedCheckpointRewardsSignal,
 * which opens the box popup, while a RefreshUiSignal redraws the bar. DoBeforeClose removes both
 * registrations.
 */
using Engine.Scene;
using Engine.Timing;
using Numora.Chapters;
using Numora.Constants;
using Numora.Grants.Boxes;
using Numora.Screens;
using Numora.Screens.Features;
using Tolvane.Collections;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.DailyRewards;
using Tolvane.Screens;
using Tolvane.Tracking;
using Tolvane.UI.Widgets;

namespace Numora.Daily.Login;

/// <summary>The rewards for coming back as a calendar, with boxes for many days. For games that keep one.</summary>
internal sealed partial class DlrPopup : QuorrelPopup
{
    /// <summary>
    /// Seconds between a failed Initialize and the closing of the popup.
    /// </summary>
    private const float BeforeGivingUp = 0.01f;

    private readonly ButtonCountdown _countdown = new();
    /// <summary>
    /// Assigned only after Initialize has passed its checks. Despite its type it is null until
    /// then, and DoBeforeClose relies on that.
    /// </summary>
    private DailyLoginRewardManagerV1 _rewards = null!;
    private DlrCollectionMechanic? _mechanic;
    private SignalBus _signalBus = null!;
    /// <summary>
    /// The box clicked last, kept because OnGranted needs it to choose the box to show. It is 0
    /// until a box is clicked.
    /// </summary>
    private int _tappedBox;

    /// <summary>In the order of the days, the last one large.</summary>
    public IReadOnlyList<DlrCard> Cards { get; set; } = [];

    public CheckpointProgressBar DlrProgressBar { get; set; } = null!;

    /// <summary>In place of the buttons, once today's reward is taken.</summary>
    public Node ClaimedText { get; set; } = null!;

    public Node ButtonsSection { get; set; } = null!;

    private static NumoraCollectionFeatures Feature => NumoraCollectionFeatures.DailyRewardsCollected;

    public override void Initialize(ZumScreenData? data)
    {
        _signalBus = DependencyProvider.Get<SignalBus>();
        // A mechanic of another type becomes null here and is caught by the check below.
        _mechanic = DependencyProvider.Get<GenericCollectionMechanicManager>().GetMechanic(Feature) as DlrCollectionMechanic;
        if (data is not DlrPopupData popupData || _mechanic == null)
        {
            Dudodu.LogException(data is DlrPopupData ? "Mechanic is null" : "DlrPopupData is null");
            // Not awaited, so Initialize returns first and the popup closes a moment later.
            GiveUp().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
            return;
        }

        // Must come before SetupUI and SendView, which both read from the manager.
        _rewards = DependencyProvider.Get<DailyLoginRewardManagerV1>();
        _signalBus.Register<GrantedCheckpointRewardsSignal>(OnGranted);
        _signalBus.Register<RefreshUiSignal>(OnRefresh);
        DlrProgressBar.SetupUsingData(new CheckpointProgressBarData(Progress(_mechanic), Boxes(_mechanic)));
        SetupUI();
        SendView(popupData.AutoPopup ? "auto_view" : TrackingConstants.TRACK_VIEW);
        _rewards.SetIsAutoDailyRewardPopupShownForSession(true);
    }

    public override void DoBeforeClose()
    {
        _countdown.Stop();
        // A popup that gave up has registered nothing, and SendView would fail without the
        // manager.
        if (_rewards == null)
            return;

        SendView(TrackingConstants.TRACK_CLOSE);
        _signalBus.Unregister<GrantedCheckpointRewardsSignal>(OnGranted);
        _signalBus.Unregister<RefreshUiSignal>(OnRefresh);
    }

    public void OnCloseClicked() => Close();

    /// <summary>
    /// Cards count from 0 but tracking from 1, so the first card sends "clicked_1_day".
    /// </summary>
    public void OnCardClicked(int day) => SendView($"clicked_{day + 1}_day");

    public void OnBoxClicked(int index)
    {
        _tappedBox = index;
        SendMilestone($"click_{index}");
        _signalBus.Fire(new TryCollectCheckpointRewardSignal(Feature, index));
    }

    /// <summary>
    /// 7 items of 28 give 0.25. The cast keeps the fraction, the lower bound of 1 avoids a division
    /// by zero, and a surplus of items stops at a full bar.
    /// </summary>
    private static float Progress(DlrCollectionMechanic mechanic) =>
        Math.Min(1, (float)mechanic.TotalItemsCollected / Math.Max(1, mechanic.GetTotalItemsToCollectCount()));

    /// <summary>
    /// A box stands at its own total as a share of all items: 14 of 28 puts it at 0.5. The index is
    /// kept in the data so that OnRefresh can address the same box again.
    /// </summary>
    private static CheckpointProgressBarCheckpointData[] Boxes(DlrCollectionMechanic mechanic) =>
    [
        .. mechanic.Checkpoints.Select((checkpoint, index) => new CheckpointProgressBarCheckpointData(
            (float)checkpoint.Total / Math.Max(1, mechanic.GetTotalItemsToCollectCount()), $"{checkpoint.Total}", mechanic.IsCheckpointCollected(index))
        {
            TotalItemsCollected = mechanic.TotalItemsCollected, CheckpointTarget = checkpoint.Total, CheckpointIndex = index,
        }),
    ];

    private async Task GiveUp()
    {
        await Delay.Seconds(BeforeGivingUp);
        Close();
    }

    private void OnRefresh(RefreshUiSignal signal)
    {
        // The signal names the feature it is for; those of other features leave this bar alone.
        if (signal.Feature != Feature || _mechanic == null)
            return;

        // Claimed state and item total are part of each box's data, so the boxes are built anew
        // before being passed on.
        foreach (var box in Boxes(_mechanic))
            DlrProgressBar.UpdateCheckpointData(box.CheckpointIndex, box);
        DlrProgressBar.UpdateProgressBar(Progress(_mechanic));
    }

    private void OnGranted(GrantedCheckpointRewardsSignal signal)
    {
        if (signal.Feature != Feature)
            return;

        SendMilestone("claim");
        // Kinds repeat along the bar: with 3 kinds, box 4 shows kind 1. The cast takes the
        // remainder as the enum's number, so it agrees with the box drawn on the bar only while
        // the kinds are numbered from 0 without gaps.
        var box = (MysteryBoxType)(_tappedBox % Enum.GetValues<MysteryBoxType>().Length);
        ScreenManager.OpenPopup<MysteryBoxGrantPopup>(
            new MysteryBoxGrantPopupData(box, "dlr_checkpoint", signal.RewardsGranted, 0) { TrackG = Feature.Value });
    }

    private void SendView(string f)
    {
        // Day, completed boxes and collected items in one text, such as "3_1_10". The day is sent
        // as counted from 0.
        var standing = $"{_rewards.GetRewardDayNum()}_{_mechanic?.CompletedCheckpoints}_{_mechanic?.TotalItemsCollected}";
        Send(GameTrackingConstants.TRACK_DAILY_REWARD, f, standing, $"{(ScreenData as DlrPopupData)?.JewelActive}");
        DialogTrack.Add(c: ScreenData?.HostScreen ?? "", o: "dlr", f: f);
    }

    private void SendMilestone(string f) => Send(GameTrackingConstants.TRACK_DAILY_REWARD_MILESTONE, f);

    private void Send(string o, string f, string g = "", string s = "") => Tolvane.Tracking.Track.AddTracking(
        TrackingConstants.TRACK_DIALOG,
        DependencyProvider.Get<GameCallbacksHandler>().GetCombinedWorldAndLevelTracking(),
        ScreenData?.HostScreen ?? "", o, f, g, s);
}
