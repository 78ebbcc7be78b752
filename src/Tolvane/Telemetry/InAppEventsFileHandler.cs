using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Telemetry;

internal sealed class InAppEventsFileHandler() : FileHandler<InAppEventsDataObject>("in_app_events.dat")
{
    public long LastLoginTimestamp
    {
        get => DataModifier.LastLoginTimestamp;
        set => Change(data => data.LastLoginTimestamp = value);
    }

    public bool HasSentLifeTimeEvent(string name) => DataModifier.LifeTimeEventsSent.Contains(name);

    public void AddLifeTimeEvent(string name) => Change(data => data.LifeTimeEventsSent.Add(name));
}

internal sealed class InAppEventsDataObject : DataObject
{
    /// <summary>In the order in which they were told.</summary>
    [JsonProperty("ltes")]
    public List<string> LifeTimeEventsSent { get; set; } = [];

    [JsonProperty("llt")]
    public long LastLoginTimestamp { get; set; }
}
