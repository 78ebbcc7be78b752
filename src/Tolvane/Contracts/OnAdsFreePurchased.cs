namespace Tolvane.Contracts;

/// <summary>The player owns a game without ads now.</summary>
/// <param name="Product">The bought product's id.</param>
/// <param name="IsRestored">An earlier purchase has come back.</param>
public readonly record struct OnAdsFreePurchased(string Product, bool IsRestored);
