using Engine.Scene;
using Numora.Look.Widgets;
using Tolvane.Common;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Timing;

namespace Numora.Screens.Features;

/// <summary>
/// The way into a live feature. It knows whether the feature is on offer and how it stands; the screen only gives it a
/// place among its <see cref="FeatureButtons"/>.
/// </summary>
internal abstract class BaseEventButton : Component
{
    public required EventButton Look { get; init; }

    public VelkoText ContentText => Look.Label;

    /// <summary>The badge: there is something to do.</summary>
    public Node JewelNotif => Look.Dot;

    /// <summary>Asked of hidden buttons too, which have never been enabled.</summary>
    public virtual bool IsOnOffer => true;

    /// <summary>The name in telemetry's list of icons; null where the list leaves it out.</summary>
    public virtual string? IconName => null;

    protected abstract string EventName { get; }

    protected virtual string TrackG => "";

    /// <summary>What the screen that opens is told of its origin.</summary>
    protected static ZumScreenData FromHere => new() { StartSource = ScreenManager.GetCurrentScreen() };

    public abstract void OnButtonClicked();

    /// <summary>The screen has come, or a popup has left it: time to fetch what the offer needs.</summary>
    public virtual Task PrepareOffer() => Task.CompletedTask;

    /// <summary>Shows how the feature stands. Asked every second, so no button has to hear of what changes it.</summary>
    public virtual void ShowState()
    {
    }

    protected override void OnEnabled() => ShowState();

    protected static string TimeText(long seconds) => TimeFormat.GetTimerStringWithFormat(seconds, TimeFormatEnum.XDHXMM);

    protected void FireClickTracking() =>
        DialogTrack.Add(o: ScreenManager.GetCurrentScreen(), f: EventName, g: TrackG, s: $"{JewelNotif.ActiveSelf}");

    protected void ShowWord(string word)
    {
        ContentText.ShouldLocalise = true;
        ContentText.SetText(word);
    }

    /// <param name="end">Local time.</param>
    protected void ShowTimeUntil(DateTime end) => ShowTime((long)CommonUtil.GetSecondsUntil(end));

    protected void ShowTimeUntilMidnight() => ShowTime((long)CommonUtil.GetSecondsUntilEndOfDay());

    /// <summary>Seconds that are left; the same in every language.</summary>
    protected void ShowTime(long seconds)
    {
        ContentText.ShouldLocalise = false;
        ContentText.Text = TimeText(seconds);
    }
}
