/*
 * Builds a box as high as its facts need: a coloured head with picture and title, then a row for
 * each fact with its name on the left and an empty value on the right. Make positions the rows and
 * AddRow fills them; the caller writes the values into the texts it gets back.
 */
using Engine.Drawing;
using Engine.Scene;
using Numora.Look.Painters;
using Numora.Look.Styles;
using SkiaSharp;
using Tolvane.Localisation;

namespace Numora.Look.Widgets;

/// <summary>White boxes of facts with a coloured head, as the profile shows them.</summary>
internal static class FactBoxes
{
    private const float Width = 960;
    private const float HeadHeight = 146;
    private const float RowHeight = 110;
    private const float BottomRoom = 14;
    private const float Margin = 48;
    private const float ValueWidth = 260;
    private const float ShortValueWidth = 160;
    private const float TitleWidth = 540;

    /// <summary>Answers the texts of the values, in the order of the facts.</summary>
    /// <param name="top">The box's upper edge, down from that of its parent.</param>
    public static VelkoText[] Make(Node parent, ButtonKind colour, string art, string title, float top, params string[] facts)
    {
        // Three facts make 146 + 3 * 110 + 14 = 490.
        var height = HeadHeight + facts.Length * RowHeight + BottomRoom;
        var box = Surfaces.Part(parent, Parts.FactBox, 0, top + height / 2, Width, height).Node;
        box.Name = title;
        var head = Surfaces.On(new Node("Head", box), new HillsPart(Theme.Style.Button[colour], Theme.Style.Radius.Card));
        head.Node.Rect.TopStrip(0, HeadHeight);
        // Half of the picture's 104 is added to the margin, so its left edge is at 48 and its
        // right one at 152, 18 before the title.
        Surfaces.Art(box, art, 0, 0, 0).Node.Rect.Place(new(0, 1), new(Margin + 52, -HeadHeight / 2), new(104, 104));
        Texts.FromLeft(box, title, Lettering.Display(60, SKColors.White), Margin + 122, HeadHeight / 2, TitleWidth);
        return [.. facts.Select((fact, i) => AddRow(box, fact, HeadHeight + i * RowHeight))];
    }

    private static VelkoText AddRow(Node box, string fact, float top)
    {
        // The first row starts right at the head's edge and needs no line.
        if (top > HeadHeight)
            AddLine(box, top);
        // The zeros do not last: the strip and offsets below stretch the name from the margin to
        // where the value's room begins.
        var name = Texts.FromLeft(box, fact, Lettering.Text(46), 0, 0, 0).Node.Rect;
        name.TopStrip(top, RowHeight);
        (name.OffsetMin, name.OffsetMax) = (name.OffsetMin with { X = Margin }, name.OffsetMax with { X = -Margin - ValueWidth });
        // Narrow boxes hold short numbers only.
        name.Wide((rect, _) =>
        {
            // In a box of 700 the name gets 700 - 2 * 48 - 160 = 444 instead of 344.
            if (box.Rect.Width < Width)
                rect.OffsetMax = rect.OffsetMax with { X = -Margin - ShortValueWidth };
        });
        return Texts.FromRight(box, "", Lettering.Count(54, Theme.Style.Colour.Ink), Margin, top + RowHeight / 2, 240).Raw();
    }

    private static void AddLine(Node box, float y)
    {
        var line = new Node("Line", box);
        // Half its thickness higher, so that the line is centred on the border between two rows.
        line.Rect.TopStrip(y - 1.5f, 3, Margin - 4);
        line.Add<Image>(image => (image.Colour, image.RaycastTarget) = (Theme.Style.Colour.Biscuit, false));
    }
}
