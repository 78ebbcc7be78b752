using Newtonsoft.Json;
using Tolvane.Data;

namespace Numora.Leaderboard;

internal sealed class LeaguesLeaderboardGameFileHandler() : FileHandler<LeaguesLeaderboardGameDataObject>("llg.txt")
{
    public int LastRankSeen
    {
        get => DataModifier.LastRankSeen;
        set => Change(data => data.LastRankSeen = value);
    }
}

internal sealed class LeaguesLeaderboardGameDataObject : DataObject
{
    /// <summary>Index of the row at which the player was last shown after a level.</summary>
    [JsonProperty("lrs")]
    public int LastRankSeen { get; set; }
}
