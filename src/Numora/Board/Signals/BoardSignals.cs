namespace Numora.Board;

/// <summary>A tile has arrived in a cell, or, with no cell, gone back to the rack.</summary>
internal readonly record struct MovePlayedSignal(ICellView? TargetCell);

internal readonly record struct TouchInteractionSignal(TouchInteractionEnum TouchInteraction);

internal enum TouchInteractionEnum
{
    BlockTouch = 0,
    EnableTouch = 1,
}
