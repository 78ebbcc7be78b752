using Numora.Economy;
using Tolvane.Core;
using Tolvane.Economy;
using Tolvane.Items;
using Tolvane.Localisation;

namespace Numora.Store;

/// <summary>The products by name. What they cost and give stands with the values of the economy.</summary>
internal static class Products
{
    public const string SpecialPack = IapPopupsManager.SPECIAL_PACK_PRODUCT_ID;
    public const string PremiumPack = IapPopupsManager.PREMIUM_PACK_PRODUCT_ID;

    private const string Family = "qiv_android.28.def.";

    /// <summary>From the smallest to the largest.</summary>
    public static IReadOnlyList<string> Coins { get; } = Of("coins1.0_99", "coins2.1_99", "coins3.4_99", "coins4.9_99", "coins5.19_99", "coins6.49_99");

    public static IReadOnlyList<string> Helpers { get; } = Of("hint_s.1_99", "hint_l.4_99", "pick_s.1_99", "pick_l.4_99");

    public static IReadOnlyList<string> NoAds { get; } = Of("noads0.4_99", "noads1.4_99", "noads2.4_99", "noads3.4_99");

    public static IReadOnlyList<Deal> Deals { get; } =
    [
        new(Family + "daily1.2_99", "Meadow bundle"), new(Family + "daily2.2_99", "Picnic bundle"), new(Family + "daily3.2_99", "Lantern bundle"),
    ];

    public static IReadOnlyList<InventoryGrantItem> GrantsOf(string product) =>
        DependencyProvider.Get<StoreManager>().GetGrants(product);

    /// <summary>A picture and a name for the whole product.</summary>
    public static ProductFace FaceOf(string product)
    {
        if (product == SpecialPack)
            return new("pack-basket", "Special Pack");
        if (product == PremiumPack)
            return new("pack-rucksack", "Premium Pack");
        if (NoAds.Contains(product))
            return new("hammock", "No ads");

        var first = GrantsOf(product)[0];
        var art = ProductFace.Of(first).Art;
        return Deals.FirstOrDefault(deal => deal.Product == product) is { } deal ? new(art, deal.Name) : ProductFace.InWords(first);
    }

    /// <summary>What the product gives, in words; empty where its name says all.</summary>
    public static string ContentsOf(string product) => FaceOf(product).Arguments.Length > 0
        ? ""
        : string.Join(" + ", GrantsOf(product).Select(ProductFace.InWords).Select(item => LocalizationManager.Localize(item.Text, item.Arguments)));

    private static string[] Of(params string[] names) => [.. names.Select(name => Family + name)];
}

/// <summary>What is on offer for one day.</summary>
internal sealed record Deal(string Product, string Name);

/// <summary>How something that is given looks, and what is written to it.</summary>
internal sealed record ProductFace(string Art, string Text, params object[] Arguments)
{
    private static readonly int[] CoinSteps = [400, 1000, 2500, 5000, 10000];

    public static ProductFace Of(InventoryGrantItem item) => item.Item == NumoraInventory.Coins.Value
        ? new($"coins-{1 + CoinSteps.Count(step => item.Quantity >= step)}", "{0} Coins", item.Quantity)
        : new(item.Item == NumoraInventory.HintPowerUp.Value ? "item-hint" : "item-pick-hint", "x{0}", item.Quantity);

    /// <summary>For where no picture says what the number counts.</summary>
    public static ProductFace InWords(InventoryGrantItem item) => Of(item) switch
    {
        { Text: "x{0}", Art: "item-hint" } face => face with { Text = "{0} hints" },
        { Text: "x{0}" } face => face with { Text = "{0} pick hints" },
        var face => face,
    };
}
