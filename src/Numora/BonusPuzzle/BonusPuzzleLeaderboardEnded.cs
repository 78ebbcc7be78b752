namespace Numora.BonusPuzzle;

/// <summary>The leaderboard of the bonus puzzle is over.</summary>
internal readonly record struct BonusPuzzleLeaderboardEnded;
