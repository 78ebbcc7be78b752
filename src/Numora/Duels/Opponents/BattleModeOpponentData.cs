using Tolvane.Profiles;

namespace Numora.Duels.Opponents;

/// <summary>Whom the player meets.</summary>
internal readonly record struct BattleModeOpponentData(PlayerProfile OpponentProfile, BattleModeLeague OpponentLeague);
