using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tolvane.CrossPromotion.Data;

public enum QuestStatus
{
    NotStarted = 0,

    /// <summary>The player has followed a recommendation.</summary>
    Started = 1,

    /// <summary>He has installed the game since.</summary>
    Completed = 2,

    /// <summary>He had the game before anybody recommended it.</summary>
    CompletedBeforeStart = 3,

    /// <summary>Another game has rewarded him.</summary>
    Claimed = 4,
}

/// <summary>How a recommendation of one game went.</summary>
public sealed class AdwallQuestData : SharedObject
{
    [JsonProperty("questStatus")]
    public QuestStatus QuestStatus { get; set; }

    /// <summary>Given by other games; this one only passes them on.</summary>
    [JsonProperty("rewards")]
    public JArray Rewards { get; set; } = [];

    /// <summary>The game that sent the player.</summary>
    [JsonProperty("donorGame")]
    public string? DonorGame { get; set; }
}
