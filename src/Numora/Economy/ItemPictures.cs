/*
 * Registers aliases with the content system, so that a lookup by an item's sprite name finds a
 * drawing under art. Register goes through the table of coins and other items first, then adds a
 * top and a bottom for each box colour.
 */
using Engine.Content;
using Tolvane.Items;

namespace Numora.Economy;

/// <summary>Gives the drawings of items the names under which rewards look for them.</summary>
internal static class ItemPictures
{
    private static readonly string[] BoxColours = ["Orange", "Green", "Blue", "Red", "Pink"];

    /// <summary>
    /// The keys come from the item type itself, so they follow it when its names change.
    /// </summary>
    private static Dictionary<string, string> Drawings => new()
    {
        [InventoryItemEnum.GetSpriteNameFromInventory(NumoraInventory.Coins)] = "coin",
        [NumoraInventory.GetCoinsSpriteName(NumoraInventory.CoinSpriteType.Double)] = "coins-2",
        [NumoraInventory.GetCoinsSpriteName(NumoraInventory.CoinSpriteType.Triple)] = "coins-3",
        [InventoryItemEnum.GetSpriteNameFromInventory(NumoraInventory.HintPowerUp)] = "item-hint",
        [InventoryItemEnum.GetSpriteNameFromInventory(NumoraInventory.PickHintPowerUp)] = "item-pick-hint",
        [InventoryItemEnum.GetSpriteNameFromInventory(NumoraInventory.BattleModeTickets)] = "ticket",
        [InventoryItemEnum.GetSpriteNameFromInventory(NumoraInventory.DlrDays)] = "daily-reward",
    };

    public static void Register(IContentSystem content)
    {
        foreach (var (name, drawing) in Drawings)
            content.Alias(name, $"art/{drawing}.svg");
        foreach (var colour in BoxColours)
        {
            // Orange gives inventory_OrangeMysteryBox_top for art/box-orange-top.svg: the alias
            // keeps the capital, the path does not.
            content.Alias($"inventory_{colour}MysteryBox_top", $"art/box-{colour.ToLowerInvariant()}-top.svg");
            content.Alias($"inventory_{colour}MysteryBox_bottom", $"art/box-{colour.ToLowerInvariant()}-bottom.svg");
        }
    }
}
