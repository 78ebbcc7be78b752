namespace Numora.BonusPuzzle.Equations;

/// <summary>An equation whose result is to be found.</summary>
/// <param name="Options">The answers to choose from, as they are shown.</param>
/// <param name="CorrectAnswer">One of them.</param>
/// <param name="Numbers">Two or three, from left to right.</param>
/// <param name="Symbols">Between the numbers; worked out from left to right.</param>
internal readonly record struct BonusPuzzleEquationStruct(
    List<int> Options, int CorrectAnswer, List<int> Numbers, List<SymbolType> Symbols);

internal enum SymbolType
{
    Add = 0,
    Subtract = 1,
    Multiply = 2,
    Divide = 3,
    Equal = 4,
}
