/*
 * Runs the button that offers double jigsaw pieces for a rewarded video and counts down while the
 * doubling lasts. A click starts the video or, if the power-up already runs, shows a hint with the
 * time left. The controller owns the time; this component polls it in OnUpdate and redraws through
 * Refresh when the seconds differ from those shown. Initialize takes the callback that is invoked
 * after a video has been earned.
 */
using Engine.Scene;
using Numora.Constants;
using Numora.Jigsaw.Popups;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Numora.Jigsaw;

/// <summary>Every piece counts twice for a while, for a video. While it does, the time left is shown.</summary>
internal sealed class JigsawMultiplierPowerUp : Component
{
    private readonly QivJigsawController _jigsaw = DependencyProvider.Get<QivJigsawController>();
    private Action? _onEarned;
    /// <summary>
    /// Seconds drawn last, clamped at 0. The start value -1 matches no clamped reading, so an
    /// update before any Refresh draws even when no time is left.
    /// </summary>
    private long _shown = -1;

    public required VelkoText TimerText { get; init; }

    /// <summary>Makes way for the time left: the sign of a video, and what it gives.</summary>
    public required IReadOnlyList<Node> Offer { get; init; }

    /// <summary>Colours the button: whether it runs.</summary>
    public required Action<bool> ShowRunning { get; init; }

    public required HintLine Toaster { get; init; }

    /// <param name="onEarned">What else happens then.</param>
    public void Initialize(Action? onEarned)
    {
        _onEarned = onEarned;
        Refresh();
    }

    public void OnPowerUpClick()
    {
        if (!_jigsaw.IsJigsawMultiplierPowerUpActive)
        {
            TryW2E().FireAndForgetSafeAsync(Dudodu.Instance);
            (ScreenManager.GetTopScreen() as IJigsawScreen)?.SendTracking(TrackingConstants.TRACK_W2E);
        }
        else if (Toaster.TryShow("Collect double pieces for {0}", FormatTime(_jigsaw.PowerUpSecondsLeft)))
        {
            Track.AddTracking(
                k: TrackingConstants.TRACK_DIALOG, o: GameTrackingConstants.TRACK_JIGSAW_W2E_TOASTER, f: TrackingConstants.TRACK_VIEW);
        }
    }

    protected override void OnEnabled() => Refresh();

    protected override void OnUpdate()
    {
        if (Math.Max(0, _jigsaw.PowerUpSecondsLeft) != _shown)
            Refresh();
    }

    private static string FormatTime(long seconds) => TimeFormat.GetTimerStringWithFormat(seconds, TimeFormatEnum.XDHXMS);

    private async Task TryW2E()
    {
        if (!await RewardedVideo.Watch(GameTrackingConstants.TRACK_JIGSAW))
            return;

        // Comes before the check for life: whoever has watched the video gets the doubling, even
        // if this button is gone by then.
        _jigsaw.StartPowerUp();
        if (!this.Alive())
            return;

        ScreenManager.OpenPopup<JigsawPowerUpInfoPopup>(new ZumScreenData { HostScreen = ScreenManager.GetCurrentScreen() });
        _onEarned?.Invoke();
        Refresh();
    }

    private void Refresh()
    {
        // Compared by running or not, not by seconds: from 42 to 41 only the text changes, from 1
        // to 0 the offer returns and the button changes colour. At the first call with no time
        // left both sides are false, so offer and colour stay as they were built.
        var wasRunning = _shown > 0;
        _shown = Math.Max(0, _jigsaw.PowerUpSecondsLeft);
        var isRunning = _shown > 0;
        TimerText.Text = isRunning ? FormatTime(_shown) : "";
        if (isRunning == wasRunning)
            return;

        foreach (var part in Offer)
            part.SetActive(!isRunning);
        ShowRunning(isRunning);
    }
}
