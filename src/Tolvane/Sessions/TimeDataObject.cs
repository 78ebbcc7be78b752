using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Data;

namespace Tolvane.Sessions;

/// <summary>Times are Unix seconds of the game's clock.</summary>
public sealed class TimeDataObject : DataObject
{
    /// <summary>Seconds of play, over as many starts as it takes. A clock that is still behind then is right: the earlier runs were ahead.</summary>
    public const int LongestDoubt = 600;

    /// <summary>Seconds over all runs.</summary>
    [JsonProperty("tsig")]
    public long TimeSpentInGame { get; set; }

    /// <summary>0 while no session is open.</summary>
    [JsonProperty("ss")]
    public long SessionStartTime { get; set; }

    /// <summary>When the game went to the background, 0 while it is in front.</summary>
    [JsonProperty("lpt")]
    public long LastPauseTime { get; set; }

    /// <summary>The last sign of life of a session.</summary>
    [JsonProperty("lput")]
    public long LastPeriodicUpdateTime { get; set; }

    /// <summary>When the run before this one ended.</summary>
    [JsonProperty("lre")]
    public long LastRunEnd { get; set; }

    /// <summary>Seconds played since the device's clock was last believed.</summary>
    [JsonProperty("sid"), JsonConverter(typeof(Within), 0, LongestDoubt)]
    public long SecondsInDoubt { get; set; }

    /// <summary>The last moment of the run that has written this.</summary>
    [JsonIgnore]
    public long End => LastPauseTime > 0 ? LastPauseTime : LastPeriodicUpdateTime;
}
