using Engine.Scene;
using Tolvane.Core;

namespace Numora.Board;

/// <summary>The views of the current board by id, for moves and undo. The first view registered under an id stays.</summary>
internal sealed class TileRegistry : BaseManager
{
    private readonly Dictionary<int, InputCellView> _inputCells = [];
    private readonly Dictionary<int, FixedCellView> _fixedCells = [];
    private readonly Dictionary<int, DraggableTileView> _tiles = [];

    public void RegisterInputCellView(int id, InputCellView view) => _inputCells.TryAdd(id, view);

    public void RegisterFixedCellView(int id, FixedCellView view) => _fixedCells.TryAdd(id, view);

    public void RegisterDraggableTileView(int id, DraggableTileView view) => _tiles.TryAdd(id, view);

    /// <summary>A hint has taken the tile off the board for good.</summary>
    public void ForgetDraggableTileView(DraggableTileView view)
    {
        if (_tiles.GetValueOrDefault(view.TileId) == view)
            _tiles.Remove(view.TileId);
    }

    public InputCellView? GetInputCellView(int id) => _inputCells.GetValueOrDefault(id);

    public DraggableTileView? GetDraggableTileView(int id) => _tiles.GetValueOrDefault(id);

    public IReadOnlyCollection<DraggableTileView> GetAllDraggableTileViews() => _tiles.Values;

    public void ResetTileRegistry()
    {
        _inputCells.Clear();
        _fixedCells.Clear();
        _tiles.Clear();
    }

    /// <summary>Lets go of a board that was taken down; one that has taken its place stays.</summary>
    public void ForgetDestroyed()
    {
        Forget(_inputCells);
        Forget(_fixedCells);
        Forget(_tiles);
    }

    public override void Dispose() => ResetTileRegistry();

    private static void Forget<T>(Dictionary<int, T> views)
        where T : Component
    {
        foreach (var (id, view) in views)
            if (view.IsDestroyed)
                views.Remove(id);
    }
}
