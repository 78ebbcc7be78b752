namespace Tolvane.Contracts;

/// <summary>What the player has bought.</summary>
/// <param name="Id">The store's name of it; ends in the price, as in "x.y.4_99".</param>
/// <param name="TransactionId">Names this one purchase.</param>
/// <param name="Price">In the player's currency.</param>
/// <param name="Currency">Its code.</param>
public sealed record PurchasedProduct(string Id, string TransactionId, decimal Price, string Currency);
