using Tolvane.Core;
using Tolvane.Footer;

namespace Numora.Daily;

/// <summary>The tab of the daily challenge. The calendar behind it is still to come.</summary>
internal sealed class DailyChallengeFeature : BaseManager, IFooterFeature, IFeatureToCome
{
    public IFooterFeatureHandler FooterFeatureHandler { get; set; } = new DailyChallengeFeatureHandler();
}
