using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Tracking;

namespace Tolvane.Leaderboards;

/// <summary>
/// The player among bots whose scores grow evenly towards those that were drawn for them at the start. The player's own
/// grows with the signal.
/// </summary>
/// <typeparam name="TOnScoreIncrement">Told when the player has earned something.</typeparam>
public abstract class BaseBotLeaderBoard<TOnScoreIncrement> : IBotLeaderboard, IDisposable
{
    private const int Unknown = -1;

    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();
    private readonly int _leaderboardId;

    private DateTime _lastUpdated = DateTime.MinValue;
    private int _currentRank = Unknown;

    protected BaseBotLeaderBoard(LeaderboardInstanceDataObject fileDataObject, int leaderboardId)
    {
        Data = fileDataObject;
        _leaderboardId = leaderboardId;
        if (Data.EndTime == DateTime.MinValue)
            Data.EndTime = Data.Config.StartAndEndAsDateTime.End;
        _signalBus.Register<TOnScoreIncrement>(OnIncrement);
    }

    public Dictionary<string, long> CurrentScoresDict { get; } = [];

    public virtual long SecondsPerPeriod => Data.Config.BotScoreRefreshIntervalInSeconds;

    public virtual DateTime End => Data.EndTime;

    public DateTime Start => Data.StartTime;

    public int TotalPlayers => Data.BotIdToNamesDict.Count + 1;

    protected LeaderboardInstanceDataObject Data { get; }

    public virtual bool HasLeaderboardEnded() => Data.EndTime < CommonUtil.GetCurrentTimeDateTime();

    /// <summary>A wrong clock has begun it: it would end later than one that begins now, however the device travels meanwhile.</summary>
    public bool IsOfAnotherTime
    {
        get
        {
            var longest = Data.Config.IsDailyLbEvent ? CommonConstants.SECONDS_IN_DAY : CommonConstants.SECONDS_IN_WEEK;
            return CommonUtil.GetSecondsUntil(End) > longest + longest / 7;
        }
    }

    public virtual IReadOnlyDictionary<int, LeaderboardRewardConfig> GetRewards() => Data.Config.RewardsMap;

    public virtual Dictionary<string, long> GetCurrentScores(string playerName)
    {
        var now = CommonUtil.GetCurrentTimeDateTime();
        var isDue = _lastUpdated == DateTime.MinValue || _lastUpdated > now || _lastUpdated.AddSeconds(SecondsPerPeriod) < now;
        if (isDue)
            RefillBotScores();
        CurrentScoresDict[playerName] = Data.PlayerCurrentScore;
        if (isDue)
            ComputePlayerRank();
        return CurrentScoresDict;
    }

    /// <summary>The next reading brings the bots to where they are by now, however fresh their scores are.</summary>
    public void ExpireBotScores() => _lastUpdated = DateTime.MinValue;

    /// <summary>From 0; -1 before there were scores.</summary>
    public int GetCurrentRank()
    {
        ComputePlayerRank();
        return _currentRank;
    }

    /// <summary>The player earns nothing more; all stays readable.</summary>
    public virtual void Dispose()
    {
        _signalBus.Unregister<TOnScoreIncrement>(OnIncrement);
        GC.SuppressFinalize(this);
    }

    protected virtual void OnIncrement(TOnScoreIncrement signal)
    {
    }

    private void RefillBotScores()
    {
        _lastUpdated = CommonUtil.GetCurrentTimeDateTime();
        var elapsed = LeaderboardConfigUtils.CalculateElapsedTimeFraction(Start, End, _lastUpdated);
        CurrentScoresDict.Clear();
        foreach (var (bot, name) in Data.BotIdToNamesDict)
            CurrentScoresDict[name] = LeaderboardConfigUtils.RoundToNearestMultipleOf(
                elapsed * Data.BotIdToFinalScoreDict.GetValueOrDefault(bot), Data.Config.DrawMultiple());
    }

    private void ComputePlayerRank()
    {
        var rank = LeaderboardRanking.Rank(CurrentScoresDict).FindIndex(one => one.IsPlayer);
        if (_currentRank != Unknown)
        {
            Data.LastLeaderboardRankSeen = _currentRank;
            Data.SetDirty();
        }

        if (rank != Unknown)
            _currentRank = rank;
        Track.AddTracking(
            "position",
            c: "bot-leaderboard",
            o: $"position-start_{Data.LastLeaderboardRankSeen}",
            f: $"position-final_{_currentRank}",
            g: $"position-change_{_currentRank - Data.LastLeaderboardRankSeen}",
            s: $"{_leaderboardId}");
    }
}
