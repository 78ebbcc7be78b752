/*
 * Works out the ladder's state from a saved start time, a saved step and the hours in the asset;
 * no timer runs. Initialize loads the file, then the asset, and only then tries to activate, since
 * that step reads both. Time left and visibility are compared with the clock on each call.
 */
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Timing;

namespace Tolvane.Mechanics.Ladder;

/// <summary>
/// A ladder of rewards that can be climbed for some hours, then rests. The first start after the rest brings it back.
/// </summary>
public sealed class TreasureLadderManager : BaseManager
{
    private readonly TreasureLadderFileHandler _treasureLadderFileHandler = new();
    private TreasureLadderAsset _treasureLadderData = new();

    public override List<Type> Dependencies { get; } = [typeof(AssetProvider), typeof(CommonDataHandler)];

    private TreasureLadderDataObject Data => _treasureLadderFileHandler.DataModifier;

    private long Now => CommonUtil.GetCurrentTimestamp();

    private long End => Data.StartedTimestamp + Seconds(_treasureLadderData.SurfacingTime);

    public override async Task Initialize()
    {
        await _treasureLadderFileHandler.AsyncLoadDataAndRegisterHandler();
        // Without an asset the empty default stays, and with no rewards the ladder is not shown.
        _treasureLadderData = Needed<AssetProvider>().LoadConfigAssetAsync<TreasureLadderAsset>() ?? _treasureLadderData;
        TryActivateTreasureLadder();
    }

    public override void Dispose() => _treasureLadderFileHandler.Dispose();

    /// <summary>Begins a new ladder once the old one has rested.</summary>
    public void TryActivateTreasureLadder()
    {
        // A start in the future comes from a clock that was ahead, and would stretch the ladder if
        // kept. With 24 hours open and 48 of rest, a ladder begun at second 0 is replaced from
        // second 259201 on.
        if (SavedTime.IsFuture(Data.StartedTimestamp) || End + Seconds(_treasureLadderData.CooldownTime) < Now)
            _treasureLadderFileHandler.Change(data => (data.StartedTimestamp, data.CurrentIndex) = (Now, 0));
    }

    /// <summary>
    /// After the last step the index equals the count, so the ladder disappears even with time
    /// left.
    /// </summary>
    public bool CanShowTreasureLadder() =>
        Data.CurrentIndex < _treasureLadderData.RewardsData.Count && SavedTime.IsRunning(Data.StartedTimestamp, Seconds(_treasureLadderData.SurfacingTime));

    /// <summary>Seconds.</summary>
    public long GetTimeRemaining() => Math.Max(0, End - Now);

    public int GetTreasureLadderIndex() => Data.CurrentIndex;

    public void IncrementTreasureLadderIndex() => _treasureLadderFileHandler.Change(data => data.CurrentIndex++);

    public IReadOnlyList<SingleRewardData> GetTreasureLadderRewards() => _treasureLadderData.RewardsData;

    public SingleRewardData GetTreasureReward(int rewardIndex) => _treasureLadderData.RewardsData[rewardIndex];

    private static long Seconds(int hours) => hours * 3600L;
}
