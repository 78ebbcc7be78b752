/*
 * Names the states from which a day's card takes its look.
 */
namespace Numora.Daily.Login;

internal enum DlrCardStates
{
    Inactive = 0,
    CurrentDayNotCollected = 1,
    Collected = 2,
    NextDayToBeCollected = 3,
    DidNotCollect = 4,
}
