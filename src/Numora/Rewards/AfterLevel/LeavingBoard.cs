using Engine.Motion;
using Engine.Scene;
using Numora.Board;

namespace Numora.Rewards.AfterLevel;

/// <summary>A solved board on its way out, equation by equation, cells and tray.</summary>
internal sealed class LeavingBoard(EngineObject owner, Node board, IReadOnlyList<Equation> equations)
{
    private const float BetweenCells = 0.05f;

    private DissolvingBed? _bed;

    /// <summary>From here on the tray can go strip by strip.</summary>
    public void Begin() => _bed = DissolvingBed.Replace(board);

    /// <summary>A cell that lies in a later equation too stays until that one goes.</summary>
    public void Remove(int index)
    {
        var cells = equations[index].Cells;
        var later = equations.Skip(index + 1).SelectMany(equation => equation.Cells).ToHashSet();
        var delay = 0f;
        foreach (var cell in cells.Where(cell => !later.Contains(cell)))
        {
            Tween.Wait(owner, delay).OnComplete(() => Hide(cell));
            delay += BetweenCells;
        }

        _bed?.Remove(cells);
    }

    public void RemoveAll()
    {
        foreach (var cell in equations.SelectMany(equation => equation.Cells))
            Hide(cell);
        _bed?.RemoveAll();
    }

    private static void Hide(Cell cell)
    {
        if (cell.CellView is BaseCellView view && view.Alive())
            view.HideCell();
    }
}
