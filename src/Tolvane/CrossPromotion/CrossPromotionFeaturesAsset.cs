/*
 * Carries the wall's settings: AdwallManager fetches pictures only where IsEnabled is set, which
 * it is not by default.
 */
using Tolvane.Assets;

namespace Tolvane.CrossPromotion;

/// <summary>Which recommendations a game shows.</summary>
public sealed class CrossPromotionFeaturesAsset : VelkoAsset
{
    public AdwallFeatureControls AdwallFeatureControls { get; init; } = new();
}

public sealed record AdwallFeatureControls
{
    public bool IsEnabled { get; init; }

    public int VideoCornerRadius { get; init; } = 20;
}
