/*
 * Counts the spins of the day and those ever taken, and picks the probability list for the next
 * one. Initialize loads the file and the asset, then calls ResetSpinnerData, which sets a timer
 * that calls it again at the end of the day. For each spin, read the probability list before
 * IncrementSpinTheWheelIndex, because that moves the counters the choice rests on.
 */
using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Items;
using Tolvane.Timing;

namespace Tolvane.Mechanics.Wheel;

/// <summary>Some free spins each day, then some for films. Drawing and granting are up to the game.</summary>
public sealed class SpinTheWheelManager : BaseManager
{
    private readonly SpinTheWheelFileHandler _spinTheWheelFileHandler = new();
    private SpinTheWheelAsset _spinTheWheelData = new();
    private CountDownTimer? _countDownEvent;

    /// <summary>Told at midnight, and at the start of the game.</summary>
    public Action? OnDayComplete { get; set; }

    public override List<Type> Dependencies { get; } = [typeof(AssetProvider), typeof(CommonDataHandler), typeof(TimeManager)];

    private SpinTheWheelDataObject Data => _spinTheWheelFileHandler.DataModifier;

    /// <summary>
    /// Free spins come first: with 1 free and 2 for films, index 0 is free and 1 and 2 are not. The
    /// count here is the daily allowance, not the saved total of the same name.
    /// </summary>
    private bool IsNextSpinFree => Data.CurrentSpinIndex < GetFreeSpinsCount();

    public override async Task Initialize()
    {
        await _spinTheWheelFileHandler.AsyncLoadDataAndRegisterHandler();
        _spinTheWheelData = Needed<AssetProvider>().LoadConfigAssetAsync<SpinTheWheelAsset>() ?? _spinTheWheelData;
        ResetSpinnerData();
    }

    public override void Dispose()
    {
        Needed<TimeManager>().DetachTimedEvent(_countDownEvent);
        _spinTheWheelFileHandler.Dispose();
    }

    /// <summary>A new day brings new spins. It runs again at each midnight.</summary>
    public void ResetSpinnerData()
    {
        // Detaching the former timer keeps a single one attached, however often this is called.
        Needed<TimeManager>().DetachTimedEvent(_countDownEvent);
        _countDownEvent = new CountDownTimer((long)CommonUtil.GetSecondsUntilEndOfDay(), useUnscaledTime: true, null, ResetSpinnerData);
        Needed<TimeManager>().AttachTimedEvent(_countDownEvent);
        if (CanResetSpinTheWheel())
            _spinTheWheelFileHandler.Change(data => (data.CurrentSpinIndex, data.LastResetTimestamp) = (0, CommonUtil.GetCurrentTimestamp()));
        // Told even if the day has not changed, and after the reset, so that listeners see the new
        // index.
        OnDayComplete?.Invoke();
    }

    /// <summary>
    /// Compares calendar days in local time, not 24 hours: 23:59 and 00:01 are different days. A
    /// difference in either direction passes.
    /// </summary>
    public bool CanResetSpinTheWheel() =>
        CommonUtil.GetDaysDiffBetweenTimestampsLocalTime(Data.LastResetTimestamp, CommonUtil.GetCurrentTimestamp()) != 0;

    public int GetCurrentSpinTheWheelIndex() => Data.CurrentSpinIndex;

    public void IncrementSpinTheWheelIndex() => _spinTheWheelFileHandler.Change(data =>
    {
        // Must be decided before the index goes up; otherwise the last free spin of the day would
        // be counted as one for a film.
        if (IsNextSpinFree)
            data.FreeSpinsCount++;
        else
            data.W2ESpinsCount++;
        data.CurrentSpinIndex++;
    });

    public List<SingleReward?> GetSpinTheWheelRewards() => _spinTheWheelData.Rewards.Evaluate();

    public int GetFreeSpinsCount() => _spinTheWheelData.FreeSpinsCount;

    public int GetW2eSpinsCount() => _spinTheWheelData.W2eSpinsCount;

    public int GetTotalSpins() => GetFreeSpinsCount() + GetW2eSpinsCount();

    /// <summary>For the next spin: the first ones ever may be luckier than those of any day.</summary>
    public RewardProbabilityList GetSpinTheWheelRewardProbabilityList()
    {
        // The saved totals are the positions here. With two free jackpot lists, the first two free
        // spins ever use them; the third finds none and falls back to the list for today's index,
        // which must exist.
        var jackpot = IsNextSpinFree
            ? _spinTheWheelData.FreeSpinJackpotProbabilityLists.ElementAtOrDefault(Data.FreeSpinsCount)
            : _spinTheWheelData.W2eSpinJackpotProbabilityLists.ElementAtOrDefault(Data.W2ESpinsCount);
        return jackpot ?? _spinTheWheelData.ProbabilityLists[Data.CurrentSpinIndex];
    }
}
