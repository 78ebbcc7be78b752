using Engine.Scene;

namespace Numora.Screens.Features;

/// <summary>The live features of a screen: each button is there while its feature is on offer, and leaves no gap when not.</summary>
internal sealed class FeatureButtons : Component
{
    private bool _isShown;

    /// <summary>In the order in which telemetry names them.</summary>
    public required IReadOnlyList<BaseEventButton> All { get; init; }

    /// <summary>In each row or column. Where more features are on offer, the last ones wait for their turn.</summary>
    public int Places
    {
        get;
        set
        {
            if (Change(ref field, value) && _isShown)
                ShowOffers();
        }
    } = int.MaxValue;

    /// <summary>Those that are shown, for telemetry.</summary>
    public string IconNames => string.Join('_', All.Where(button => button.Node.ActiveSelf).Select(button => button.IconName).OfType<string>());

    public void Refresh()
    {
        foreach (var button in All)
            button.PrepareOffer();
        ShowOffers();
    }

    protected override void OnEnabled()
    {
        _isShown = true;
        foreach (var button in All)
        {
            button.OfferChanged = ShowOffers;
            button.FollowOffer();
        }
    }

    protected override void OnDisabled()
    {
        _isShown = false;
        foreach (var button in All)
        {
            button.OfferChanged = null;
            button.LeaveOffer();
        }
    }

    private void ShowOffers()
    {
        var shown = All.Where(button => button.IsOnOffer)
            .GroupBy(button => button.Node.Parent)
            .SelectMany(line => line.Take(Places))
            .ToHashSet();
        foreach (var button in All)
            button.Node.SetActive(shown.Contains(button));
    }
}
