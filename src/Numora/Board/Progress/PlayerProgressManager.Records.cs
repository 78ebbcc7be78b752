/*
 * Keeps the player's statistics: games played today, results of recent levels, seconds a move and
 * levels cleared a day. Writes go through File.Change on the loaded progress, and averages are
 * worked out from the stored lists at each call. The histories stay short because the entry at
 * index 0 is dropped before a new one is added to a full list.
 */
using System.Globalization;
using Tolvane.Common;

namespace Numora.Board;

internal sealed partial class PlayerProgressManager
{
    /// <summary>Key of a day in the list of cleared levels, such as 05Mar2025.</summary>
    public const string DayFormat = "ddMMMyyyy";

    private const int MostMoveTimes = 10;
    private const int MostDays = 7;
    private const int DaysInAverage = 3;

    public int GetTotaRelaxGamesPlayedToday() => Data.TotalRelaxGamesPlayedToday;

    public int GetTotalExpertGamesPlayedToday() => Data.TotalExpertGamesPlayedToday;

    public void SetTotalRelaxGamesPlayedToday(int count) => File.Change(data => data.TotalRelaxGamesPlayedToday = count);

    public void SetTotalExpertGamesPlayedToday(int count) => File.Change(data => data.TotalExpertGamesPlayedToday = count);

    public void IncrementRelaxGamesPlayedToday() => File.Change(data => data.TotalRelaxGamesPlayedToday++);

    public void IncrementExpertGamesPlayedToday() => File.Change(data => data.TotalExpertGamesPlayedToday++);

    /// <summary>
    /// Null when the level was not stored or its record has since been pushed out by later ones.
    /// </summary>
    public SingleLevelData? GetPlayerLevelData(LevelMode levelMode, int levelIndex) =>
        Data.PlayerProgressLevelData.Of(levelMode).GetValueOrDefault(levelIndex);

    /// <summary>Keeps the latest 50 levels of each series.</summary>
    public void AddToPlayerLevelData(LevelMode levelMode, int levelIndex, SingleLevelData record) =>
        File.Change(data => data.PlayerProgressLevelData.Add(levelMode, levelIndex, record));

    /// <summary>The latest seconds a move for a kind of level, oldest first, or null.</summary>
    public List<float>? GetLevelCompleteTimePerMode(string key) => Data.AvgTimePerMoveByMode.GetValueOrDefault(key);

    /// <summary>
    /// The flag tells "nothing measured" from a real average: an unknown key or an empty list gives
    /// (false, 0), and Average, which throws on an empty list, is not reached.
    /// </summary>
    public (bool HasData, float Average) GetAvgLevelTimePerMove(string key) =>
        GetLevelCompleteTimePerMode(key) is { Count: > 0 } times ? (true, times.Average()) : (false, 0);

    public void SetAvgMoveTimePerModeAndDiff(string key, List<float> times) =>
        File.Change(data => data.AvgTimePerMoveByMode[key] = times);

    public void SetAvgMoveTimePerModeAndDiff(string key, float seconds)
    {
        // A key seen for the first time starts with an empty list, which the call at the end
        // stores under it.
        var times = GetLevelCompleteTimePerMode(key) ?? [];
        // Making room before adding keeps the list at ten: with ten times stored, the oldest goes
        // and the new one becomes the last.
        if (times.Count >= MostMoveTimes)
            times.RemoveAt(0);
        times.Add(seconds);
        SetAvgMoveTimePerModeAndDiff(key, times);
    }

    /// <summary>Levels a day over three earlier days. Keys are compared as text, so the day of the month decides which.</summary>
    public float GetAvgLevelsClearedPerDay()
    {
        // Must be formatted just like the stored keys, hence the invariant culture. Today is left
        // out since its count can still grow.
        var today = CommonUtil.GetCurrentTimeDateTime().ToString(DayFormat, CultureInfo.InvariantCulture);
        // Divides by the days found, so two days with 4 and 2 levels give 3. Without
        // DefaultIfEmpty, Average would throw when there is no earlier day; with it the answer is
        // 0.
        return Data.AvgLevelsClearedPerDay
            .Where(day => day.Key != today)
            .OrderByDescending(day => day.Key, StringComparer.Ordinal)
            .Take(DaysInAverage)
            .Select(day => (float)day.Value)
            .DefaultIfEmpty(0)
            .Average();
    }

    public void SetAvgLevelsClearedPerDay(string day, int increaseCount) => File.Change(data =>
    {
        var days = data.AvgLevelsClearedPerDay;
        var known = days.FindIndex(entry => entry.Key == day);
        if (known >= 0)
        {
            // A KeyValuePair cannot be changed, so the entry is replaced whole. It keeps its place
            // in the list, and no other day is pushed out.
            days[known] = new(day, days[known].Value + increaseCount);
            return;
        }

        // Reached for a new day alone: with seven days stored, the one added first goes, and seven
        // remain.
        if (days.Count >= MostDays)
            days.RemoveAt(0);
        days.Add(new(day, increaseCount));
    });
}
