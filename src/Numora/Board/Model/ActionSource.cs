/*
 * Tells listeners what caused a change; Initialize marks the whole-board check.
 */
namespace Numora.Board;

internal enum ActionSource
{
    UserInput = 0,
    NormalHintPowerup = 1,
    UndoAction = 2,
    Initialize = 3,
    PickHintPowerup = 4,
}
