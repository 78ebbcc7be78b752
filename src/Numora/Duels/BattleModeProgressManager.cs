using Tolvane.Common;

namespace Numora.Duels;

/// <summary>
/// League, points and seasons of the player. A season is a calendar month: everybody begins it in the lowest league.
/// </summary>
internal sealed partial class BattleModeProgressManager : IDisposable
{
    private readonly BattleModeFileHandler _file = new();

    /// <summary>To be changed with <see cref="Change"/>, or the change is not saved.</summary>
    public BattleModeDataObject Data => _file.DataModifier;

    /// <summary>
    /// The first day of the season that runs now. The player may have begun it where its month comes sooner: those who travel
    /// have a day.
    /// </summary>
    public DateTime SeasonStart
    {
        get
        {
            var now = CommonUtil.GetCurrentTimestamp();
            var (today, tomorrow) = (MonthOf(now), MonthOf(now + CommonConstants.SECONDS_IN_DAY));
            return Find(tomorrow) == null ? today : tomorrow;
        }
    }

    /// <summary>Null until somebody asks for duels in this season.</summary>
    public BattleModeSeasonData? CurrentSeason => Find(SeasonStart);

    public BattleModeSeasonData? LastSeason => Find(SeasonStart.AddMonths(-1));

    public BattleModeGameOverResult Standing => new(Data.CurrentBattleModeLeague, Data.CurrentPoints);

    public Task Initialize() => _file.AsyncLoadDataAndRegisterHandler();

    public void Dispose() => _file.Dispose();

    public void Change(Action<BattleModeDataObject> change) => _file.Change(change);

    public BattleModeSeasonData? GetSeasonalData(int year, int month) =>
        Data.SeasonData.GetValueOrDefault(year)?.GetValueOrDefault(month);

    public void AddToSeasonalData(int year, int month, BattleModeSeasonData season) => Change(data =>
    {
        if (!data.SeasonData.TryGetValue(year, out var months))
            data.SeasonData[year] = months = [];
        months[month] = season;
    });

    public void SetStanding(BattleModeGameOverResult standing) => Change(data =>
    {
        (data.CurrentBattleModeLeague, data.CurrentPoints) = (standing.League, (int)standing.Points);
        if (CurrentSeason is { } season)
            season.Points = data.CurrentPoints;
    });

    public void SetCurrentWinStreak(int streak) => Change(data =>
        (data.CurrentWinStreak, data.HighestWinStreak) = (streak, Math.Max(streak, data.HighestWinStreak)));

    /// <summary>The season that runs now, which begins here where it has not begun yet.</summary>
    public BattleModeSeasonData OpenSeason()
    {
        JoinLaterSeasons(SeasonStart);
        if (CurrentSeason is { } season)
            return season;

        season = new BattleModeSeasonData();
        AddToSeasonalData(SeasonStart.Year, SeasonStart.Month, season);
        SetStanding(default);
        return season;
    }

    /// <summary>The player looks at the duels. One that was left before its end is lost by now.</summary>
    public void BeginVisit()
    {
        var isNewSeason = CurrentSeason == null;
        var season = OpenSeason();
        if (isNewSeason || !Data.IsBattleModePlaying)
            return;

        Change(data => data.IsBattleModePlaying = false);
        season.Losses++;
        SetCurrentWinStreak(0);
    }

    /// <summary>Duels started in the month before.</summary>
    public int GetLastLeagueMatchesPlayed() => LastSeason?.TotalGamesPlayed ?? 0;

    public string GetCurrentStatsForTracking() =>
        $"{(int)Data.CurrentBattleModeLeague}_{CurrentSeason?.Wins ?? 0}_{CurrentSeason?.Losses ?? 0}";

    private static DateTime MonthOf(long time)
    {
        var date = CommonUtil.ConvertTimestampToDateTime(time).Date;
        return date.AddDays(1 - date.Day);
    }

    private BattleModeSeasonData? Find(DateTime month) => GetSeasonalData(month.Year, month.Month);

    /// <summary>The clock was ahead: the season that runs has not ended, and whatever began after it belongs to it.</summary>
    private void JoinLaterSeasons(DateTime start)
    {
        if (Find(start) is { IsEndTold: true } told)
            Change(_ => told.IsEndTold = false);

        var early = Data.SeasonData
            .SelectMany(year => year.Value.Select(month => (Year: year.Key, Month: month.Key, Season: month.Value)))
            .Where(one => (one.Year, one.Month).CompareTo((start.Year, start.Month)) > 0)
            .ToList();
        if (early.Count == 0)
            return;

        var season = Find(start) ?? new BattleModeSeasonData();
        foreach (var one in early)
        {
            season.Add(one.Season);
            Data.SeasonData[one.Year].Remove(one.Month);
        }

        AddToSeasonalData(start.Year, start.Month, season);
        SetStanding(new(season.HighestBattleModeLeagueReached, season.Points));
    }
}
