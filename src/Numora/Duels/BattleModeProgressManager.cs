using Tolvane.Common;

namespace Numora.Duels;

/// <summary>
/// League, points and seasons of the player. A season is a calendar month of the device: everybody begins it in the lowest
/// league.
/// </summary>
internal sealed partial class BattleModeProgressManager : IDisposable
{
    private readonly BattleModeFileHandler _file = new();

    /// <summary>To be changed with <see cref="Change"/>, or the change is not saved.</summary>
    public BattleModeDataObject Data => _file.DataModifier;

    /// <summary>Null until somebody asks for duels in this month.</summary>
    public BattleModeSeasonData? CurrentSeason => GetSeasonalData(Today.Year, Today.Month);

    public BattleModeGameOverResult Standing => new(Data.CurrentBattleModeLeague, Data.CurrentPoints);

    private static DateTime Today => CommonUtil.GetCurrentTimeDateTime();

    public async Task Initialize()
    {
        await _file.AsyncLoadDataAndRegisterHandler();
        ForgetFutureSeasons();
    }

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

    /// <summary>The season of this month, which begins here where it has not begun yet.</summary>
    public BattleModeSeasonData OpenSeason()
    {
        if (CurrentSeason is { } season)
            return season;

        season = new BattleModeSeasonData();
        AddToSeasonalData(Today.Year, Today.Month, season);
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
    public int GetLastLeagueMatchesPlayed()
    {
        var former = Today.AddMonths(-1);
        return GetSeasonalData(former.Year, former.Month)?.TotalGamesPlayed ?? 0;
    }

    public string GetCurrentStatsForTracking() =>
        $"{(int)Data.CurrentBattleModeLeague}_{CurrentSeason?.Wins ?? 0}_{CurrentSeason?.Losses ?? 0}";

    /// <summary>The clock was ahead, and a new season took the player's league and points. He has them back.</summary>
    private void ForgetFutureSeasons()
    {
        var future = Data.SeasonData
            .SelectMany(year => year.Value.Keys.Select(month => (Year: year.Key, Month: month)))
            .Where(season => season.CompareTo((Today.Year, Today.Month)) > 0)
            .ToList();
        if (future.Count == 0)
            return;

        Change(data => future.ForEach(season => data.SeasonData[season.Year].Remove(season.Month)));
        SetStanding(new(CurrentSeason?.HighestBattleModeLeagueReached ?? default, CurrentSeason?.Points ?? 0));
    }
}
