namespace Numora.Board;

/// <summary>The moves that can be taken back. Save files hold the number.</summary>
internal enum BaseGamePlayActionEnum
{
    MoveFromCellToRackAction = 0,
    MoveToSelectedCellAction = 1,
    SwapBetweenCellsAction = 2,
}
