using Newtonsoft.Json;
using Tolvane.Common;

namespace Numora.Duels;

/// <summary>The duels of one calendar month.</summary>
internal sealed class BattleModeSeasonData
{
    [JsonProperty("wins")] public int Wins { get; set; }

    /// <summary>Duels that were left count as lost.</summary>
    [JsonProperty("losses")] public int Losses { get; set; }

    [JsonProperty("tgp")] public int TotalGamesPlayed { get; set; }

    [JsonProperty("hlr"), JsonConverter(typeof(Within), 0, (int)BattleModeLeague.EternalMaster)]
    public BattleModeLeague HighestBattleModeLeagueReached { get; set; }

    /// <summary>In that league.</summary>
    [JsonProperty("pts")] public int Points { get; set; }

    [JsonProperty("ws")] public int WinStreak { get; set; }

    /// <summary>Whether each of the latest duels was won, oldest first.</summary>
    [JsonProperty("mh")] public List<bool> PlayerHistory { get; set; } = [];

    /// <summary>The player has been told that it is over.</summary>
    [JsonProperty("told")] public bool IsEndTold { get; set; }

    /// <summary>Also with a single duel that had begun in the month before.</summary>
    [JsonIgnore] public bool IsPlayed => TotalGamesPlayed > 0 || PlayerHistory.Count > 0;

    /// <summary>The duels of both count, and the better standing.</summary>
    public void Add(BattleModeSeasonData other)
    {
        (Wins, Losses, TotalGamesPlayed) = (Wins + other.Wins, Losses + other.Losses, TotalGamesPlayed + other.TotalGamesPlayed);
        var (own, theirs) = ((HighestBattleModeLeagueReached, Points), (other.HighestBattleModeLeagueReached, other.Points));
        (HighestBattleModeLeagueReached, Points) = theirs.CompareTo(own) > 0 ? theirs : own;
    }
}
