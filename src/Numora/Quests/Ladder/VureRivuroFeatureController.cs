using Numora.Board;
using Numora.Economy;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Items;

namespace Numora.Quests;

/// <summary>
/// The ladder of equations: when it is open, and what it has given for a while. Equations that count twice end with the
/// ladder's day; cheaper helpers go on.
/// </summary>
internal sealed class VureRivuroFeatureController : BaseManager
{
    private readonly VureRivuroFileHandler _file = new();
    private readonly TimedReward _twoXProgress;
    private readonly TimedReward _hintDiscount;
    private readonly TimedReward _pickHintDiscount;
    private VureRivuroFeatureRuntime _featureRuntime = new();
    private VureRivuroDailyQuestMechanic? _ladder;

    public VureRivuroFeatureController()
    {
        _twoXProgress = new(
            () => Data.TwoXProgressEndTimestamp, end => _file.Change(data => data.TwoXProgressEndTimestamp = Math.Min(end, EndOfDay)));
        _hintDiscount = new(() => Data.HintPowerUpDiscountEndTimestamp, end => _file.Change(data => data.HintPowerUpDiscountEndTimestamp = end));
        _pickHintDiscount = new(
            () => Data.PickHintPowerUpDiscountEndTimestamp, end => _file.Change(data => data.PickHintPowerUpDiscountEndTimestamp = end));
    }

    /// <summary>Equations are counted.</summary>
    public bool IsInVariant => _ladder != null && _featureRuntime.Variant > 0;

    /// <summary>Completed levels before it opens.</summary>
    public int UnlockLevel => _featureRuntime.UnlockLevel;

    /// <summary>Equations count twice for a while.</summary>
    public bool IsTwoXProgressActive => _twoXProgress.IsActive;

    private static long EndOfDay => CommonUtil.GetCurrentTimestamp() + (long)CommonUtil.GetSecondsUntilEndOfDay();

    private VureRivuroFeatureDataObject Data => _file.DataModifier;

    /// <exception cref="InvalidOperationException">The quests have not started.</exception>
    public override async Task Initialize()
    {
        await _file.AsyncLoadDataAndRegisterHandler();
        _ladder = VureRivuroDailyQuestMechanic.Current;
        if (_ladder == null)
        {
            Dudodu.LogError("There is no ladder of equations: its feature stays off.");
            return;
        }

        _featureRuntime = DependencyProvider.Get<RemoteConfigManager>().GetRemoteConfigData<VureRivuroFeatureRuntime>();
    }

    public override void Dispose() => _file.Dispose();

    /// <summary>The way to the ladder is there one level before it counts.</summary>
    public bool IsFeatureUnlocked() =>
        _ladder != null && _featureRuntime.Variant != 0 && DependencyProvider.Get<PlayerProgressManager>().TotalLevelsCompleted >= UnlockLevel - 1;

    /// <summary>The ladder can make helpers cheaper for a while.</summary>
    public bool IsPowerUpDiscountActive(InventoryItemEnum item) => DiscountOf(item)?.IsActive == true;

    /// <summary>Per cent, also of a discount that has ended.</summary>
    public int GetPowerUpDiscountPercentage(InventoryItemEnum item)
    {
        if (item == NumoraInventory.HintPowerUp)
            return Data.HintPowerUpDiscountPercentage;
        return item == NumoraInventory.PickHintPowerUp ? Data.PickHintPowerUpDiscountPercentage : 0;
    }

    public void GrantTwoXProgress(long durationInMin) => _twoXProgress.Grant(durationInMin);

    public void GrantHintPowerUpDiscount(long durationInMin, int percentage)
    {
        _file.Change(data => data.HintPowerUpDiscountPercentage = percentage);
        _hintDiscount.Grant(durationInMin);
    }

    public void GrantPickHintPowerUpDiscount(long durationInMin, int percentage)
    {
        _file.Change(data => data.PickHintPowerUpDiscountPercentage = percentage);
        _pickHintDiscount.Grant(durationInMin);
    }

    private TimedReward? DiscountOf(InventoryItemEnum item)
    {
        if (item == NumoraInventory.HintPowerUp)
            return _hintDiscount;
        return item == NumoraInventory.PickHintPowerUp ? _pickHintDiscount : null;
    }
}
