using Tolvane.Leaderboards;

namespace Numora.BonusPuzzle;

/// <summary>The leaderboard of the bonus puzzle.</summary>
internal abstract class BonusPuzzleLeaderboardManager : BaseLeaderboardManager;
