/*
 * Selects a cell's look; Grid shows Invalid cells as Neutral.
 */
namespace Numora.Board;

internal enum CellViewState
{
    Neutral = 0,
    Correct = 1,
    Incorrect = 2,
}
