/*
 * Checks that a jigsaw is cut without faults, first as numbers and then as paint. The edges that
 * PieceShape.ForBoard gives are compared between neighbours, for boards of five to nine rows. Then
 * the tiles are painted at their places and compared with the whole picture, pixel by pixel. Both
 * images come from the same Draw helper and have the same size, so equal indexes mean equal
 * places.
 */
using System.Numerics;
using Numora.Jigsaw.Pictures;
using Numora.Jigsaw.Puzzles;
using SkiaSharp;
using Tests.Shared;

namespace Numora.Tests.Jigsaw;

public sealed class PuzzlePieceTests : GameTest
{
    private const int Size = 360;

    [Theory]
    [InlineData(5)]
    [InlineData(6)]
    [InlineData(7)]
    [InlineData(8)]
    [InlineData(9)]
    public void Every_tab_meets_a_notch_and_the_frame_is_straight(int rows)
    {
        var shapes = PieceShape.ForBoard(rows);
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < rows; column++)
            {
                var shape = shapes[row, column];
                // Right and bottom are enough: the left of a piece is met as the right-hand
                // neighbour of the one before it.
                AssertFits(shape.Right, column == rows - 1 ? null : shapes[row, column + 1].Left);
                AssertFits(shape.Bottom, row == rows - 1 ? null : shapes[row + 1, column].Top);
                Assert.Equal(column == 0, shape.Left == PieceEdge.Straight);
                Assert.Equal(row == 0, shape.Top == PieceEdge.Straight);
            }
    }

    [Theory]
    [InlineData(5)]
    [InlineData(9)]
    public void Tiles_in_their_places_are_the_picture(int rows)
    {
        var picture = Game.Finish(new JigsawDrawing("3-3-turtle").LoadSmall());
        using var whole = Draw(canvas => picture.Draw(canvas, SKRect.Create(Size, Size), SKColors.White, 1));
        using var tiles = Draw(canvas =>
        {
            // A gap shows as this colour; the fine lines where two smooth edges meet hardly do.
            canvas.Clear(SKColors.Gray);
            var cell = Size / (float)rows;
            for (var i = 0; i < rows * rows; i++)
            {
                using var outline = PieceOutline.Of(PieceShape.ForBoard(rows)[i / rows, i % rows], new Vector2(i % rows, i / rows) * cell, cell);
                TilePictures.PaintFace(canvas, outline, picture, Size, 1);
            }
        });
        var differences = whole.Pixels.Zip(tiles.Pixels, (a, b) => Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue)).ToList();
        // The three channel differences add up to 0 to 765 per pixel.
        Assert.InRange(differences.Average(), 0, 12);
        // The average alone would hide a thin gap: 361 pixels off by 765 raise it by about 2 among
        // 129,600.
        Assert.InRange(differences.Count(difference => difference > 200), 0, Size);
    }

    private static void AssertFits(PieceEdge edge, PieceEdge? neighbour)
    {
        Assert.Equal(neighbour == null, edge == PieceEdge.Straight);
        // Edges that fit are opposite numbers.
        if (neighbour != null)
            Assert.Equal(0, (int)edge + (int)neighbour);
    }

    private static SKBitmap Draw(Action<SKCanvas> draw)
    {
        var bitmap = new SKBitmap(Size, Size);
        using var canvas = new SKCanvas(bitmap);
        draw(canvas);
        return bitmap;
    }
}
