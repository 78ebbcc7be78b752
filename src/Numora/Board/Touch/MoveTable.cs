using System.Numerics;
using Tolvane.Core;

namespace Numora.Board;

/// <summary>What all moves of a board work with, and the tiles that are on their way to a cell.</summary>
internal sealed class MoveTable(RackController rack)
{
    private readonly List<DraggableTileView> _underWay = [];

    public RackController Rack => rack;

    public SignalBus SignalBus { get; } = DependencyProvider.Get<SignalBus>();

    /// <summary>Carries the tile to the cell, which then takes it.</summary>
    /// <param name="tile">In no cell and no longer in the rack.</param>
    /// <param name="cell">Empty.</param>
    /// <param name="withAnimation">Otherwise the cell takes it at once, and its face glides into place.</param>
    /// <param name="action">Who moves it, and in which step.</param>
    /// <param name="played">The cell that the move is told of when the tile has arrived; none where another tile ends it.</param>
    public void SendToCell(
        DraggableTileView tile, InputCellView cell, bool withAnimation, ActionMetaData action, InputCellView? played)
    {
        if (!withAnimation)
        {
            cell.SettleFrom(tile);
            Arrive(tile, cell, action, played);
            return;
        }

        Depart(tile);
        tile.FlyAbove();
        tile.ToggleFace(true);
        tile.MoveToPosition(cell.Node.Rect.Position, withAnimation: true, () => Arrive(tile, cell, action, played));
    }

    /// <summary>As <see cref="SendToCell"/>, in the flight of a hint.</summary>
    public void FlyHintToCell(DraggableTileView tile, InputCellView cell, Vector3 intermediate, Action arrived)
    {
        Depart(tile);
        tile.FlyAbove();
        tile.AnimateToPositionHintPowerUp(intermediate, cell.Node.Rect.Position, () =>
        {
            Land(tile);
            arrived();
        });
    }

    /// <summary>All arrive now, so that the next move finds the board as the player sees it.</summary>
    public void FinishMoves()
    {
        foreach (var tile in _underWay.ToArray())
            tile.FinishMove();
    }

    /// <summary>
    /// Ends the short ways only, so that the undo records match the board. A hint may fly on: its cell knows the number.
    /// </summary>
    public void LandTiles()
    {
        foreach (var tile in _underWay.Where(tile => !tile.IsHintFlying).ToArray())
            tile.FinishMove();
    }

    /// <summary>The cell takes the tile and its number.</summary>
    public void Arrive(DraggableTileView tile, InputCellView cell, ActionMetaData action, InputCellView? played)
    {
        Land(tile);
        cell.OnDraggableTileAdded(tile);
        tile.OnMovedToCell(cell);
        cell.UpdateViewOnDraggableTileAdded(action);
        if (played != null)
            SignalBus.Fire(new MovePlayedSignal(played));
    }

    private void Depart(DraggableTileView tile)
    {
        tile.IsArriving = true;
        _underWay.Add(tile);
    }

    private void Land(DraggableTileView tile)
    {
        tile.IsArriving = false;
        _underWay.Remove(tile);
    }
}
