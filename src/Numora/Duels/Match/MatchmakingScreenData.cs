/*
 * Carries the chosen opponent to MatchmakingScreen, whose Initialize casts its data to this type.
 */
using Numora.Duels.Opponents;
using Tolvane.Screens;

namespace Numora.Duels.Match;

internal sealed class MatchmakingScreenData(BattleModeOpponentData opponentData) : ZumScreenData
{
    public BattleModeOpponentData OpponentData { get; } = opponentData;
}
