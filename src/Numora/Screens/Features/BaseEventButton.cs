using Engine.Scene;
using Numora.Look.Widgets;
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

    /// <summary>Set by the screen while it is there: the offer has begun or ended by itself.</summary>
    public Action? OfferChanged { get; set; }

    protected abstract string EventName { get; }

    protected virtual string TrackG => "";

    /// <summary>What the screen that opens is told of its origin.</summary>
    protected static ZumScreenData FromHere => new() { StartSource = ScreenManager.GetCurrentScreen() };

    public abstract void OnButtonClicked();

    /// <summary>The screen is about to ask for the offer: time to fetch what the feature needs.</summary>
    public virtual void PrepareOffer()
    {
    }

    /// <summary>The screen has come: subscribe to what may change the offer. A hidden button has no other hook.</summary>
    public virtual void FollowOffer()
    {
    }

    public virtual void LeaveOffer()
    {
    }

    protected static string TimeText(long seconds) => TimeFormat.GetTimerStringWithFormat(seconds, TimeFormatEnum.XDHXMM);

    protected void TellOfferChanged() => OfferChanged?.Invoke();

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
