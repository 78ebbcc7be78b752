using Newtonsoft.Json;
using Tolvane.Data;
using Tolvane.Tracking;

namespace Tolvane.Telemetry;

/// <summary>Rows that have not reached the collector, oldest first.</summary>
internal sealed class TrackServerData : DataObject
{
    [JsonProperty("tdl")]
    public List<TrackData> TrackDataList { get; set; } = [];

    /// <summary>Rows that cannot wait for the next batch. The next start sends them with the others.</summary>
    [JsonProperty("ttdl")]
    public List<TrackData> TempTrackDataList { get; set; } = [];
}
