using Tolvane.Core;
using Tolvane.Footer;

namespace Numora.Daily;

/// <summary>The tab of the daily challenge.</summary>
internal sealed class DailyChallengeFeature : BaseManager, IFooterFeature
{
    public IFooterFeatureHandler FooterFeatureHandler { get; set; } = new DailyChallengeFeatureHandler();
}
