namespace Numora.Board;

/// <summary>Tiles leave and come back; those after them close up or make room.</summary>
internal sealed partial class RackController
{
    /// <summary>Adds it after all tiles that are not larger. One that is there already stays.</summary>
    public void TryAddDraggableTile(DraggableTile tile)
    {
        if (!_tilesInRack.Contains(tile))
        {
            var after = _tilesInRack.FindIndex(other => other.Number > tile.Number);
            _tilesInRack.Insert(after < 0 ? _tilesInRack.Count : after, tile);
        }

        var node = tile.DraggableTileView.Node;
        if (node.Parent == _references.RackContainer)
            return;

        node.SetParent(_references.RackContainer, keepWorld: true);
        node.SiblingIndex = _tilesInRack.IndexOf(tile);
    }

    public void OnTileMovedIn(DraggableTile tile) => MoveToSlots(_tilesInRack.IndexOf(tile) + 1, _tilesInRack.Count - 1);

    public void OnTileMovedOut(DraggableTile tile)
    {
        var index = _tilesInRack.IndexOf(tile);
        if (index < 0)
            return;

        _tilesInRack.RemoveAt(index);
        MoveToSlots(index, _tilesInRack.Count - 1);
    }

    /// <summary>One tile leaves for the cell that the other comes from.</summary>
    public void SwapTile(DraggableTile tileInRack, DraggableTile tileInCell)
    {
        var from = _tilesInRack.IndexOf(tileInRack);
        _tilesInRack.Remove(tileInRack);
        TryAddDraggableTile(tileInCell);
        tileInCell.DraggableTileView.TakeRackSize(TileSize);
        var to = _tilesInRack.IndexOf(tileInCell);
        if (from >= 0)
            MoveToSlots(Math.Min(from, to), Math.Max(from, to));
    }

    /// <summary>The tile lies in a cell of a saved board: the others stand without it from the start.</summary>
    public void RemoveDraggableTileWithTileId(int tileId)
    {
        var index = _tilesInRack.FindIndex(tile => tile.DraggableTileView.TileId == tileId);
        if (index >= 0)
            _tilesInRack.RemoveAt(index);
        PlaceTiles();
    }

    private void PlaceTiles()
    {
        for (var i = 0; i < _tilesInRack.Count; i++)
            Move(i, withAnimation: false);
    }

    private void MoveToSlots(int first, int last)
    {
        for (var i = first; i <= Math.Min(last, _tilesInRack.Count - 1); i++)
            Move(i, withAnimation: true);
    }

    /// <summary>A tile in the player's hand finds its slot when it is let go.</summary>
    private void Move(int index, bool withAnimation)
    {
        var view = _tilesInRack[index].DraggableTileView;
        if (!view.IsHeld)
            view.MoveToPosition(SlotOnStage(index), withAnimation);
    }
}
