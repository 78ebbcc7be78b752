using Numora.Economy;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Store;

/// <summary>One of the two packs. Whichever it is, the next offer waits from now on.</summary>
internal abstract class BaseIapPopup : OfferPopup
{
    protected abstract string TrackSource { get; }

    public override void Initialize(ZumScreenData? data)
    {
        base.Initialize(data);
        DependencyProvider.Get<IapPopupsManager>().SetSeenNow();
    }

    protected override void Report(string step) => DialogTrack.AddPlain(o: TrackSource, f: step);
}
