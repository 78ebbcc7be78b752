/*
 * Builds a row of dots once and restyles it in place: Make creates the nodes and keeps their views
 * in _marks, and Show gives each a new part, width and position. Sizes and colours are init-only,
 * so a row that differs from the defaults must reach Make already configured.
 */
using Engine.Scene;
using Numora.Look.Painters;
using SkiaSharp;

namespace Numora.Look.Widgets;

/// <summary>Dots that tell where the player is in a row of steps or pages; the present one is longer.</summary>
internal sealed class StepMarks : Component
{
    private readonly List<PartView> _marks = [];

    /// <summary>Diameter of a dot.</summary>
    public float Size { get; init; } = 18;

    public float LongSize { get; init; } = 54;

    public SKColor Present { get; init; } = Theme.Style.Colour.Jade;

    public SKColor Past { get; init; } = Theme.Style.Colour.Jade;

    public SKColor Coming { get; init; } = Theme.Style.Colour.Biscuit;

    public static StepMarks Make(Node parent, int count, float y, StepMarks? marks = null)
    {
        marks ??= new StepMarks();
        var node = new Node("Steps", parent);
        node.Rect.Top(0, y, 0, marks.Size);
        node.Add(marks);
        for (var i = 0; i < count; i++)
            marks._marks.Add(Surfaces.Part(node, new FlatPart(marks.Coming), 0, marks.Size / 2, marks.Size, marks.Size));
        marks.Show(0);
        return marks;
    }

    public void Show(int present)
    {
        var gap = Size * 0.9f;
        // The left edge is minus half the row's width. Three dots at the default sizes take 2 *
        // 34.2 + 54 = 122.4, so x begins at -61.2; the dots' centres with the first one present
        // are -34.2, 18 and 52.2.
        var x = -((_marks.Count - 1) * (Size + gap) + LongSize) / 2;
        for (var i = 0; i < _marks.Count; i++)
        {
            var width = i == present ? LongSize : Size;
            _marks[i].Part = new FlatPart(i == present ? Present : i < present ? Past : Coming);
            _marks[i].Node.Rect.Top(x + width / 2, Size / 2, width, Size);
            x += width + gap;
        }
    }
}
