using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;
using Numora.Look;
using Numora.Look.Painters;
using SkiaSharp;

namespace Numora.Jigsaw.Puzzles;

/// <summary>Cuts single tiles out of a picture, in the shapes of its covers.</summary>
internal static class TilePictures
{
    private const float Rim = 7;
    private const float Foot = 5;

    /// <summary>A loose tile with a porcelain rim and a thin foot. Its cell lies in the middle.</summary>
    /// <param name="cell">Length of a cell where the tile is shown.</param>
    public static Sprite Make(Sprite picture, int rows, int row, int column, float cell)
    {
        var margin = PieceOutline.TabHeight * cell + Rim + Foot;
        var pixelScale = GameHost.Require().Stage.PixelScale;
        return Sprite.Painted("Tile", new Vector2(cell + 2 * margin), (canvas, _) =>
        {
            canvas.Translate(margin - column * cell, margin - row * cell);
            using var outline = PieceOutline.Of(PieceShape.ForBoard(rows)[row, column], new Vector2(column, row) * cell, cell);
            PaintRim(canvas, outline);
            PaintFace(canvas, outline, picture, rows * cell, pixelScale);
        });
    }

    /// <summary>What the outline cuts out of a picture that begins at the canvas's origin.</summary>
    public static void PaintFace(SKCanvas canvas, SKPath outline, Sprite picture, float side, float pixelScale)
    {
        canvas.Save();
        canvas.ClipPath(outline, antialias: true);
        picture.Draw(canvas, SKRect.Create(side, side), SKColors.White, pixelScale);
        canvas.Restore();
    }

    private static void PaintRim(SKCanvas canvas, SKPath outline)
    {
        var colour = Theme.Style.Colour;
        using var foot = Shapes.Line(colour.BiscuitDeep, 2 * Rim);
        using var rim = Shapes.Line(colour.Porcelain, 2 * Rim);
        canvas.Translate(0, Foot);
        canvas.DrawPath(outline, foot);
        canvas.Translate(0, -Foot);
        canvas.DrawPath(outline, rim);
    }
}
