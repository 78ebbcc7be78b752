/*
 * Works out which sides of each piece on a square board are straight, bulge out or go in. ForBoard
 * walks the board row by row, picks one of four base shapes by position and turns it to suit its
 * place. Two flags alternate the edge and centre variants, so the result depends on the order of
 * the walk: an Out has to meet an In.
 */
namespace Numora.Jigsaw.Puzzles;

internal enum PieceEdge
{
    Straight = 0,
    Out = 1,
    In = -1,
}

internal readonly record struct PieceShape(PieceEdge Left, PieceEdge Top, PieceEdge Right, PieceEdge Bottom)
{
    private static readonly PieceShape Corner = new(PieceEdge.In, PieceEdge.Straight, PieceEdge.Straight, PieceEdge.Out);
    private static readonly PieceShape EdgeOne = new(PieceEdge.Straight, PieceEdge.Out, PieceEdge.Out, PieceEdge.In);
    private static readonly PieceShape EdgeTwo = new(PieceEdge.Straight, PieceEdge.Out, PieceEdge.In, PieceEdge.In);
    private static readonly PieceShape Centre = new(PieceEdge.In, PieceEdge.Out, PieceEdge.In, PieceEdge.Out);

    /// <summary>
    /// A quarter turn anticlockwise: the side that was on top comes to lie on the left.
    /// </summary>
    private PieceShape TurnedLeft => new(Top, Right, Bottom, Left);

    private PieceShape TurnedRight => new(Bottom, Left, Top, Right);

    private PieceShape TurnedOver => new(Right, Bottom, Left, Top);

    /// <summary>The shapes of a square board by row and column: four kinds, turned so that each fits its neighbours.</summary>
    public static PieceShape[,] ForBoard(int rows)
    {
        var shapes = new PieceShape[rows, rows];
        var (last, isOdd) = (rows - 1, rows % 2 == 1);
        // Both flags run on over the whole board.
        var (edge, centre) = (false, false);
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < rows; column++)
            {
                var (isEndRow, isEndColumn) = (row == 0 || row == last, column == 0 || column == last);
                if (isEndRow && isEndColumn)
                {
                    shapes[row, column] = TurnCorner(row, column);
                }
                else if (isEndRow || isEndColumn)
                {
                    shapes[row, column] = TurnEdge(edge ? EdgeOne : EdgeTwo, row, column, last);
                    // On an odd board both ends of a row take the same variant, so column 0 does
                    // not switch; on an even one they differ.
                    edge ^= isOdd ? column != 0 : column < last - 1;
                }
                else
                {
                    shapes[row, column] = centre ? Centre.TurnedLeft : Centre;
                    // With 5 rows, 3 centres leave the flag switched for the next row. With 4, the
                    // second must not switch, or equal shapes would lie above each other.
                    centre ^= isOdd || column != last - 1;
                }
            }

        return shapes;
    }

    private static PieceShape TurnCorner(int row, int column)
    {
        // Unturned, Corner fits the top right.
        if (row == column)
            return row == 0 ? Corner.TurnedLeft : Corner.TurnedRight;
        return column < row ? Corner.TurnedOver : Corner;
    }

    private static PieceShape TurnEdge(PieceShape shape, int row, int column, int last)
    {
        // Unturned, the straight side is on the left.
        if (row == 0)
            return shape.TurnedRight;
        if (row == last)
            return shape.TurnedLeft;
        return column == last ? shape.TurnedOver : shape;
    }
}
