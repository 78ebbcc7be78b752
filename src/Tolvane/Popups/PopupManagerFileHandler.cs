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

    public void SetRecord(string key, PopupScreenDataObject record)
    {
        Records[key] = record;
        DataModifier.DirtyBit = true;
    }

    public void ResetSessionSeenCounts()
    {
        if (DataModifier.PopupScreenDataObjects is not { } records)
            return;

        foreach (var record in records.Values.OfType<PopupScreenDataObject>())
            record.SeenSessionCount = 0;
        DataModifier.DirtyBit = true;
    }
}

internal sealed class PopupManagerDataObject : DataObject
{
    /// <summary>By popup class name and location, joined by two underscores.</summary>
    [JsonProperty("PopupScreenDataObjects")]
    public Dictionary<string, PopupScreenDataObject>? PopupScreenDataObjects { get; set; }
}
