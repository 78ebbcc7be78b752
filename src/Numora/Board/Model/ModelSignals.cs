namespace Numora.Board;

/// <summary>A cell was checked. Listeners hear it before the cells change their looks.</summary>
internal readonly record struct CellStateChangedSignal(bool FromInitialized, ActionMetaData ActionMetaData, Cell Cell);

internal readonly record struct EquationStateChangedSignal(EquationState CurrentState, EquationState PreviousState);

/// <summary>The running total of an equation, for the cell that ends it.</summary>
internal sealed record ResultCellValueSignal(int Value, Cell Cell);
