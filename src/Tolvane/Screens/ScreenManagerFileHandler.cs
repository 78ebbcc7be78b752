using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Screens;

/// <summary>Counts how often each screen and popup was opened: since the installation, and since the start.</summary>
internal sealed class ScreenManagerFileHandler() : FileHandler<ScreenManagerDataObject>("sm.txt")
{
    private readonly ScreenManagerDataObject _session = new();

    public long GetScreenCount(Type type) => DataModifier.ScreenSeenCount.GetValueOrDefault(type.Name);

    public long GetScreenSessionCount(Type type) => _session.ScreenSeenCount.GetValueOrDefault(type.Name);

    public void IncrementScreenCount(Type type)
    {
        Change(data => data.ScreenSeenCount[type.Name] = GetScreenCount(type) + 1);
        _session.ScreenSeenCount[type.Name] = GetScreenSessionCount(type) + 1;
    }
}

[JsonObject(MemberSerialization.OptIn)]
internal sealed class ScreenManagerDataObject : DataObject
{
    /// <summary>By short class name.</summary>
    [JsonProperty("ssc")]
    public Dictionary<string, long> ScreenSeenCount { get; private set; } = [];
}
