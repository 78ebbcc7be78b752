using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;

namespace Tolvane.CloudSave;

internal sealed class SavedGameDataManager() : FileHandler<SavedGameData>(SavedGameFile)
{
    public const string SavedGameFile = "SavedGameData.txt";

    public long GetLastSavedTimestamp() => DataModifier.LastSavedTimestamp;

    public bool GetHaveProcessedSavedData() => DataModifier.HaveProcessedSavedData;

    public bool CheckIfUserDeviceIdExists(string id) => DataModifier.UserDeviceIds.Contains(id);

    /// <summary>Time only moves on.</summary>
    public void SetLastSavedTimestamp(long ts)
    {
        if (ts <= DataModifier.LastSavedTimestamp)
            return;
        DataModifier.LastSavedTimestamp = ts;
        DataModifier.DirtyBit = true;
    }

    public void SetHaveProcessedSavedData(bool value)
    {
        DataModifier.HaveProcessedSavedData = value;
        DataModifier.DirtyBit = true;
    }

    public void AddUserDeviceId(string id)
    {
        if (DataModifier.UserDeviceIds.Add(id))
            DataModifier.DirtyBit = true;
    }

    /// <summary>While the cloud follows, every save tells its time.</summary>
    public override void PreSave()
    {
        if (DependencyProvider.TryGetInstance<CloudSaveManager>()?.ShouldSaveToCloud() == true)
            SetLastSavedTimestamp(CommonUtil.GetCurrentTimestamp());
        base.PreSave();
    }
}
