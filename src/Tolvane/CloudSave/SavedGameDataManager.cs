/*
 * Keeps this device's SavedGameData record, altered through the inherited Change.
 * PlatformGamesManager reads from it whether a copy was already dealt with, which decides if the
 * start waits, and which files are damaged: while one is listed, no new upload starts.
 */
using Tolvane.Data;

namespace Tolvane.CloudSave;

internal sealed class SavedGameDataManager() : FileHandler<SavedGameData>(SavedGameFile)
{
    public const string SavedGameFile = "SavedGameData.txt";

    public long GetLastSavedTimestamp() => DataModifier.LastSavedTimestamp;

    public IReadOnlySet<string> DamagedFiles => DataModifier.DamagedFiles ?? [];

    public bool GetHaveProcessedSavedData() => DataModifier.HaveProcessedSavedData;

    public bool CheckIfUserDeviceIdExists(string id) => DataModifier.UserDeviceIds.Contains(id);

    /// <summary>Time only moves on.</summary>
    public void SetLastSavedTimestamp(long ts)
    {
        // With 500 stored, a clock set back to 400 changes nothing.
        if (ts > DataModifier.LastSavedTimestamp)
            Change(data => data.LastSavedTimestamp = ts);
    }

    public void SetHaveProcessedSavedData(bool value) => Change(data => data.HaveProcessedSavedData = value);

    public void AddUserDeviceId(string id)
    {
        if (!CheckIfUserDeviceIdExists(id))
            Change(data => data.UserDeviceIds.Add(id));
    }

    /// <summary>
    /// The first name creates the set; a repeated one is kept once.
    /// </summary>
    public void AddDamagedFile(string name) => Change(data => (data.DamagedFiles ??= []).Add(name));

    public void ForgetDamagedFiles() => Change(data => data.DamagedFiles = null);
}
