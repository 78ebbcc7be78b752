using Tolvane.Core;
using Tolvane.Leaderboards;

namespace Numora.Leaderboard;

/// <summary>The weekly leagues. Closed for now.</summary>
internal sealed class LeaguesLeaderboardGameManager : BaseManager, IFeatureToCome
{
    /// <summary>Index of the row at which the player was last shown.</summary>
    public int LastSeenRank { get; set; }

    /// <summary>The week is over and its result waits for the player.</summary>
    public bool CanShowLeaderboardCompletePopup() => false;

    /// <summary>From 1, which also stands for a player without a place.</summary>
    public int GetLeaderboardRank() => 1;

    /// <summary>A new list, best first.</summary>
    public List<LeaderboardPanelData> GetCurrentPlayerPanels() => [];

    /// <summary>The result that waits comes with rewards.</summary>
    public bool WillPlayerReceiveReward() => false;
}
