/*
 * Carries the outcome and title from the outro to the league screen, which reads the new standing
 * itself and compares it with the Result given here.
 */
using Tolvane.Screens;

namespace Numora.Duels.Results;

/// <param name="result">Where the player stood before the duel.</param>
internal sealed class BattleModeGameOverScreenData(bool playerWon, string title, string playerName, BattleModeGameOverResult result) : ZumScreenData
{
    public bool PlayerWon { get; } = playerWon;

    public string Title { get; } = title;

    public string PlayerName { get; } = playerName;

    public BattleModeGameOverResult Result { get; } = result;
}
