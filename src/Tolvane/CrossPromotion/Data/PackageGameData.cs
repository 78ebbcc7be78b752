using Newtonsoft.Json;

namespace Tolvane.CrossPromotion.Data;

/// <summary>What one game tells the others of itself.</summary>
public sealed class PackageGameData : SharedObject
{
    /// <summary>The same as its key.</summary>
    [JsonProperty("packageId")]
    public string? GameId { get; set; }

    [JsonProperty("gamePlayerId")]
    public string? GamePlayerId { get; set; }

    [JsonProperty("gameData")]
    public InGameQuestData? GameData { get; set; }

    /// <summary>When the game was installed, in Unix seconds.</summary>
    [JsonProperty("createdAt")]
    public long CreatedAt { get; set; }
}

/// <summary>Belongs to the game that wrote it.</summary>
public sealed class InGameQuestData : SharedObject;
