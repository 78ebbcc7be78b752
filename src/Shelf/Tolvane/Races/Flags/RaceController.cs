/*
 * Runs a repeating race whose state lives in the record of the file handler, not in the
 * controller. Initialize comes first: it loads that record and then the configuration, without
 * which StartRace returns at once. A race goes from InProgress to Rewards, and GrantRewards pays
 * out and sets NotStarted. While it runs, UpdateProgress adds to the player's score, ranks anew
 * and ends the race early once the target is reached. The methods here write to the record through
 * Change, which also marks it dirty.
 */
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Items;

namespace Tolvane.Races.Flags;

/// <summary>
/// A race that comes back by itself: it runs for a fixed time, rests, and begins anew. The others are only scores, projected
/// from a course for the leader. On the shelf: no game runs it yet.
/// </summary>
public partial class RaceController(RaceFileHandler raceFileHandler) : IDisposable
{
    private const string Feature = "flagrace";

    /// <summary>
    /// Never null: the empty object stands in until Initialize finds the asset, with a rest of 0
    /// seconds and an unlock level of 0.
    /// </summary>
    private RiverRaceInfo _info = new();
    private RiverRaceConfig? _config;
    private IRaceProgressUpdater? _listener;

    /// <summary>Called after each ranking.</summary>
    public Action? RanksRecomputed { get; set; }

    public bool IsRaceActive => CurrentState == RaceStateEnum.InProgress;

    public bool IsRewardsPending => CurrentState == RaceStateEnum.Rewards;

    public RaceStateEnum CurrentState => Record.State;

    public int RaceId => Record.RaceId;

    public long GetRaceStartTime => Record.RaceStartTime;

    public int UnlocksAt => _info.UnlocksAt;

    public int Target => _config?.Target ?? 0;

    public (int Rank, int Progress) PlayerData => Record.PlayerData;

    /// <summary>
    /// A new copy at each call, so a caller can change it without touching the record, but should
    /// keep it rather than ask in a loop.
    /// </summary>
    public Dictionary<int, int> RankDictionary => new(Record.RankDictionary);

    /// <summary>
    /// Ranks count from 1 and the list from 0: rank 1 reads Rewards[0]. Needs a configuration and a
    /// rank from 1 to Rewards.Count, else it throws.
    /// </summary>
    public (string Item, int Amount) GetRewardsData => (_config!.RewardKey, _config.Rewards[PlayerData.Rank - 1]);

    /// <summary>
    /// Asked of the handler each time, which creates an empty record on first use if nothing was
    /// loaded.
    /// </summary>
    private RaceDataObject Record => raceFileHandler.RaceData;

    /// <summary>Reads what there is; <see cref="CheckForActiveRace"/> goes on from there.</summary>
    public virtual async Task Initialize()
    {
        await raceFileHandler.AsyncLoadDataAndRegisterHandler();
        var assets = DependencyProvider.Get<AssetProvider>();
        if (await assets.CheckForAsset(RiverRaceInfo.Key))
            _info = await assets.LoadAssetDataAsync<RiverRaceInfo>(RiverRaceInfo.Key) ?? _info;
        if (await assets.CheckForAsset(RiverRaceConfigAsset.Key))
            _config = (await assets.LoadAssetDataAsync<RiverRaceConfigAsset>(RiverRaceConfigAsset.Key))?.RaceConfig;
    }

    public void SetRaceProgressUpdater(IRaceProgressUpdater listener) => _listener = listener;

    /// <summary>The last race and its rest are over.</summary>
    public virtual bool CanStartRace() => _config == null || Elapsed > _config.TotalTime + _info.CoolDownTime;

    /// <summary>Does nothing without a configuration.</summary>
    public virtual void StartRace()
    {
        if (_config == null)
            return;

        Change(race =>
        {
            race.RaceId++;
            // The count, start, state and score change together, so the record is marked dirty
            // once for the whole new race.
            race.RaceStartTime = CommonUtil.GetCurrentTimestamp();
            race.State = RaceStateEnum.InProgress;
            race.PlayerData = (1, 0);
        });
        StartRaceTimer(_config.TotalTime);
        StartRankTimer();
        ComputeRanks();
        TrackRace("start");
    }

    /// <summary>Counts while a race runs.</summary>
    public virtual void UpdateProgress(int count)
    {
        if (!IsRaceActive)
            return;

        Change(race =>
        {
            // The tuple is a value, so it has to be written back whole. The rank stays until
            // ComputeRanks runs: (2, 7) with a count of 3 becomes (2, 10).
            race.PlayerData = race.PlayerData with { Progress = race.PlayerData.Progress + count };
            race.LastUpdateTime = CommonUtil.GetCurrentTimestamp();
        });
        ComputeRanks();
        StartRankTimer();
        // Asked only after the new score is stored and ranked, so the last step towards the target
        // counts in the final ranking.
        if (HasPlayerReachedTarget())
            EndEarly();
    }

    public virtual bool HasPlayerReachedTarget() => PlayerData.Progress >= Target;

    /// <summary>
    /// With three rewards, rank 3 at the target qualifies and rank 4 does not.
    /// </summary>
    public virtual bool IsEligibleForReward() => HasPlayerReachedTarget() && _config!.Rewards.Count >= PlayerData.Rank;

    public virtual void GrantRewards()
    {
        if (!IsRewardsPending)
            return;

        var (item, amount) = GetRewardsData;
        // The state changes before the item is given, so a second call returns at the check above
        // and pays nothing.
        Change(race => race.State = RaceStateEnum.NotStarted);
        DependencyProvider.Get<InventoryManager>().AddToInventory(InventoryItemEnum.GetEnumValue(item), amount, "race_leaderboard");
    }

    public virtual void Dispose()
    {
        Detach(ref _raceTimer);
        Detach(ref _rankTimer);
        // The controller owns the handler it was constructed with and ends it here.
        raceFileHandler.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// A write to the record that goes round this method leaves DirtyBit as it was.
    /// </summary>
    private void Change(Action<RaceDataObject> change)
    {
        change(Record);
        Record.DirtyBit = true;
    }
}
