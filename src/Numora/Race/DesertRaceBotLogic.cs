using Numora.Board;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Races;
using Tolvane.Timing;

namespace Numora.Race;

/// <summary>Lets the bots run by their schedules, and keeps them near a player who is ahead of them.</summary>
internal sealed class DesertRaceBotLogic : RiverRaceBotLogic
{
    private DesertRaceController _race = null!;
    private DesertRaceSchedules _schedules = null!;
    private Dictionary<int, List<float>> _botLevelCompleteTimes = [];

    /// <summary>Bots that have reached the finish by now, whether the window is still open or not.</summary>
    public int Finished => _botLevelCompleteTimes.Values.Count(times => times[^1] <= Elapsed(CommonUtil.GetCurrentTimestamp()));

    private static LevelMode Mode => DependencyProvider.Get<PlayerProgressManager>().LastOpenedLevelMode;

    private static DesertRaceManager Memory => DependencyProvider.Get<DesertRaceManager>();

    private int Bots => _race.TotalRanks - 1;

    /// <summary>Before a race, makes its schedules; later goes on with them.</summary>
    public override void Initialize(RiverRaceController riverRaceController)
    {
        _race = (DesertRaceController)riverRaceController;
        _schedules = new DesertRaceSchedules(_race.Target);
        var isNew = _race.RaceCurrentState == RaceStateEnum.NotStarted;
        if (!isNew && Memory.Data.BotsLevelCompleteTimes is { } saved && IsComplete(saved))
            _botLevelCompleteTimes = saved;
        else
            Save(_schedules.Make(Bots, Mode));
    }

    /// <summary>Levels completed. Nobody goes on when the window has closed.</summary>
    public override float GetBotScore(int botNumber)
    {
        var elapsed = Elapsed(Math.Min(CommonUtil.GetCurrentTimestamp(), _race.RaceEndTime));
        return _botLevelCompleteTimes[botNumber - 1].TakeWhile(time => time <= elapsed).Count();
    }

    /// <param name="botNum">From 0.</param>
    /// <param name="score">Below the target.</param>
    public override float GetBotsNextUpdateTime(int botNum, int score) => _botLevelCompleteTimes[botNum][score];

    public override void UpdateTimesForBots()
    {
        var score = _race.DesertRaceLeaderboardManager!.GetPlayerScore();
        if (score >= _race.Target)
            return;

        var elapsed = Elapsed(CommonUtil.GetCurrentTimestamp());
        var lead = _botLevelCompleteTimes[0][score - 1] - elapsed;
        if (lead > 0)
            PullForward(lead);
        else
            _schedules.Regenerate(_botLevelCompleteTimes, Bots, Mode, elapsed);
        Save(_botLevelCompleteTimes);
    }

    /// <summary>The first bot reaches the player in a few seconds, the others are pulled along a little less each.</summary>
    private void PullForward(float lead)
    {
        foreach (var times in _botLevelCompleteTimes.OrderBy(schedule => schedule.Key).Select(schedule => schedule.Value))
        {
            lead -= Random.Shared.Next(5, 15);
            for (var level = 0; level < times.Count; level++)
                times[level] -= lead;
        }
    }

    private bool IsComplete(Dictionary<int, List<float>> schedules) =>
        Enumerable.Range(0, Bots).All(key => schedules.GetValueOrDefault(key)?.Count == _race.Target);

    private void Save(Dictionary<int, List<float>> schedules)
    {
        _botLevelCompleteTimes = schedules;
        Memory.Change(data => data.BotsLevelCompleteTimes = schedules);
    }

    private float Elapsed(long until) => SavedTime.Between(_race.RaceStartTime, until);
}
