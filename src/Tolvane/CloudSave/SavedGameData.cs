using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Data;

namespace Tolvane.CloudSave;

/// <summary>Travels with the other save files and tells which copy is the newer one.</summary>
internal sealed class SavedGameData : DataObject
{
    [JsonProperty("udid")]
    public HashSet<string> UserDeviceIds { get; set; } = [];

    /// <summary>This installation has looked for a cloud copy.</summary>
    [JsonProperty("hpsd")]
    public bool HaveProcessedSavedData { get; set; }

    /// <summary>When the player last did something, in Unix seconds of the device.</summary>
    [JsonProperty("lpt")]
    public long LastSavedTimestamp { get; set; }

    /// <summary>Files to be taken from the cloud copy; null where all are sound.</summary>
    [JsonProperty("dmg")]
    public HashSet<string>? DamagedFiles { get; set; }

    /// <summary>No clock can have shown it.</summary>
    [JsonIgnore]
    public bool IsStampImpossible => LastSavedTimestamp < 0 || LastSavedTimestamp > DateTimeOffset.MaxValue.ToUnixTimeSeconds();

    /// <summary>
    /// Null where there is none: such a copy was made before the first save of a game. A damaged one tells no time.
    /// </summary>
    public static SavedGameData? Find(IReadOnlyDictionary<string, byte[]> files)
    {
        var found = SaveArchive.Find<SavedGameData>(files, SavedGameDataManager.SavedGameFile);
        if (found is { IsStampImpossible: true })
            found.LastSavedTimestamp = 0;
        return found;
    }

    /// <summary>Makes save files count as newer than the cloud copy, which would otherwise replace them at the next start.</summary>
    /// <param name="files">From elsewhere.</param>
    /// <param name="present">The time of the files that they replace; it may be ahead of the clock.</param>
    public static void StampAsNewest(Dictionary<string, byte[]> files, long present)
    {
        var stamp = Find(files) ?? new SavedGameData();
        stamp.LastSavedTimestamp = Math.Max(CommonUtil.GetCurrentTimestamp(), present + 1);
        stamp.DamagedFiles = null;
        stamp.PutInto(files);
    }

    /// <summary>Into save files that are about to replace the present ones.</summary>
    public void PutInto(Dictionary<string, byte[]> files)
    {
        HaveProcessedSavedData = true;
        files[SavedGameDataManager.SavedGameFile] = this.ToBytes(SavedGameDataManager.SavedGameFile);
    }
}
