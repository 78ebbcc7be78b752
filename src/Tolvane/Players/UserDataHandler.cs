using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Tracking;

namespace Tolvane.Players;

/// <summary>The player's ids, the day of the installation and the counted sessions.</summary>
public sealed class UserDataHandler : BaseManager
{
    private readonly UserDataManager _userDataManager = new();

    public override List<Type> Dependencies { get; } = [typeof(CommonDataHandler)];

    /// <summary>A random id of this installation; nothing of the machine is in it.</summary>
    public string UserId => Data.UserId;

    public string GamePlayerId => Data.GamePlayerId;

    public string CrossPromoId => Data.CrossPromoId;

    public long CreatedTimestamp => Data.CreatedTimestamp;

    public bool IsSuperUser
    {
        get => Data.IsSuperUser;
        set => _userDataManager.Change(data => data.IsSuperUser = value);
    }

    public long SessionCount
    {
        get => Data.SessionCount;
        set => _userDataManager.Change(data => data.SessionCount = value);
    }

    private UserData Data => _userDataManager.DataModifier;

    public override async Task Initialize()
    {
        await _userDataManager.AsyncLoadDataAndRegisterHandler();
        DependencyProvider.BindInstance(_userDataManager);
        if (Data.UserId.Length == 0 && Data.CreatedTimestamp == 0)
            BeginInstallation();
        Dudodu.Log($"datasharing: updating data start pre {GamePlayerId} {UserId}");
        if (Data.GamePlayerId.Length == 0)
            MakeGamePlayerId();
    }

    public void SetCrossPromoId(string id) => _userDataManager.Change(data => data.CrossPromoId = id);

    /// <summary>Local calendar days; 0 on the day of the installation.</summary>
    public int GetDaysSinceInstall() =>
        HasFailed ? 0 : CommonUtil.GetDaysDiffBetweenTimestampsLocalTime(CreatedTimestamp, CommonUtil.GetCurrentTimestamp());

    /// <summary>The first question on a new day answers 1: somebody is playing, though nothing has been counted yet.</summary>
    public long GetSessionCountToday()
    {
        var midnight = CommonUtil.GetStartOfDayTimestamp();
        if (Data.TodayStartTimestamp == midnight)
            return Data.SessionCountToday;

        _userDataManager.Change(data => (data.SessionCountToday, data.TodayStartTimestamp) = (0, midnight));
        return 1;
    }

    public void IncrementSessionCountToday()
    {
        GetSessionCountToday();
        _userDataManager.Change(data => data.SessionCountToday++);
    }

    private void BeginInstallation() => _userDataManager.Change(data =>
    {
        data.UserId = Guid.NewGuid().ToString();
        data.CreatedTimestamp = CommonUtil.GetCurrentTimestamp();
    });

    private void MakeGamePlayerId()
    {
        Dudodu.Log("datasharing: updating data start");
        var id = string.Join('-', Enumerable.Range(0, 3).Select(_ => CommonUtil.RandomString(4)));
        _userDataManager.Change(data => data.GamePlayerId = id);
        Track.AddTracking(TrackingConstants.TRACK_USER, id, UserId, TrackingConstants.TRACK_GENERATE);
    }
}
