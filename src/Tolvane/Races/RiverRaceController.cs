using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Items;

namespace Tolvane.Races;

/// <summary>
/// A race against simulated players that can be run in a window of every week. Keeps the record and the time, and grants the
/// rewards; a game brings the participants. Without its configuration there is never a race.
/// </summary>
public abstract partial class RiverRaceController : BaseManager
{
    public int RaceId => Record.RaceId;

    public long RaceStartTime => Record.RaceStartTime;

    /// <summary>When the window closes.</summary>
    public long RaceEndTime => Record.RaceEndTime;

    public RaceStateEnum RaceCurrentState => Record.State;

    /// <summary>The progress that finishes the race.</summary>
    public int Target => Record.Target;

    /// <summary>Participants, the player included.</summary>
    public int TotalRanks => RiverRaceConfigV2?.TotalRanks ?? 0;

    protected RiverRaceFileHandler RiverRaceFileHandler { get; } = new();

    protected RiverRaceConfigV2? RiverRaceConfigV2 { get; private set; }

    protected RiverRaceBotLogic? BotLogic { get; set; }

    /// <summary>Null where there are no races.</summary>
    protected RiverRaceLeaderboardManager? RaceLeaderboardManager { get; set; }

    private RaceDataObjectV2 Record => RiverRaceFileHandler.RiverRaceData;

    public override async Task Initialize()
    {
        await LoadRaceInfo();
        if (RiverRaceConfigV2 == null)
            return;

        await RiverRaceFileHandler.AsyncLoadDataAndRegisterHandler();
        InitializeEventTimer();
        ConstructLeaderboardManager();
    }

    public override void Dispose()
    {
        Detach(ref _eventTimer);
        Detach(ref _cooldownTimer);
        RiverRaceFileHandler.Dispose();
    }

    /// <summary>The race begins now; its target is set already.</summary>
    public virtual void StartRace()
    {
        RiverRaceFileHandler.Change(race =>
        {
            race.RaceId++;
            race.RaceStartTime = CommonUtil.GetCurrentTimestamp();
            race.State = RaceStateEnum.InProgress;
        });
        StartEventTimer();
    }

    /// <summary>Ends the race and grants what the player's rank has earned. Does nothing without a race.</summary>
    public virtual void ClaimRewards()
    {
        if (RaceCurrentState is RaceStateEnum.Locked or RaceStateEnum.NotStarted)
        {
            Dudodu.Log("Race not started");
            return;
        }

        var rewards = GetRewards();
        UpdateRaceState(RaceStateEnum.NotStarted);
        if (rewards.Count == 0)
            return;

        var inventory = DependencyProvider.Get<InventoryManager>();
        foreach (var reward in rewards)
            inventory.AddToInventory(InventoryItemEnum.GetEnumValue(reward.Item), reward.Quantity, "flagrace");
        DependencyProvider.Get<SignalBus>().Fire(new GrantedRiverRaceRewardsSignal(rewards));
    }

    public void UpdateRaceState(RaceStateEnum state) => RiverRaceFileHandler.Change(race => race.State = state);

    /// <summary>Whether the player may race at all.</summary>
    public virtual bool IsFeatureUnlocked() => RaceCurrentState != RaceStateEnum.Locked;

    protected virtual void UnlockFeature()
    {
        if (RaceCurrentState == RaceStateEnum.Locked)
            UpdateRaceState(RaceStateEnum.NotStarted);
    }

    protected virtual void ConstructLeaderboardManager() =>
        (RaceLeaderboardManager ??= new RiverRaceLeaderboardManager()).Initialize(RiverRaceFileHandler, RiverRaceConfigV2!);

    protected virtual void CreateBotLogic()
    {
    }

    protected void SetTarget(int value) => RiverRaceFileHandler.Change(race => race.Target = value);

    private async Task LoadRaceInfo()
    {
        var assets = DependencyProvider.Get<AssetProvider>();
        if (await assets.CheckForAsset(RiverRaceConfigV2Asset.Key))
            RiverRaceConfigV2 = (await assets.LoadAssetDataAsync<RiverRaceConfigV2Asset>(RiverRaceConfigV2Asset.Key))?.RaceConfig;
    }

    private List<InventoryGrantItem> GetRewards() =>
        RiverRaceConfigV2!.Rewards.ElementAtOrDefault(RaceLeaderboardManager!.GetPlayerRank() - 1)?.RewardItems ?? [];
}
