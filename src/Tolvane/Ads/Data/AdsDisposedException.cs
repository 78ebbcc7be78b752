namespace Tolvane.Ads.Data;

/// <summary>Another film has taken the place of the one that was waited for.</summary>
public sealed class AdsDisposedException : Exception;
