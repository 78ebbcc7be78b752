using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Data;
using Tolvane.Sessions;

namespace Tolvane.CloudSave;

/// <summary>Travels with the other save files and tells which of two saved games was played more.</summary>
internal sealed class SavedGameData : DataObject
{
    [JsonProperty("udid")]
    public HashSet<string> UserDeviceIds { get; set; } = [];

    /// <summary>This installation has looked for a cloud copy.</summary>
    [JsonProperty("hpsd")]
    public bool HaveProcessedSavedData { get; set; }

    /// <summary>When the game was last saved while the cloud followed, in Unix seconds of the device.</summary>
    [JsonProperty("lpt")]
    public long LastSavedTimestamp { get; set; }

    /// <summary>Seconds in which the player did something; null where nobody has counted them yet.</summary>
    [JsonProperty("scp")]
    [JsonConverter(typeof(Within), 0, int.MaxValue)]
    public long? SecondsPlayed { get; set; }

    /// <summary>Files to be taken from the cloud copy; null where all are intact.</summary>
    [JsonProperty("dmg")]
    public HashSet<string>? DamagedFiles { get; set; }

    /// <summary>A saved game that does not tell how much it was played was played for the time spent in it.</summary>
    /// <param name="files">Content by file name.</param>
    public static SavedGameData Of(IReadOnlyDictionary<string, byte[]> files)
    {
        var game = SaveArchive.Read<SavedGameData>(files, SavedGameDataManager.SavedGameFile);
        game.SecondsPlayed ??= SaveArchive.Read<TimeDataObject>(files, TimeSpentInGameFileHandler.TimeFile).TimeSpentInGame;
        return game;
    }

    /// <summary>More play wins. Between two that were played alike, the later save does.</summary>
    public bool WinsOver(SavedGameData other) =>
        (SecondsPlayed, LastSavedTimestamp).CompareTo((other.SecondsPlayed, other.LastSavedTimestamp)) > 0;

    /// <summary>What the file holds in a saved game that takes the place of another.</summary>
    public byte[] ToReplacement()
    {
        var replacement = (SavedGameData)MemberwiseClone();
        (replacement.HaveProcessedSavedData, replacement.DamagedFiles) = (true, null);
        return replacement.ToBytes(SavedGameDataManager.SavedGameFile);
    }
}
