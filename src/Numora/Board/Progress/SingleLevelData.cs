using Newtonsoft.Json;

namespace Numora.Board;

/// <summary>How a level was solved.</summary>
internal sealed class SingleLevelData
{
    /// <summary>Seconds on the board.</summary>
    [JsonProperty("ct")]
    public int CompletionTime { get; set; }

    /// <summary>Mistakes.</summary>
    [JsonProperty("fc")]
    public int FailedCount { get; set; }
}
