using Tolvane.Core;

namespace Numora.Leaderboard;

/// <summary>The weekly leagues. Closed for now.</summary>
internal sealed class LeaguesLeaderboardGameManager : BaseManager, IFeatureToCome;
