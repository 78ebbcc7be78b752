using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Timing;

namespace Tolvane.Races.Flags;

/// <summary>Race, rest, race: one timer for the stretch that runs, another for the next ranking.</summary>
public partial class RaceController
{
    private CountDownTimer? _raceTimer;
    private CountDownTimer? _rankTimer;

    /// <summary>Seconds of the race, or of the rest.</summary>
    public long RemainingTime => _raceTimer?.RemainingTime ?? 0;

    private long Elapsed => CommonUtil.GetCurrentTimestamp() - GetRaceStartTime;

    /// <summary>Goes on after a restart, where the clock says that the cycle is.</summary>
    public void CheckForActiveRace()
    {
        if (_config == null)
            return;

        // The clock was ahead. What was won can be taken until the next race, as after any other.
        if (IsRewardsPending && SavedTime.IsFuture(GetRaceStartTime))
            Change(race => race.RaceStartTime = CommonUtil.GetCurrentTimestamp() - _config.TotalTime);

        var (elapsed, cycle) = (Elapsed, _config.TotalTime + _info.CoolDownTime);
        if (SavedTime.IsFuture(GetRaceStartTime))
        {
            StartRace();
        }
        else if (IsRaceActive && elapsed < _config.TotalTime)
        {
            StartRaceTimer(_config.TotalTime - elapsed);
            StartRankTimer();
        }
        else if (IsRaceActive)
        {
            OnRaceTimerEndedWithoutCoolDown();
            SetCountDownTimer(cycle - elapsed % cycle);
        }
        else if (elapsed > cycle)
            StartRace();
        else
            SetCountDownTimer(cycle - elapsed);
    }

    protected virtual void OnRaceTimerEnded()
    {
        OnRaceTimerEndedWithoutCoolDown();
        SetCountDownTimer(_info.CoolDownTime);
    }

    protected virtual void OnRaceTimerEndedWithoutCoolDown()
    {
        TrackRace("end");
        Detach(ref _raceTimer);
        Detach(ref _rankTimer);
        ComputeRanks();
        Change(race => race.State = IsEligibleForReward() ? RaceStateEnum.Rewards : RaceStateEnum.NotStarted);
        TellEnd();
    }

    /// <summary>Rests, then starts the next race.</summary>
    protected virtual void SetCountDownTimer(long seconds)
    {
        if (_raceTimer == null)
            Restart(ref _raceTimer, seconds, TellTime, () =>
            {
                Detach(ref _raceTimer);
                StartRace();
            });
    }

    /// <summary>The rest is longer by what was left of the race.</summary>
    private void EndEarly()
    {
        TrackRace("end");
        var left = RemainingTime;
        Detach(ref _raceTimer);
        Detach(ref _rankTimer);
        Change(race => race.State = IsEligibleForReward() ? RaceStateEnum.Rewards : RaceStateEnum.NotStarted);
        TellEnd();
        SetCountDownTimer(left + _info.CoolDownTime);
    }

    private void StartRaceTimer(long seconds) => Restart(ref _raceTimer, seconds, TellTime, OnRaceTimerEnded);

    private void StartRankTimer() => Restart(ref _rankTimer, _config!.TimePerStep.GetRandom(), null, () =>
    {
        ComputeRanks();
        StartRankTimer();
    });

    private void TellTime(long seconds) => _listener?.OnTimeUpdated(seconds);

    private void TellEnd()
    {
        _listener?.OnTimeUpdated(0);
        _listener?.OnRaceCompleted();
    }

    private static void Restart(ref CountDownTimer? timer, long seconds, Action<long>? onChanged, Action onEnded)
    {
        Detach(ref timer);
        timer = new CountDownTimer(seconds, useUnscaledTime: false, onChanged, onEnded);
        DependencyProvider.Get<TimeManager>().AttachTimedEvent(timer);
    }

    private static void Detach(ref CountDownTimer? timer)
    {
        DependencyProvider.TryGetInstance<TimeManager>()?.DetachTimedEvent(timer);
        timer = null;
    }
}
