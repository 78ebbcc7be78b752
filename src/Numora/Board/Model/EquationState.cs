namespace Numora.Board;

internal enum EquationState
{
    /// <summary>Not complete: an empty cell, or no number after "=".</summary>
    Invalid = 0,
    Correct = 1,
    Incorrect = 2,
}
