using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Data;

namespace Tolvane.Footer;

/// <summary>Remembers the badges of the tabs.</summary>
internal sealed class FooterFileHandler() : FileHandler<FooterDataObject>("footer.txt")
{
    /// <summary>The entry of a feature class; a new one is off.</summary>
    public FooterJewelNotifDataEntry GetEntry(Type feature)
    {
        if (DataModifier.JewelNotifData.TryGetValue(feature.Name, out var entry))
            return entry;

        entry = new FooterJewelNotifDataEntry();
        Change(data => data.JewelNotifData[feature.Name] = entry);
        return entry;
    }

    public void SetState(Type feature, bool state)
    {
        var entry = GetEntry(feature);
        Change(_ => entry.State = state);
        if (!state)
            entry.LastDismissedDateTime = DateTime.SpecifyKind(CommonUtil.GetCurrentTimeDateTime(), DateTimeKind.Local);
    }
}

[JsonObject(MemberSerialization.OptIn)]
internal sealed class FooterDataObject : DataObject
{
    /// <summary>By short class name of the tab's feature.</summary>
    [JsonProperty("jnd")]
    public Dictionary<string, FooterJewelNotifDataEntry> JewelNotifData { get; private set; } = [];
}

[JsonObject(MemberSerialization.OptIn)]
public sealed class FooterJewelNotifDataEntry
{
    [JsonProperty("b")]
    public bool State { get; internal set; }

    /// <summary>Local time at which the badge was last set off.</summary>
    [JsonProperty("ldts")]
    public DateTime LastDismissedDateTime { get; internal set; }
}
