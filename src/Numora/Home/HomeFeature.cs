using Tolvane.Core;
using Tolvane.Footer;

namespace Numora.Home;

/// <summary>The tab of the home screen.</summary>
internal sealed class HomeFeature : BaseManager, IFooterFeature
{
    public IFooterFeatureHandler FooterFeatureHandler { get; set; } = new HomeFeatureHandler();
}
