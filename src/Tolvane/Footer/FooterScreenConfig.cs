using System.Numerics;
using Engine.Drawing;

namespace Tolvane.Footer;

/// <summary>One tab.</summary>
/// <param name="featureType">Class under which the tab's feature is bound.</param>
public sealed class FooterScreenConfig(Type featureType)
{
    public Type FeatureType { get; } = featureType;

    /// <summary>Found at start-up; a tab without one is left out.</summary>
    public IFooterFeature? Feature { get; internal set; }

    /// <summary>Shown while selected, or unlocked where there is no <see cref="UnselectedIcon"/>.</summary>
    public required Sprite Icon { get; init; }

    public Sprite? UnselectedIcon { get; init; }

    public Sprite? LockedIcon { get; init; }

    public Sprite? UnavailableIcon { get; init; }

    /// <summary>Hides the tab instead of showing <see cref="UnavailableIcon"/>.</summary>
    public bool ShouldHideIfUnavailable { get; init; }

    /// <summary>Anchored place of the badge, where it is not the usual one.</summary>
    public Vector2? NewJewelNotifPos { get; init; }

    internal IFooterFeatureHandler Handler => Feature!.FooterFeatureHandler;
}
