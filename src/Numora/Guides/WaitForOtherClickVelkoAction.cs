/*
 * Listens for three signals while the calendar is on top: a closed popup, a change of screen and
 * an updated calendar. Whichever comes first goes through End, which unregisters all three, writes
 * a row if one is given and completes the step. Stop and destruction unregister too, but complete
 * nothing.
 */
using Numora.Constants;
using Numora.Daily;
using Numora.Daily.Calendar;
using Numora.Daily.Levels;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Sequences.Velko;
using Tolvane.Tracking;

namespace Numora.Guides;

/// <summary>While the hand still points at the day's level: waits until the player goes anywhere, or turns the calendar.</summary>
internal sealed class WaitForOtherClickVelkoAction : VelkoAction
{
    private SignalBus? _signalBus;

    protected override void CustomPlayAction()
    {
        // A popup over the calendar counts as having moved on too, so the step completes at once
        // and without a row.
        if (ScreenManager.GetTopScreenOrPopup() is not DailyChallengeScreen)
        {
            MarkAsCompleted();
            return;
        }

        // GuideScreen hid the strip when it opened; the player may use it again from here on.
        GuideScreen.ShowStrip(true);
        _signalBus = DependencyProvider.Get<SignalBus>();
        _signalBus.Register<PopupClosedSignal>(OnPopupClosed);
        _signalBus.Register<ScreenChangedSignal>(OnScreenChanged);
        _signalBus.Register<CalendarUpdatedSignal>(OnCalendarUpdated);
    }

    protected override void CustomStopAction() => StopListening();

    protected override void OnDestroy() => StopListening();

    private void OnCalendarUpdated(CalendarUpdatedSignal signal) => End(GameTrackingConstants.TRACK_HAND_ANIM_DISMISS);

    private void OnPopupClosed(PopupClosedSignal signal) => End(GameTrackingConstants.TRACK_HAND_ANIM_DISMISS);

    private void OnScreenChanged(ScreenChangedSignal signal)
    {
        // A level that opens without the dark layer counts as a click, marked "0". With the layer
        // shown, or on a change to the calendar itself, the step ends without a row.
        if (signal.NewScreen == typeof(DailyChallengeGameplayScreen) && !GuideTrack.IsLayerShown)
            End(TrackingConstants.TRACK_CLICK, "0");
        else if (signal.NewScreen == typeof(DailyChallengeGameplayScreen) || signal.NewScreen == typeof(DailyChallengeScreen))
            End();
        else
            End(GameTrackingConstants.TRACK_HAND_ANIM_DISMISS);
    }

    private void End(string? row = null, string g = "")
    {
        // Comes first so that a signal raised during tracking or completion cannot end the step
        // twice.
        StopListening();
        if (row != null)
            GuideTrack.Soft(row, g);
        MarkAsCompleted();
    }

    private void StopListening()
    {
        _signalBus?.Unregister<PopupClosedSignal>(OnPopupClosed);
        _signalBus?.Unregister<ScreenChangedSignal>(OnScreenChanged);
        _signalBus?.Unregister<CalendarUpdatedSignal>(OnCalendarUpdated);
        _signalBus = null;
    }
}
