namespace Numora.Board;

/// <summary>A cell was checked. Listeners hear it before the cells change their looks.</summary>
internal readonly record struct CellStateChangedSignal(bool FromInitialized, ActionMetaData ActionMetaData, Cell Cell);

internal readonly record struct EquationStateChangedSignal(EquationState CurrentState, EquationState PreviousState);

/// <summary>The running total of an equation, for the cell that ends it.</summary>
internal sealed record ResultCellValueSignal(int Value, Cell Cell);

/// <summary>A tile has arrived in a cell, or, with no cell, gone back to the rack.</summary>
internal readonly record struct MovePlayedSignal(ICellView? TargetCell);

internal readonly record struct TouchInteractionSignal(TouchInteractionEnum TouchInteraction);

internal enum TouchInteractionEnum
{
    BlockTouch = 0,
    EnableTouch = 1,
}

/// <summary>The player chose the cell that the pick hint shall fill.</summary>
internal sealed record UsePickHintPowerUpSignal(ICellView EmptyCellView);
