using System.Numerics;
using SkiaSharp;

namespace Numora.Jigsaw.Puzzles;

/// <summary>Draws the outlines of pieces. The tab of one piece is the notch of the next, so both come from one curve.</summary>
internal static class PieceOutline
{
    /// <summary>How far a tab reaches out, as a share of the cell.</summary>
    public const float TabHeight = 0.2276f;

    /// <summary>From one corner to the next, in cells: along the side, and outwards. After the first point, three for each curve.</summary>
    private static readonly Vector2[] Tab =
    [
        new(0.36f, 0), new(0.43f, 0), new(0.43f, 0.035f), new(0.405f, 0.075f), new(0.36f, 0.15f), new(0.41f, TabHeight), new(0.5f, TabHeight),
        new(0.59f, TabHeight), new(0.64f, 0.15f), new(0.595f, 0.075f), new(0.57f, 0.035f), new(0.57f, 0), new(0.64f, 0),
    ];

    /// <summary>A whole piece with its cell's upper left corner at the given place.</summary>
    public static SKPath Of(PieceShape shape, Vector2 corner, float cell)
    {
        using var outline = new SKPathBuilder();
        AddPiece(outline, shape, corner, cell);
        return outline.Detach();
    }

    public static void AddPiece(SKPathBuilder outline, PieceShape shape, Vector2 corner, float cell)
    {
        var (right, down) = (new Vector2(cell, 0), new Vector2(0, cell));
        outline.MoveTo(corner.X, corner.Y);
        AddSide(outline, shape.Top, corner, right, -down);
        AddSide(outline, shape.Right, corner + right, down, right);
        AddSide(outline, shape.Bottom, corner + right + down, -right, down);
        AddSide(outline, shape.Left, corner + down, -down, -right);
        outline.Close();
    }

    /// <summary>The lines between the pieces, without the frame around them.</summary>
    public static SKPath Seams(int rows, float cell)
    {
        using var seams = new SKPathBuilder();
        var shapes = PieceShape.ForBoard(rows);
        var (right, down) = (new Vector2(cell, 0), new Vector2(0, cell));
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < rows; column++)
            {
                var corner = new Vector2(column, row) * cell;
                if (column < rows - 1)
                    AddLine(shapes[row, column].Right, corner + right, down, right);
                if (row < rows - 1)
                    AddLine(shapes[row, column].Bottom, corner + down, right, down);
            }

        return seams.Detach();

        void AddLine(PieceEdge edge, Vector2 from, Vector2 along, Vector2 outwards)
        {
            seams.MoveTo(from.X, from.Y);
            AddSide(seams, edge, from, along, outwards);
        }
    }

    private static void AddSide(SKPathBuilder outline, PieceEdge edge, Vector2 from, Vector2 along, Vector2 outwards)
    {
        if (edge != PieceEdge.Straight)
        {
            outline.LineTo(At(0));
            for (var i = 1; i < Tab.Length; i += 3)
                outline.CubicTo(At(i), At(i + 1), At(i + 2));
        }

        outline.LineTo(from.X + along.X, from.Y + along.Y);

        SKPoint At(int index)
        {
            var place = from + Tab[index].X * along + (int)edge * Tab[index].Y * outwards;
            return new SKPoint(place.X, place.Y);
        }
    }
}
