/*
 * Draws one dot below the carousel and switches it between two looks. CarouselManager makes one
 * for each game and calls SetActive on all of them whenever the row moves.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using SkiaSharp;

namespace Numora.CrossPromotion;

/// <summary>The dot of the game in the middle is long and dark.</summary>
internal sealed class CarouselDotHandler : Component
{
    private const float Size = 24;

    /// <summary>
    /// Both looks are shared by all dots, so changing one of these objects would change every dot
    /// that shows it.
    /// </summary>
    private static readonly FlatPart Active = new(Theme.Style.Colour.Plum);
    private static readonly FlatPart Inactive = new(SKColors.White) { Border = new Border(Theme.Style.Colour.Plum, 5) };

    public required PartView DotImage { get; init; }

    public static CarouselDotHandler Make()
    {
        var node = new Node("Dot");
        node.Rect.Centre(0, 0, Size, Size);
        return node.Add(new CarouselDotHandler { DotImage = Surfaces.On(node, Inactive) });
    }

    public void SetActive(bool active)
    {
        DotImage.Part = active ? Active : Inactive;
        // 48 x 24 when active and 24 x 24 otherwise; the group around the dots sets them out by
        // their size.
        Node.Rect.SizeDelta = new(active ? 2 * Size : Size, Size);
    }
}
