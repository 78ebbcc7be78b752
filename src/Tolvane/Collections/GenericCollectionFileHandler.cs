using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Collections;

[JsonObject(MemberSerialization.OptIn)]
internal sealed class GenericCollectionManagerDataObject : DataObject
{
    /// <summary>By the text of the collection.</summary>
    [JsonProperty("dict")] public Dictionary<string, SingleGenericCollectionManagerDataObject>? Features { get; set; } = [];
}

/// <summary>How far one collection has come.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SingleGenericCollectionManagerDataObject
{
    /// <summary>Checkpoints that were reached.</summary>
    [JsonProperty("cc")] public int CurrentCheckpoint { get; internal set; }

    /// <summary>By the text of the item.</summary>
    [JsonProperty("cic")] internal Dictionary<string, int> ItemsCollected { get; set; } = [];

    /// <summary>Unix seconds; 0 where it never ends.</summary>
    [JsonProperty("st")] public long StartTime { get; internal set; }

    /// <summary>Checkpoints whose rewards were taken.</summary>
    [JsonProperty("crcf")] internal List<int> RewardsCollectedFor { get; set; } = [];

    public int TotalItemsCollected => ItemsCollected.Values.Sum();

    public int GetItemCollected(string item) => ItemsCollected.GetValueOrDefault(item);

    public bool IsCheckpointCollected(int index) => RewardsCollectedFor.Contains(index);
}

internal sealed class GenericCollectionFileHandler() : FileHandler<GenericCollectionManagerDataObject>("gcm.txt")
{
    /// <summary>Made with the first question.</summary>
    public SingleGenericCollectionManagerDataObject GetFeatureDataReference(CollectionFeatureNameEnum featureName)
    {
        if (DataModifier.Features?.GetValueOrDefault(featureName.Value) is { } known)
            return known;

        var record = new SingleGenericCollectionManagerDataObject();
        Change(data => (data.Features ??= [])[featureName.Value] = record);
        return record;
    }
}
