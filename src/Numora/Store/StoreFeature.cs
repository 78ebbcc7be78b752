using Tolvane.Core;
using Tolvane.Footer;

namespace Numora.Store;

/// <summary>The tab of the store.</summary>
internal sealed class StoreFeature : BaseManager, IFooterFeature
{
    public IFooterFeatureHandler FooterFeatureHandler { get; set; } = new StoreFeatureHandler();
}
