using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Popups;

internal sealed class PopupManagerFileHandler() : FileHandler<PopupManagerDataObject>("popupData.txt")
{
    private Dictionary<string, PopupScreenDataObject> Records => DataModifier.PopupScreenDataObjects ??= [];

    public PopupScreenDataObject GetRecord(string key)
    {
        if (!Records.TryGetValue(key, out var record) || record == null)
            SetRecord(key, record = new PopupScreenDataObject());
        return record;
    }

    public void SetRecord(string key, PopupScreenDataObject record) => Change(_ => Records[key] = record);

    public void ResetSessionSeenCounts()
    {
        if (DataModifier.PopupScreenDataObjects is { } records)
            Change(_ => ResetSessionSeenCounts(records.Values));
    }

    private static void ResetSessionSeenCounts(IEnumerable<PopupScreenDataObject?> records)
    {
        foreach (var record in records.OfType<PopupScreenDataObject>())
            record.SeenSessionCount = 0;
    }
}

internal sealed class PopupManagerDataObject : DataObject
{
    /// <summary>By popup class name and location, joined by two underscores.</summary>
    [JsonProperty("PopupScreenDataObjects")]
    public Dictionary<string, PopupScreenDataObject>? PopupScreenDataObjects { get; set; }
}
