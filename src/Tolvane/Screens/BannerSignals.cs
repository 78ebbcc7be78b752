namespace Tolvane.Screens;

/// <summary>The ad banner is on screen now, or no longer.</summary>
public readonly record struct OnBannerToggled(bool State);

/// <summary>The edge at which the ad banner lies.</summary>
public enum AdPosition
{
    TOP = 0,
    BOTTOM = 1,
}

/// <summary>What the screens must know of the ad banner to make room for it.</summary>
public interface IBannerSpace
{
    bool IsBannerShown { get; }

    /// <summary>Canvas units.</summary>
    float GetBannerHeight();

    AdPosition GetBannerPosition();
}
