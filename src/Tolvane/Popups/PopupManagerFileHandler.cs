using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Popups;

/// <summary>Counts what opens in this run of the game. The file follows once it was seen.</summary>
internal sealed class PopupManagerFileHandler() : FileHandler<PopupManagerDataObject>("popupData.txt")
{
    private readonly Dictionary<string, PopupScreenDataObject> _records = [];

    public PopupScreenDataObject GetRecord(string key)
    {
        if (_records.TryGetValue(key, out var record))
            return record;

        record = DataModifier.PopupScreenDataObjects?.GetValueOrDefault(key)?.Copy() ?? new PopupScreenDataObject();
        record.SeenSessionCount = 0;
        return _records[key] = record;
    }

    public void SetRecord(string key, PopupScreenDataObject record) => _records[key] = record;

    public void Keep(string key) => ChangeAtOnce(data => (data.PopupScreenDataObjects ??= [])[key] = GetRecord(key).Copy());
}

internal sealed class PopupManagerDataObject : DataObject
{
    /// <summary>By popup class name and location, joined by two underscores.</summary>
    [JsonProperty("PopupScreenDataObjects")]
    public Dictionary<string, PopupScreenDataObject>? PopupScreenDataObjects { get; set; }
}
