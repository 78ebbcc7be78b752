using Engine.Scene;
using Numora.Look.Widgets;
using SkiaSharp;

namespace Numora.Board;

/// <summary>The tray under the cells: a strip for each equation, merged where they cross.</summary>
internal sealed class BoardBed(Node container)
{
    private PartView? _view;

    /// <param name="resultShift">How far results stand outside of the other cells; the strips reach as far.</param>
    public void Show(Grid grid, BoardLayout layout, float resultShift = 0) =>
        Show(grid, layout.CellSize, resultShift / layout.CellSize);

    /// <param name="cell">Size of a cell in canvas units.</param>
    /// <param name="longer">Added to strips that end at the last column or row, in cells.</param>
    public void Show(Grid grid, float cell, float longer)
    {
        _view ??= Surfaces.On(new Node("Bed", container), Parts.Bed([], cell));
        _view.Node.SetFirst();
        _view.Node.Rect.Centre(0, 0, cell * grid.ColumnCount, cell * grid.RowCount);
        _view.Part = Parts.Bed([.. Strips(grid, longer)], cell);
    }

    private static IEnumerable<SKRect> Strips(Grid grid, float longer)
    {
        foreach (var cell in grid.GridCells)
        {
            if (cell.CellType == CellType.Empty)
                continue;
            if (grid.GetHorizontalEquationCells(cell) is [var left, ..] row && left == cell)
                yield return Strip(cell, row.Count + (cell.Column + row.Count == grid.ColumnCount ? longer : 0), 1);
            if (grid.GetVerticalEquationCells(cell) is [var top, ..] column && top == cell)
                yield return Strip(cell, 1, column.Count + (cell.Row + column.Count == grid.RowCount ? longer : 0));
        }
    }

    private static SKRect Strip(Cell cell, float width, float height) => SKRect.Create(cell.Column, cell.Row, width, height);
}
