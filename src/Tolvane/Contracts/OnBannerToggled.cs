namespace Tolvane.Contracts;

/// <summary>The ad banner is on screen now, or no longer.</summary>
public readonly record struct OnBannerToggled(bool State);
