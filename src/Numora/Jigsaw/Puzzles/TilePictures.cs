using System.Numerics;
using Engine.Drawing;
using Numora.Look;
using Numora.Look.Painters;
using SkiaSharp;

namespace Numora.Jigsaw.Puzzles;

/// <summary>Cuts single tiles out of a picture, in the shapes of its covers.</summary>
internal static class TilePictures
{
    /// <summary>A tile with tabs on two sides, in cells.</summary>
    public const float Size = 1 + 2 * PieceOutline.TabHeight;

    private const float Rim = 7;
    private const float Foot = 5;

    /// <summary>The cell lies in the middle of the tile's room.</summary>
    /// <param name="cell">Length of a cell where the tile is shown.</param>
    public static Sprite Cut(Sprite picture, int rows, int row, int column, float cell)
    {
        var shape = PieceShape.ForBoard(rows)[row, column];
        return Sprite.Painted("Tile", new Vector2(Size * cell), (canvas, _) =>
        {
            using var outline = PieceOutline.Of(shape, new Vector2(PieceOutline.TabHeight * cell), cell);
            canvas.ClipPath(outline, antialias: true);
            var corner = new Vector2(PieceOutline.TabHeight - column, PieceOutline.TabHeight - row) * cell;
            picture.Draw(canvas, SKRect.Create(corner.X, corner.Y, rows * cell, rows * cell), SKColors.White, canvas.TotalMatrix.ScaleX);
        });
    }

    /// <summary>The porcelain rim of a tile in flight, with a thin foot. It lies under the tile and reaches a little beyond it.</summary>
    public static Sprite MakeRim(int rows, int row, int column, float cell, out float room)
    {
        var shape = PieceShape.ForBoard(rows)[row, column];
        var margin = Rim + Foot;
        room = Size * cell + 2 * margin;
        return Sprite.Painted("Rim", new Vector2(room), (canvas, _) =>
        {
            var colour = Theme.Style.Colour;
            using var outline = PieceOutline.Of(shape, new Vector2(margin + PieceOutline.TabHeight * cell), cell);
            using var foot = Shapes.Line(colour.BiscuitDeep, 2 * Rim);
            using var rim = Shapes.Line(colour.Porcelain, 2 * Rim);
            canvas.Translate(0, Foot);
            canvas.DrawPath(outline, foot);
            canvas.Translate(0, -Foot);
            canvas.DrawPath(outline, rim);
        });
    }
}
