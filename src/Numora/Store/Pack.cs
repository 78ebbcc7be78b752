using Numora.Landscapes;
using Numora.Look;
using Numora.Look.Painters;
using Tolvane.Items;

namespace Numora.Store;

internal sealed record Pack(string Title, string Art, string CoinsArt, Chapter Place)
{
    /// <summary>Its window shows the ground on which it stands.</summary>
    public const float Lower = 80;

    /// <summary>What an object on a landscape stands on.</summary>
    public static OvalPart Shadow => new(Theme.Style.Colour.PlumDeep.WithAlpha(77));

    /// <summary>Per cent of the former price.</summary>
    public float Discount => 60;

    public static Pack Of(string product) => product == Products.PremiumPack
        ? new("Premium Pack", "pack-rucksack", "coins-4", Places.PremiumPack)
        : new("Special Pack", "pack-basket", "coins-3", Places.SpecialPack);

    /// <summary>The picture says what the number counts.</summary>
    public ProductFace FaceOf(InventoryGrantItem item)
    {
        var face = ProductFace.Of(item);
        return face.Art.StartsWith("coins", StringComparison.Ordinal) ? face with { Art = CoinsArt, Text = "{0}" } : face;
    }
}
