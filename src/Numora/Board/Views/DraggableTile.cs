namespace Numora.Board;

internal enum DraggableTileStatus
{
    InRack = 0,
    InCell = 1,
}

/// <summary>A number that the player must place.</summary>
internal sealed class DraggableTile(DraggableTileView view)
{
    public DraggableTileView DraggableTileView => view;

    public DraggableTileStatus CurrentStatus { get; set; }

    public int Number { get; private set; }

    public DraggableTile Initialize(int number, DraggableTileStatus status)
    {
        Number = number;
        CurrentStatus = status;
        view.Initialize(this);
        return this;
    }
}

/// <summary>The order of the rack: smaller numbers first.</summary>
internal sealed class DraggableTileComparer : IComparer<DraggableTile>
{
    public int Compare(DraggableTile? x, DraggableTile? y) => (x?.Number ?? 0).CompareTo(y?.Number ?? 0);
}
