using Tolvane.Items;

namespace Numora.Economy;

/// <summary>What a player of this game can own.</summary>
internal static class NumoraInventory
{
    public static readonly InventoryItemEnum Coins = new(0, "Coins");
    public static readonly InventoryItemEnum HintPowerUp = new(1, "HintPu");
    public static readonly InventoryItemEnum PickHintPowerUp = new(2, "PickHintPu");
    public static readonly InventoryItemEnum BattleModeTickets = new(3, "BattleModeTickets");

    /// <summary>Days on which the daily login reward was taken.</summary>
    public static readonly InventoryItemEnum DlrDays = new(4, "DlrDays");

    public enum CoinSpriteType
    {
        Single = 0,
        Double = 1,
        Triple = 2,
    }

    /// <summary>Followed in telemetry.</summary>
    public static IReadOnlySet<InventoryItemEnum> InclusionList { get; } =
        new HashSet<InventoryItemEnum> { Coins, HintPowerUp, BattleModeTickets, PickHintPowerUp };

    public static string GetCoinsSpriteName(CoinSpriteType type) => type switch
    {
        CoinSpriteType.Triple => "inventory_coins_triple",
        CoinSpriteType.Double => "inventory_coins_double",
        _ => InventoryItemEnum.GetSpriteNameFromInventory(Coins),
    };
}
