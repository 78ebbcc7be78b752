using Tolvane.CrossPromotion;
using Tolvane.Network;

namespace Numora.CrossPromotion;

/// <summary>The wall of the maker's other games is closed until there are some. The setting shows it with three samples.</summary>
internal static class OtherGames
{
    private const string Shown = "on";

    public static CrossPromotionFeaturesAsset Asset => new()
    {
        AdwallFeatureControls = new AdwallFeatureControls
        {
            IsEnabled = ServiceSettings.Current.OtherGames == Shown,
            VideoCornerRadius = 40,
        },
    };
}
