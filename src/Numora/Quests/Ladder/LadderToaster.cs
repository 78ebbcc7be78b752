/*
 * Shows one message at a time, fades it in and out, and tracks when it appears and goes. Show
 * calls Dismiss first, which stops the running wait and reports the message before; the end of the
 * fade-out calls Dismiss as well.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Tolvane.Localisation;
using Tolvane.Tracking;

namespace Numora.Quests;

/// <summary>Says why a card cannot be claimed. A new word takes the place of the one before.</summary>
internal sealed class LadderToaster : Component
{
    private const float FadeSeconds = 0.4f;
    private const float Seconds = 3;

    /// <summary>
    /// The name of the message not yet reported as dismissed; null when there is none, so Dismiss
    /// can be called at any time.
    /// </summary>
    private string? _shown;

    public required VelkoText Text { get; init; }

    public required CanvasGroup Group { get; init; }

    /// <param name="text">An English key.</param>
    /// <param name="name">For telemetry.</param>
    public void Show(string text, string name)
    {
        // Without this the wait of the message before would fade out the new one too early.
        Dismiss();
        FireTracking(name, TrackingConstants.TRACK_VIEW);
        _shown = name;
        Text.SetText(text);
        Group.Alpha = 0;
        Tween.Alpha(Group, 1, FadeSeconds);
        // The wait includes the fade-in: 0.4 + 3 seconds, then 0.4 to fade out, so the dismissal
        // comes after about 3.8.
        Tween.Wait(this, FadeSeconds + Seconds).OnComplete(() => Tween.Alpha(Group, 0, FadeSeconds).OnComplete(Dismiss));
    }

    protected override void OnCreated() => Group.Alpha = 0;

    private void Dismiss()
    {
        Tween.StopAll(this);
        if (_shown != null)
            FireTracking(_shown, "dismiss");
        _shown = null;
    }

    private static void FireTracking(string name, string step) => Track.AddTracking(k: TrackingConstants.TRACK_DIALOG, o: name, f: step);
}
