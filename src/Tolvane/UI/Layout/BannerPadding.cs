/*
 * Makes room for the ad banner on its node's rectangle, at each banner signal and again on
 * enabling, from the layout's present state. The listener stays registered from creation to
 * destruction, through disabled spells too.
 */
using Engine.Scene;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Screens.Host;

namespace Tolvane.UI.Layout;

/// <summary>Keeps its node clear of the ad banner.</summary>
public sealed class BannerPadding : Component
{
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();

    protected override void OnCreated()
    {
        _signalBus.Register<OnBannerToggled>(Apply);
    }

    protected override void OnDestroyed() => _signalBus.Unregister<OnBannerToggled>(Apply);

    protected override void OnEnabled() => Apply(BannerLayout.Now);

    private void Apply(OnBannerToggled data) => Node.Rect.MakeRoomForBanner(data.State);
}
