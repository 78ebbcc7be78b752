using Engine.Scene;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;

namespace Numora.Popups.Info;

/// <summary>A small equation with the cells of the board, to explain something by.</summary>
internal static class ExampleEquation
{
    private const float Gap = 4;
    private const float Foot = 8;

    /// <param name="y">The middle of the row.</param>
    /// <param name="size">Of a cell.</param>
    /// <param name="cells">From left to right. Answers the places of them.</param>
    public static IReadOnlyList<Node> Make(Node plate, float y, float size, params (CellLook Look, string Text)[] cells)
    {
        var (step, middle) = (size + Gap, (size + 14) / 2);
        var row = Surfaces.Part(plate, Parts.Rack with { FootHeight = Foot, Radius = 26 }, 0, y, cells.Length * step + 14, size + 14 + Foot).Node;
        return cells.Select((cell, index) =>
        {
            var place = new Node($"Cell {index + 1}", row);
            place.Rect.Top((index - (cells.Length - 1) / 2f) * step, middle, size, size);
            if (cell.Look != CellLook.Symbol)
                Surfaces.On(place, Parts.Cell(cell.Look));
            Texts.Centred(place, "", Lettering.Number(0.56f * size, Theme.Style.Cell.States[cell.Look].Text), 0, size / 2 - 1, size).Raw().Text = cell.Text;
            return place;
        }).ToList();
    }
}
