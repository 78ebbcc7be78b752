/*
 * Draws an equation as a row on a raised bed, sized by the number of its parts. One link runs
 * behind the whole row; numbers get a tile on top of it, while symbols are written straight onto
 * it.
 */
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;

namespace Numora.Breaks;

/// <summary>A solved equation as it lies on the board.</summary>
internal static class EquationPicture
{
    private const float LinkHeight = 0.56f;
    private const float NumberSize = 0.58f;
    private const float Margin = 0.1f;

    /// <param name="equation">Its parts with spaces between them.</param>
    /// <param name="y">Of its middle.</param>
    public static Node Make(Node parent, string equation, float y, float cell = 112)
    {
        // "3 + 4 = 7" gives five parts and, with cells of 112, a width of 560. Two spaces in a row
        // would give an empty part, on which AddPart fails.
        var parts = equation.Split(' ');
        var width = parts.Length * cell;
        var bed = new RaisedPart(Theme.Style.Colour.Plum, Theme.Style.Colour.PlumDeep, 8, 0.28f * cell)
        {
            Shadow = Parts.Cast(Theme.Style.Shadow.Small),
            Border = new Border(Theme.Style.Colour.PlumLight, 3),
        };
        var node = Surfaces.Part(parent, bed, 0, y, width + 2 * Margin * cell, (1 + 2 * Margin) * cell).Node;
        node.Name = "Equation";
        var middle = (0.5f + Margin) * cell - 4;
        // One cell shorter than the row, so it runs from the middle of the first cell to that of
        // the last. It is made first, to lie beneath the tiles.
        Surfaces.Part(node, Parts.Link, 0, middle, width - cell, LinkHeight * cell);
        // Positions are middles counted from the centre of the bed: five cells of 112 run from
        // -224 to 224.
        for (var i = 0; i < parts.Length; i++)
            AddPart(node, parts[i], (i + 0.5f) * cell - width / 2, middle, cell);
        return node;
    }

    private static void AddPart(Node bed, string text, float x, float y, float cell)
    {
        // The first character decides, so "12" is a number, but "-5" would be drawn as a symbol.
        var isNumber = char.IsDigit(text[0]);
        var look = isNumber ? CellLook.Correct : CellLook.SymbolCorrect;
        if (isNumber)
            Surfaces.Part(bed, Parts.Cell(look), x, y, cell, cell);
        var lettering = Lettering.Number(NumberSize * cell, Theme.Style.Cell.States[look].Text);
        Texts.Centred(bed, text, lettering, x, isNumber ? y - 0.03f * cell : y, 0.84f * cell).Raw();
    }
}
