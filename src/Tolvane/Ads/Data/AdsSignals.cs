/*
 * Signals without content: the type alone tells shown from hidden.
 */
namespace Tolvane.Ads.Data;

public readonly record struct OnBannerShownSignal;

public readonly record struct OnBannerHiddenSignal;
