using Engine.Hosting;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;

namespace Tolvane.CloudSave;

internal sealed class SavedGameDataManager() : FileHandler<SavedGameData>(SavedGameFile)
{
    public const string SavedGameFile = "SavedGameData.txt";

    /// <summary>Whatever a press sets going has ended by then.</summary>
    private const int SecondsOfConsequences = 60;

    /// <summary>
    /// The file is gone, damaged or tells no possible time. It says nothing then about which copy is the newer one. To be
    /// asked before the cloud copy is dealt with.
    /// </summary>
    public bool IsStampLost { get; private set; }

    public long GetLastSavedTimestamp() => DataModifier.LastSavedTimestamp;

    public IReadOnlySet<string> DamagedFiles => DataModifier.DamagedFiles ?? [];

    public bool GetHaveProcessedSavedData() => DataModifier.HaveProcessedSavedData;

    public bool CheckIfUserDeviceIdExists(string id) => DataModifier.UserDeviceIds.Contains(id);

    public override async Task AsyncLoadDataAndRegisterHandler()
    {
        await base.AsyncLoadDataAndRegisterHandler();
        IsStampLost = !GetHaveProcessedSavedData() || DataModifier.IsStampImpossible || CommonDataHandler!.DamagedFiles.Contains(SavedGameFile);
        if (DataModifier.IsStampImpossible)
            Change(data => data.LastSavedTimestamp = 0);
    }

    /// <summary>This computer's game counts as newer than a copy, whatever its stamp has been.</summary>
    public void StampAsNewerThan(long copy) => SetLastSavedTimestamp(Math.Max(CommonUtil.GetCurrentTimestamp(), copy + 1));

    /// <summary>Time only moves on.</summary>
    public void SetLastSavedTimestamp(long ts)
    {
        if (ts > DataModifier.LastSavedTimestamp)
            Change(data => data.LastSavedTimestamp = ts);
    }

    public void SetHaveProcessedSavedData(bool value)
    {
        IsStampLost = false;
        Change(data => data.HaveProcessedSavedData = value);
    }

    public void AddUserDeviceId(string id)
    {
        if (!CheckIfUserDeviceIdExists(id))
            Change(data => data.UserDeviceIds.Add(id));
    }

    public void AddDamagedFile(string name) => Change(data => (data.DamagedFiles ??= []).Add(name));

    public void ForgetDamagedFiles() => Change(data => data.DamagedFiles = null);

    /// <summary>What this file holds after the damaged ones were replaced: it names none of them any more.</summary>
    public byte[] DescribeMended() => new SavedGameData
    {
        UserDeviceIds = DataModifier.UserDeviceIds,
        HaveProcessedSavedData = true,
        LastSavedTimestamp = DataModifier.LastSavedTimestamp,
    }.ToBytes(SavedGameFile);

    /// <summary>
    /// While the cloud follows, every save tells when the player last did something: other machines see by it which copy is the
    /// newer one, and a game that only stands open is not. The time is later than that of the last save even where the clock is
    /// not, since it was years ahead for a while.
    /// </summary>
    public override void PreSave()
    {
        var act = GameHost.Require().Input.LastAct.ToUnixTimeSeconds();
        if (CommonUtil.GetCurrentTimestamp() <= act + SecondsOfConsequences
            && DependencyProvider.TryGetInstance<CloudSaveManager>()?.ShouldSaveToCloud() == true)
            SetLastSavedTimestamp(Math.Max(act, GetLastSavedTimestamp() + 1));
        base.PreSave();
    }
}
