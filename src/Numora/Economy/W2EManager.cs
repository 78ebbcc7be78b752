using Numora.Board;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Inventory;

namespace Numora.Economy;

/// <summary>Decides when a video may skip a level, or multiply what it gave.</summary>
internal sealed class W2EManager : BaseManager
{
    private readonly W2EFileHandler _fileHandler = new();
    private readonly PlayerProgressManager _playerProgressManager = DependencyProvider.Get<PlayerProgressManager>();
    private readonly InventoryManager _inventoryManager = DependencyProvider.Get<InventoryManager>();
    private W2ERuntimes _runtimes = new();

    /// <summary>Skipped levels count as well.</summary>
    private int LevelsCompleted => _playerProgressManager.TotalModeLevelsCompleted;

    public override async Task Initialize()
    {
        _runtimes = DependencyProvider.Get<RemoteConfigManager>().GetRemoteConfigData<W2ERuntimes>();
        await _fileHandler.AsyncLoadDataAndRegisterHandler();
    }

    public override void Dispose() => _fileHandler.Dispose();

    public int GetMinWrongPlacedTilesCount() => _runtimes.WrongPlacedTiles;

    /// <summary>A skip may be offered now. The first question of a day begins a new count.</summary>
    public bool ShouldShowW2E()
    {
        if (HasFailed || LevelsCompleted < _runtimes.W2ESkipUnlockLvl)
            return false;

        var (data, now) = (_fileHandler.W2EData, CommonUtil.GetCurrentTimestamp());
        if (CommonUtil.GetDaysDiffBetweenTimestampsLocalTime(data.LastW2ESeenTimeStamp, now) == 0)
            return data.W2ESeenToday < _runtimes.MaxW2EViewsPerDay;

        _fileHandler.Change(changed => (changed.W2ESeenToday, changed.LastW2ESeenTimeStamp) = (0, now));
        return true;
    }

    public int GetSkipW2ESeenToday() => _fileHandler.W2EData.W2ESeenToday;

    public void IncrementW2ESkipSeenToday() => _fileHandler.Change(data => data.W2ESeenToday++);

    public bool IsGatchaFeatureUnlocked() => !HasFailed && LevelsCompleted >= _runtimes.W2EGatchaUnlockLvl
        && _inventoryManager.GetCountForItem(NumoraInventory.Coins) <= _runtimes.W2EGatchaPlayerWalletBalance;

    /// <summary>The rewards of a level may be multiplied now.</summary>
    public bool CanShowGatchaPopup() =>
        IsGatchaFeatureUnlocked() && LevelsCompleted - _fileHandler.W2EData.GatchaLastSeenLvl >= _runtimes.W2EGatchaFrequency;

    /// <summary>As <see cref="CanShowGatchaPopup"/>, after a daily challenge.</summary>
    public bool CanShowGatchaPopupDc() => !HasFailed && _runtimes.W2EGatchaDc == 1 && LevelsCompleted >= _runtimes.W2EGatchaUnlockLvl;

    public void SetGatchaLastSeenLvl(int totalLevelsCompleted) =>
        _fileHandler.Change(data => data.GatchaLastSeenLvl = totalLevelsCompleted);
}
