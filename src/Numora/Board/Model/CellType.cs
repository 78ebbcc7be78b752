namespace Numora.Board;

internal enum CellType
{
    /// <summary>A gap: part of no equation.</summary>
    Empty = 0,
    Equation = 1,
}
