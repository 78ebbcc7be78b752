/*
 * Builds a pill with a coin, a count and, if wanted, a plus, and makes the whole node one button.
 * Make hands back button, count and coin together, so that a caller can fill in the count, which
 * starts empty.
 */
using Engine.Drawing;
using Engine.Scene;
using Engine.Typography;
using Numora.Look.Painters;
using Tolvane.Localisation;
using Tolvane.UI.Buttons;

namespace Numora.Look.Widgets;

/// <summary>The player's coins in a top bar; the whole pill leads to the store.</summary>
internal static class CoinPills
{
    private const float Height = 100;
    private const float CoinSize = 98;
    private const float CoinPlace = 47;
    private const float PlusPlace = 50;
    private const float PlusSize = 74;

    /// <param name="plus">Shows that more can be had; left out during a level.</param>
    public static CoinPill Make(Node parent, float x, float y, bool plus = true)
    {
        // Places inside are measured from the middle. With the plus, the coin sits at 47 - 158 =
        // -111 and the plus at 158 - 50 = 108, with the count at 0 between them. Without it the
        // pill is narrower and the count moves 34 right, clear of the coin.
        var width = plus ? 316 : 250;
        var node = new Node("Coins");
        node.Rect.Top(x, y, width, Height);
        Surfaces.On(node, Parts.Pill, catches: true);
        var coin = Surfaces.Art(node, "coin", CoinPlace - width / 2f, Height / 2, CoinSize);
        var count = Texts.Centred(node, "", Lettering.Count(47), plus ? 0 : 34, Height / 2, plus ? 132 : 124).Raw();
        count.MinFontSize = 28;
        count.Align = HorizontalAlign.Centre;
        if (plus)
            AddPlus(node, width / 2f - PlusPlace);
        var button = Buttons.Finish(node, node.Add<PressScale>().Follow, parent, null);
        return new CoinPill(button, count, coin);
    }

    private static void AddPlus(Node node, float x)
    {
        Surfaces.Part(node, new FlatPart(Theme.Style.Colour.Jade), x, Height / 2, PlusSize, PlusSize);
        Surfaces.Art(node, "plus", x, Height / 2, PlusSize * 0.55f, Theme.Style.Colour.Porcelain);
    }
}

internal sealed record CoinPill(VelkoButton Button, VelkoText Count, Image Coin);
