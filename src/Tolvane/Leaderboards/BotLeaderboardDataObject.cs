using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Leaderboards;

/// <summary>All that one kind of leaderboard keeps.</summary>
public class BotLeaderboardDataObject : DataObject
{
    /// <summary>Leaderboards so far; the number of the last one.</summary>
    [JsonProperty("id")]
    public int BotLeaderboardId { get; set; }

    /// <summary>The running one, or one that is over and whose result was not taken yet.</summary>
    [JsonProperty("currentLb")]
    public LeaderboardInstanceDataObject? CurrentLb { get; set; }

    /// <summary>When the week that began last ends, or has ended. Local time.</summary>
    [JsonProperty("le")]
    public DateTime LastEnd { get; set; }

    /// <summary>Minutes in which <see cref="ScoreForDuration"/> is earned.</summary>
    [JsonProperty("lkded")]
    public long LastKnowDailyEngagementDuration { get; set; }

    [JsonProperty("sfd")]
    public long ScoreForDuration { get; set; }

    /// <summary>The last rows of the leaderboard that is over.</summary>
    [JsonProperty("pendingRewards")]
    public List<LeaderboardPanelData>? PendingRewards { get; set; }

    [JsonProperty("state")]
    public LeaderboardState State { get; set; }

    /// <summary>0 for the lowest.</summary>
    [JsonProperty("cl")]
    public int CurrentLeagueIndex { get; set; }

    [JsonProperty("lips")]
    public bool LeaderboardInfoPopupShown { get; set; }
}
