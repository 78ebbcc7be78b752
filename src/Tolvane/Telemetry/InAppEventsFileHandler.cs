using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Telemetry;

internal sealed class InAppEventsFileHandler() : FileHandler<InAppEventsDataObject>("in_app_events.dat")
{
    public long LastLoginTimestamp
    {
        get => DataModifier.LastLoginTimestamp;
        set => (DataModifier.LastLoginTimestamp, DataModifier.DirtyBit) = (value, true);
    }

    public bool HasSentLifeTimeEvent(string name) => DataModifier.LifeTimeEventsSent.Contains(name);

    public void AddLifeTimeEvent(string name)
    {
        DataModifier.LifeTimeEventsSent.Add(name);
        DataModifier.DirtyBit = true;
    }
}

internal sealed class InAppEventsDataObject : DataObject
{
    /// <summary>In the order in which they were told.</summary>
    [JsonProperty("ltes")]
    public List<string> LifeTimeEventsSent { get; set; } = [];

    [JsonProperty("llt")]
    public long LastLoginTimestamp { get; set; }
}
