using Tolvane.Assets;
using Tolvane.Screens;

namespace Tolvane.Footer;

/// <summary>The tabs and how the bar behaves.</summary>
public sealed class FooterConfigAsset : VelkoAsset
{
    public bool FooterEnabled { get; set; } = true;

    public bool SwipeNavigationEnabled { get; init; } = true;

    /// <summary>Index of the tab that is shown first.</summary>
    public int HomeScreen { get; init; }

    /// <summary>Canvas units.</summary>
    public float FooterHeight { get; init; }

    /// <summary>A fade or nothing is used as it is; anything else slides in the direction of the tab.</summary>
    public ScreenAnimationType TransitionAnimationType { get; init; } = ScreenAnimationType.LeftToRight;

    /// <summary>From left to right.</summary>
    public List<FooterScreenConfig> Screens { get; init; } = [];
}
