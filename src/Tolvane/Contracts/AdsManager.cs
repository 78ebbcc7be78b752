using Tolvane.Core;

namespace Tolvane.Contracts;

/// <summary>The face of the ads for managers that start before them.</summary>
public abstract class AdsManager : BaseManager
{
    public Action? OnBannerShownAction { get; set; }

    public Action? OnBannerHiddenAction { get; set; }

    /// <summary>Canvas units that a shown banner takes.</summary>
    public virtual float GetBannerHeight() => 0;

    public virtual AdPosition GetBannerPosition() => AdPosition.BOTTOM;
}
