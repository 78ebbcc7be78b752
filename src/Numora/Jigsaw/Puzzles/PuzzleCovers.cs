/*
 * Keeps the set of cells that are still covered, and paints the picture, its seams, the covers'
 * shadows and the covers, in that order. Shapes, colours and seams are settled when the object is
 * made; only the set changes, through Uncover. Uncover paints nothing: it returns the area whose
 * look has changed, empty if the cell was not covered. Paint redraws the area it is given, with
 * the covers near it.
 */
using System.Numerics;
using Engine.Drawing;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Jigsaw.Puzzles;

/// <summary>The coloured pieces that still hide parts of a picture, and how both are painted.</summary>
/// <param name="side">Of the square picture.</param>
/// <param name="radius">Of its corners.</param>
internal sealed class PuzzleCovers(Sprite picture, int rows, IEnumerable<(int Row, int Column)> covered, float side, float radius)
{
    private const float UsualCell = 100;
    private const float EdgeWidth = 3;
    private const float EdgeDarkness = 0.45f;
    private const float LightWidth = 4.5f;
    private const byte LightAlpha = 200;
    private const float LightEnd = 0.6f;

    private static readonly Shadow Shadow = new(7, 6, 0.45f);

    /// <summary>
    /// A set of its own: later changes to the collection passed in uncover nothing.
    /// </summary>
    private readonly HashSet<(int Row, int Column)> _covered = [.. covered];
    private readonly PieceShape[,] _shapes = PieceShape.ForBoard(rows);
    private readonly Tone[,] _colours = CoverColours.Draw(rows);
    private readonly Sprite _seams = Theme.Current.Pictures.Find(new SeamsPart(rows), new SKSize(side, side));

    public SKRect Whole => SKRect.Create(side, side);

    private float Cell => side / rows;

    /// <summary>Thinner lines on small pictures.</summary>
    private float Fineness => Math.Min(1, Cell / UsualCell);

    /// <summary>Answers what looks different now.</summary>
    public SKRect Uncover(int row, int column)
    {
        if (!_covered.Remove((row, column)))
            return SKRect.Empty;

        // Tabs, the shadow's drop and its blur reach beyond the cell, so the changed area grows by
        // their sum on each side.
        var reach = Cell * PieceOutline.TabHeight + Shadow.Dy + Shadow.Blur * Shapes.BlurReach;
        return SKRect.Create(column * Cell, row * Cell, Cell, Cell).Grown(reach);
    }

    /// <param name="area">The part to be painted.</param>
    /// <param name="scale">Pixels for one unit.</param>
    public void Paint(SKCanvas canvas, SKRect area, float scale)
    {
        canvas.Save();
        canvas.Scale(scale);
        canvas.ClipRect(area);
        // Cleared before the rounded clip is set, as the corners outside it would otherwise keep
        // their old pixels.
        canvas.Clear();
        using var frame = new SKRoundRect(Whole, radius);
        canvas.ClipRoundRect(frame, antialias: true);
        picture.Draw(canvas, Whole, SKColors.White, scale);
        _seams.Draw(canvas, Whole, SKColors.White, scale);
        var near = _covered.Where(cell => IsNear(cell, area)).ToList();
        // The shadows come before the first cover, so that none falls on a neighbouring cover.
        PaintShadow(canvas, near);
        foreach (var (row, column) in near)
            PaintCover(canvas, row, column);
        canvas.Restore();
    }

    /// <summary>Its shadow or its tabs may reach into the area.</summary>
    private bool IsNear((int Row, int Column) cell, SKRect area) =>
        SKRect.Create(cell.Column * Cell, cell.Row * Cell, Cell, Cell).Grown(Cell / 2).IntersectsWith(area);

    private void PaintShadow(SKCanvas canvas, List<(int Row, int Column)> cells)
    {
        // One path for all cells: drawn singly, the half-transparent shadows would darken where
        // they overlap.
        using var outlines = new SKPathBuilder();
        foreach (var (row, column) in cells)
            PieceOutline.AddPiece(outlines, _shapes[row, column], new Vector2(column * Cell, row * Cell + Shadow.Dy), Cell);
        using var shape = outlines.Detach();
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Shadow.Blur);
        using var paint = new SKPaint { Color = Theme.Style.Colour.PlumDeep.WithAlpha((byte)(255 * Shadow.Opacity)), MaskFilter = blur };
        canvas.DrawPath(shape, paint);
    }

    private void PaintCover(SKCanvas canvas, int row, int column)
    {
        var (tone, top) = (_colours[row, column], row * Cell);
        using var outline = PieceOutline.Of(_shapes[row, column], new Vector2(column * Cell, top), Cell);
        using var face = Shapes.Downwards(top, top + Cell, tone);
        using var fill = new SKPaint { IsAntialias = true, Shader = face };
        canvas.DrawPath(outline, fill);

        using var shine = Shapes.Downwards(top, top + LightEnd * Cell, new Tone(SKColors.White.WithAlpha(LightAlpha), SKColors.White.WithAlpha(0)));
        // The line is centred on the outline and the clip keeps its inner half. With cells of 100
        // or more that is 12 / 2 = 6, of which the edge drawn later hides 1.5, so LightWidth, 4.5,
        // stays visible.
        using var light = Shapes.Line(SKColors.White, (EdgeWidth + 2 * LightWidth) * Fineness);
        light.Shader = shine;
        canvas.Save();
        canvas.ClipPath(outline, antialias: true);
        canvas.DrawPath(outline, light);
        canvas.Restore();

        // Drawn last and without the clip, so that its full width covers the joint between face
        // and light.
        using var edge = Shapes.Line(tone.Mix(Theme.Style.Colour.PlumDeep, EdgeDarkness).Bottom, EdgeWidth * Fineness);
        canvas.DrawPath(outline, edge);
    }
}
