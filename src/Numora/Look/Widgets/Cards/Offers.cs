using System.Globalization;
using Engine.Drawing;
using Engine.Scene;
using Numora.Look.Painters;
using Numora.Look.Styles;
using SkiaSharp;
using Tolvane.Localisation;

namespace Numora.Look.Widgets;

/// <summary>The signs of a price cut or a gift.</summary>
internal static class Offers
{
    /// <summary>Three figures fit beside the picture.</summary>
    private const float OwnedWidth = 190;

    /// <summary>The round seal on an upper left corner: "50%" over "off".</summary>
    public static VelkoText Seal(Node parent, float x, float y, float percentage, float size = 160)
    {
        var text = Seal(parent, x, y, size);
        text.Text = LocalizationManager.LocalizePercentage(percentage.ToString("0", CultureInfo.InvariantCulture));
        return text;
    }

    /// <inheritdoc cref="Seal(Node, float, float, float, float)"/>
    public static VelkoText Seal(Node parent, float x, float y, float size = 160)
    {
        var seal = Surfaces.Art(parent, "seal", x, y, size).Node;
        seal.Rect.RotationZ = 10;
        Texts.Centred(seal, "off", Lettering.Label(size * 0.185f, SKColors.White), 0, size * 0.66f, size * 0.7f);
        return Texts.Centred(seal, "", Lettering.Count(size * 0.27f, SKColors.White), 0, size * 0.44f, size * 0.8f).Raw();
    }

    /// <summary>A small plate over the right edge of a card. Honey: more for your money. Coral: price cut.</summary>
    public static VelkoText Tag(Node card, string text, ButtonKind kind)
    {
        const float height = 54, foot = 5;
        var colours = Theme.Style.Button[kind];
        var part = new RaisedPart(colours.Face, colours.Foot, foot, Theme.Style.Radius.Tag);
        var label = Plates.Make(card, part, text, Lettering.Count(34, colours.Text), 0, 0, height, 20);
        var tag = label.Node.Parent!;
        label.Node.Rect.Fill(left: 20, right: 20, bottom: foot);
        tag.Rect.AnchorMin = tag.Rect.AnchorMax = new(1, 1);
        tag.Rect.Pivot = new(1, 0.5f);
        tag.Rect.AnchoredPosition = new(8, 0);
        return label;
    }

    /// <summary>A price that no longer holds, struck through.</summary>
    public static VelkoText OldPrice(Node parent, float x, float y, float size, bool onDark = false)
    {
        var colour = Theme.Style.Colour;
        return Texts.Centred(parent, "", Lettering.Label(size, onDark ? colour.Porcelain : colour.InkSoft), x, y, 300).Raw().Strike(onDark);
    }

    /// <summary>Draws a line over a price that no longer holds.</summary>
    public static VelkoText Strike(this VelkoText price, bool onDark = false)
    {
        var colour = onDark ? Theme.Style.Colour.CoralLight : Theme.Style.Colour.CoralDeep;
        price.Node.Add(new StrikeThrough { Label = price, Colour = colour, RaycastTarget = false });
        return price;
    }

    /// <summary>How many of an item the player owns; granted ones land here.</summary>
    public static (Image Picture, VelkoText Count) Owned(Node parent, string item, float x, float y)
    {
        var pill = Surfaces.Part(parent, Parts.Pill, x, y, OwnedWidth, 80).Node;
        pill.Name = item;
        var count = Texts.Centred(pill, "", Lettering.Count(42), 40, 40, OwnedWidth - 120).Raw();
        return (Surfaces.Art(pill, item, 36 - OwnedWidth / 2, 40, 100), count);
    }
}
