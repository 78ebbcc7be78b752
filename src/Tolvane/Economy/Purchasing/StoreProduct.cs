namespace Tolvane.Economy.Purchasing;

/// <summary>A product as the purchasing service offers it or has sold it.</summary>
/// <param name="PriceText">As the player reads it.</param>
/// <param name="Currency">Its ISO code.</param>
/// <param name="TransactionId">Names one purchase; empty while nothing is bought.</param>
public sealed record StoreProduct(string Id, string PriceText, decimal Price, string Currency, string TransactionId = "")
{
    public bool IsAvailable { get; init; } = true;
}
