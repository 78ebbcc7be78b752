/*
 * Counts down the time left for double pieces and closes after five seconds or at a tap. OnUpdate
 * runs ShowTime, which writes the text only when the number of seconds has changed. Both ways out
 * meet in Leave, which tracks how the popup ended.
 */
using Engine.Motion;
using Numora.Constants;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Numora.Jigsaw.Popups;

/// <summary>Tells that pieces count twice now. It goes by itself.</summary>
internal sealed class JigsawPowerUpInfoPopup : QuorrelPopup
{
    private const float StaySeconds = 5;

    private QivJigsawController _jigsaw = null!;
    /// <summary>
    /// No time shown yet. ShowTime never yields less than 0, so -1 makes sure that its first call
    /// writes the text.
    /// </summary>
    private long _shown = -1;

    public VelkoText TimerText { get; set; } = null!;

    public override void Initialize(ZumScreenData? data)
    {
        // Must come before ShowTime, which reads the controller.
        _jigsaw = DependencyProvider.Get<QivJigsawController>();
        ShowTime();
        Tween.Wait(this, StaySeconds).OnComplete(() => Leave(GameTrackingConstants.TRACK_DISMISS));
        SendTracking(TrackingConstants.TRACK_VIEW);
    }

    public void ClosePopup() => Leave(GameTrackingConstants.TRACK_CONTINUE);

    protected override void OnUpdate() => ShowTime();

    private void ShowTime()
    {
        var left = Math.Max(0, _jigsaw.PowerUpSecondsLeft);
        if (left == _shown)
            return;

        _shown = left;
        // Minutes and seconds stay on one line.
        var time = TimeFormat.GetTimerStringWithFormat(left, TimeFormatEnum.XDHXMS).Replace(' ', '\u00A0');
        TimerText.SetText("Collect double pieces for {0}", time);
    }

    private void Leave(string way)
    {
        // A tap and the end of the wait can both arrive; only the first is tracked and closes the
        // popup.
        if (IsClosing)
            return;

        SendTracking(way);
        Close();
    }

    private void SendTracking(string f) => Track.AddTracking(
        k: TrackingConstants.TRACK_DIALOG, c: ScreenData?.HostScreen ?? "", o: GameTrackingConstants.TRACK_JIGSAW_DOUBLE_TOASTER, f: f);
}
