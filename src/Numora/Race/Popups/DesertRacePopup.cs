/*
 * Offers a race with a target and the time left, and starts it on request. Initialize fetches the
 * controller, fills in the texts and listens to the event timer until DoBeforeClose. A successful
 * start opens the standings before this popup closes.
 */
using System.Globalization;
using Numora.Constants;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Numora.Race.Popups;

/// <summary>Invites to a desert race.</summary>
internal sealed class DesertRacePopup : QuorrelPopup
{
    private DesertRaceController _race = null!;
    /// <summary>
    /// Read once on opening, so the race starts with the very target that the invitation has named.
    /// </summary>
    private int _target;

    public VelkoText TimerText { get; set; } = null!;

    public VelkoText TargetText { get; set; } = null!;

    public override void Initialize(ZumScreenData? data)
    {
        _race = DependencyProvider.Get<DesertRaceController>();
        _target = _race.GetChallengeTarget();
        _race.OnEventTimerChangedAction += ShowTime;
        // The event only reports changes, so the first time is shown by hand.
        ShowTime(_race.EventRemainingTime);
        TargetText.SetText(BaseDesertRaceLeaderboardPopup.Invitation, _target);
        _race.DesertRaceLeaderboardManager?.SetDesertRaceStartPopupLastSeenTime();
        SendTracking(TrackingConstants.TRACK_VIEW);
    }

    /// <summary>
    /// Without this the controller would hold on to the closed popup and go on writing to its
    /// timer.
    /// </summary>
    public override void DoBeforeClose() => _race.OnEventTimerChangedAction -= ShowTime;

    /// <summary>The window may have closed behind the popup: then it only goes.</summary>
    public void OnStartBtnClick()
    {
        // Keeps a second click during closing from starting again.
        if (IsClosing)
            return;

        if (_race.TryStartRace(_target))
        {
            // The source makes the standings treat this as a new game through IsNewGame.
            ScreenManager.OpenPopup<DesertRaceLeaderboardPopup>(new ZumScreenData { StartSource = GameConstants.DESERT_RACE_POPUP });
            SendTracking(TrackingConstants.TRACK_START);
        }

        Close(ScreenAnimationType.None);
    }

    public void OnCloseBtnClick()
    {
        SendTracking(TrackingConstants.TRACK_CLOSE);
        Close(ScreenAnimationType.None);
    }

    private void ShowTime(long seconds) => TimerText.Text = TimeFormat.GetTimerStringWithFormat(seconds, TimeFormatEnum.XDHXMM);

    private void SendTracking(string action) => DialogTrack.Add(
        ScreenData?.StartSource ?? "", GameTrackingConstants.TRACK_DESERT_RACE_START, action, _race.Target.ToString(CultureInfo.InvariantCulture));
}
