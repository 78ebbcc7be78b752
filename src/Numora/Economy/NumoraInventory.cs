using Tolvane.Items;

namespace Numora.Economy;

/// <summary>What a player of this game can own.</summary>
internal sealed class NumoraInventory : InventoryItemEnum
{
    public static readonly NumoraInventory Coins = new(0, "Coins");
    public static readonly NumoraInventory HintPowerUp = new(1, "HintPu");
    public static readonly NumoraInventory PickHintPowerUp = new(2, "PickHintPu");
    public static readonly NumoraInventory BattleModeTickets = new(3, "BattleModeTickets");

    /// <summary>Days on which the daily login reward was taken.</summary>
    public static readonly NumoraInventory DlrDays = new(4, "DlrDays");

    /// <summary>Names a reward of the ladder: equations count twice for a while. Nobody owns any.</summary>
    public static readonly NumoraInventory VureRivuroProgress2X = new(5, "VureRivuroProgress2X");

    private NumoraInventory(int key, string value)
        : base(key, value)
    {
    }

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
        _ => GetSpriteNameFromInventory(Coins),
    };
}
