namespace Numora.Duels.Match;

/// <summary>Tiles in place and lives left on both sides.</summary>
/// <param name="TotalScore">Tiles of the level.</param>
internal readonly record struct DuelScore(int PlayerScore, int PlayerLives, int OpponentScore, int OpponentLives, int TotalScore);

/// <summary>The player has won.</summary>
internal readonly record struct BattleModeOpponentLossSignal(DuelScore Score);

/// <summary>The player has lost.</summary>
internal readonly record struct BattleModeOpponentWonSignal(DuelScore Score);
