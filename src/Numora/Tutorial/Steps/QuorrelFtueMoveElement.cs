using System.Collections;
using Engine.Timing;
using Tolvane.Core;
using Tolvane.Sequences.Actions;

namespace Numora.Tutorial.Steps;

/// <summary>The chosen tile flies into its cell, and the first equation is true.</summary>
internal sealed class QuorrelFtueMoveElement : GameAction
{
    /// <summary>Seconds to enjoy it.</summary>
    private const float Joy = 0.7f;

    protected override IEnumerator GameActionLogicEnumerator()
    {
        var board = DependencyProvider.Get<QuorrelFtueManager>();
        var (tile, cell) = (board.GetDraggableTile(0).DraggableTileView, board.GetInputCellView(0));
        var hasArrived = false;
        tile.Node.SetLast();
        tile.MoveToPosition(cell.Node.Rect.Position, withAnimation: true, () => hasArrived = true);
        yield return Wait.Until(() => hasArrived);
        board.Fill(cell, tile);
        yield return Wait.Seconds(Joy);
        OnGameActionCompleted();
    }
}
