using System.Runtime.Serialization;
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
    /// <summary>In the order in which they were told. Of the levels only the last.</summary>
    [JsonProperty("ltes")]
    public List<string> LifeTimeEventsSent { get; set; } = [];

    [JsonProperty("llt")]
    public long LastLoginTimestamp { get; set; }

    /// <summary>The player never comes back to an earlier number of levels.</summary>
    [OnDeserialized]
    private void ForgetEarlierLevels(StreamingContext context)
    {
        var last = LifeTimeEventsSent.FindLast(IsLevel);
        LifeTimeEventsSent.RemoveAll(name => IsLevel(name) && name != last);

        static bool IsLevel(string name) => name.StartsWith(InAppEventsManager.LevelCompleted, StringComparison.Ordinal);
    }
}
