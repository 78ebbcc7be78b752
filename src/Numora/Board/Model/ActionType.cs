/*
 * Names the move behind a change; the one-argument ActionMetaData constructor sets Initialize.
 */
namespace Numora.Board;

internal enum ActionType
{
    Initialize = 0,
    Dragged = 1,
    MoveFromCellToRack = 2,
    MoveFromRackToEmptyCell = 3,
    MoveFromRackToFilledCell = 4,
    MoveFromCellToEmptyCell = 5,
    MoveFromCellToFilledCell = 6,
}
