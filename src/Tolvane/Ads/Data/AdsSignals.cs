namespace Tolvane.Ads.Data;

/// <summary>A banner shows.</summary>
public readonly record struct OnBannerShownSignal;

public readonly record struct OnBannerHiddenSignal;
