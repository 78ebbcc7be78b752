namespace Numora.Board;

/// <summary>Is told what the pointer does with a tile.</summary>
internal interface ITileTouch
{
    void OnPointerDown(DraggableTile tile);

    void OnPointerDrag(DraggableTileView tile);

    void OnPointerUp(DraggableTileView tile);

    void OnPointerCancel(DraggableTileView tile);
}
