using Engine.Scene;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Screens.Features;

/// <summary>
/// The live features of a screen: each button is there while its feature is on offer, and leaves no gap when not. All are
/// looked at every second, and when a popup has closed: an event may begin or end while nobody does anything.
/// </summary>
internal sealed class FeatureButtons : Component
{
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();

    /// <summary>In which they were last looked at; none before the screen has asked for them.</summary>
    private long? _second;

    /// <summary>In the order in which telemetry names them.</summary>
    public required IReadOnlyList<BaseEventButton> All { get; init; }

    /// <summary>In each row or column. Where more features are on offer, the last ones wait for their turn.</summary>
    public int Places
    {
        get;
        set
        {
            if (Change(ref field, value) && IsActiveAndEnabled)
                ShowOffers();
        }
    } = int.MaxValue;

    /// <summary>Those that are shown, for telemetry.</summary>
    public string IconNames => string.Join('_', All.Where(button => button.Node.ActiveSelf).Select(button => button.IconName).OfType<string>());

    public void Refresh()
    {
        _second = CommonUtil.GetCurrentTimestamp();
        ShowOffers();
        Prepare().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    /// <summary>The game wakes every second anyway.</summary>
    protected override double NextUpdate => double.PositiveInfinity;

    protected override void OnEnabled() => _signalBus.Register<PopupClosedSignal>(OnPopupClosed);

    protected override void OnUpdate()
    {
        if (_second != null && Change(ref _second, CommonUtil.GetCurrentTimestamp()))
            ShowOffers();
    }

    protected override void OnDisabled() => _signalBus.Unregister<PopupClosedSignal>(OnPopupClosed);

    private void OnPopupClosed(PopupClosedSignal signal) => Refresh();

    private async Task Prepare()
    {
        await Task.WhenAll(All.Select(button => button.PrepareOffer()));
        ShowOffers();
    }

    private void ShowOffers()
    {
        var shown = All.Where(button => button.IsOnOffer)
            .GroupBy(button => button.Node.Parent)
            .SelectMany(line => line.Take(Places))
            .ToHashSet();
        foreach (var button in All)
        {
            button.Node.SetActive(shown.Contains(button));
            if (button.IsActiveAndEnabled)
                button.ShowState();
        }
    }
}
