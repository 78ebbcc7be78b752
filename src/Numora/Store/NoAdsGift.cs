using Numora.Economy;

namespace Numora.Store;

/// <summary>What comes with a game without ads.</summary>
internal sealed record NoAdsGift(string Text, string Art, int Pictures)
{
    /// <summary>Per cent of the former price.</summary>
    public const float Discount = 50;

    public static NoAdsGift Of(string product) => Products.GrantsOf(product) switch
    {
        [{ Quantity: var hints } item] when item.Item == NumoraInventory.HintPowerUp.Value => new("5 free Hint Power-ups!", "item-hint", hints),
        [{ Quantity: 1000 }] => new("1000 Free Coins", "coins-3", 1),
        _ => new("2000 Free Coins", "coins-4", 1),
    };
}
