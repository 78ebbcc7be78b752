using Engine.Scene;
using Numora.Screens;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Timing;

namespace Numora.Home.Events;

/// <summary>
/// The way into a live feature. It tells by itself how the feature stands; whether it is there at all is up to the screen
/// that holds it.
/// </summary>
internal abstract class BaseEventButton : Component
{
    public required VelkoText ContentText { get; init; }

    /// <summary>The badge: there is something to do.</summary>
    public required Node JewelNotif { get; init; }

    protected abstract string EventName { get; }

    protected virtual string TrackG => "";

    /// <summary>What the screen that opens is told of its origin.</summary>
    protected static ZumScreenData FromHere => new() { StartSource = ScreenManager.GetCurrentScreen() };

    public abstract void OnButtonClicked();

    protected static string TimeText(long seconds) => TimeFormat.GetTimerStringWithFormat(seconds, TimeFormatEnum.XDHXMM);

    protected void FireClickTracking() =>
        DialogTrack.Add(o: ScreenManager.GetCurrentScreen(), f: EventName, g: TrackG, s: $"{JewelNotif.ActiveSelf}");

    protected void ShowWord(string word)
    {
        ContentText.ShouldLocalise = true;
        ContentText.SetText(word);
    }

    /// <summary>Seconds that are left; the same in every language.</summary>
    protected void ShowTime(long seconds)
    {
        ContentText.ShouldLocalise = false;
        ContentText.Text = TimeText(seconds);
    }
}
