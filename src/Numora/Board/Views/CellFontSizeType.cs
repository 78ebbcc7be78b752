namespace Numora.Board;

/// <summary>What stands on a cell or a tile, for its text size.</summary>
internal enum CellFontSizeType
{
    DraggableTile = 0,
    InputCell = 1,
    ResultCell = 2,
    FixedCellDefault = 3,
    FixedCellUnderscore = 4,
    FixedCellAsterisk = 5,

    /// <summary>Not a size but the space between characters.</summary>
    CharacterDiff = 6,
}
