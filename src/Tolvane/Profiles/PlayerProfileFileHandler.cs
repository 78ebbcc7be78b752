/*
 * Ties the player's saved name and language to profile.txt; OptIn limits the JSON to properties
 * marked JsonProperty, whose short keys must stay for saved values to be found.
 */
using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Profiles;

internal sealed class PlayerProfileFileHandler() : FileHandler<PlayerProfileDataObject>("profile.txt");

[JsonObject(MemberSerialization.OptIn)]
internal sealed class PlayerProfileDataObject : DataObject
{
    [JsonProperty("nm")]
    public string? PlayerName { get; set; }

    /// <summary>The device's language was taken over once.</summary>
    [JsonProperty("idls")]
    public bool IsDefaultLanguageSet { get; set; }

    [JsonProperty("cl")]
    public string? CurrentLanguage { get; set; }
}
