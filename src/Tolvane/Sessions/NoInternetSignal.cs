namespace Tolvane.Sessions;

/// <summary>The no-internet popup has opened (true) or is closing (false).</summary>
public readonly record struct NoInternetSignal(bool IsNoInternet);
