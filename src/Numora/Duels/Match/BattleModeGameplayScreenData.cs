/*
 * Carries the level, the player's name and the opponent's manager into a duel, which is never
 * passed on as a restart.
 */
using Numora.Duels.Opponents;
using Numora.Play.Screens;

namespace Numora.Duels.Match;

internal sealed class BattleModeGameplayScreenData(int levelIndex, string playerName, BattleModeOppManager opponent)
    : BaseGameplayScreenData(levelIndex, isRestart: false)
{
    public string PlayerName { get; } = playerName;

    public BattleModeOppManager BattleModeOppManager { get; } = opponent;

    public BattleModeOpponentData OpponentData => BattleModeOppManager.OpponentData;
}
