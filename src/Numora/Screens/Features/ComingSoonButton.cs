/*
 * Gives a button without a feature behind it the word "Soon", and answers a press with a notice
 * instead of opening a screen. A subclass supplies its event name and calls Make with its picture
 * and factory.
 */
using Engine.Scene;
using Numora.Constants;
using Numora.Look.Widgets;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Screens.Features;

/// <summary>Keeps the place of a feature that is still to come, and says so.</summary>
internal abstract class ComingSoonButton : BaseEventButton
{
    protected override string TrackG => "locked";

    protected static T Make<T>(Node parent, string art, float x, float y, Func<EventButton, T> make)
        where T : ComingSoonButton
    {
        var button = FeatureButton.Make(parent, art, x, y, make);
        // The inherited ShowState does nothing, so this word stays unless a subclass overrides
        // that method.
        button.ContentText.SetText("Soon");
        return button;
    }

    public override void OnButtonClicked()
    {
        FireClickTracking();
        DialogTrack.Add(ScreenManager.GetCurrentScreen(), GameTrackingConstants.TRACK_COMING_SOON, TrackingConstants.TRACK_CLICK);
        Notices.Show(GameConstants.COMING_SOON_TEXT);
    }
}
