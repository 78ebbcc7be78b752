/*
 * Turns progress, duel seasons and calendar months into the texts of the profile's boxes. Each
 * public method answers three texts in the order of the captions in ProfileLayout, and
 * ProfileScreen puts them in by position, so a change of order here needs one there too.
 */
using System.Globalization;
using Numora.Board;
using Numora.Daily;
using Numora.Duels;
using Tolvane.Localisation;

namespace Numora.Profile;

/// <summary>What the profile tells of the player: three texts for each of its boxes.</summary>
internal static class ProfileFacts
{
    public static string[] Relax(PlayerProgressManager player, LevelProgressData? board) =>
        Series(player, LevelDifficulty.Easy, LevelDifficulty.Medium, board);

    public static string[] Expert(PlayerProgressManager player, LevelProgressData? board) =>
        Series(player, LevelDifficulty.Hard, LevelDifficulty.Epic, board);

    public static string[] Duels(IEnumerable<BattleModeSeasonData> seasons, int highestWinStreak)
    {
        // The seasons are gone through several times below, so they are gathered once.
        var all = seasons.ToList();
        // Without seasons, DefaultIfEmpty gives Max one default value to work on.
        var league = all.Select(season => season.HighestBattleModeLeagueReached).DefaultIfEmpty().Max();
        var games = all.Sum(season => season.TotalGamesPlayed);
        // No games count as 0, which avoids a division by zero. Otherwise 100f keeps the fraction:
        // 3 wins in 8 games make 37.5, while 4 in 8 are written as 50.
        var rate = games == 0 ? 0 : all.Sum(season => season.Wins) * 100f / games;
        return [$" {LocalizationManager.Localize(LeagueRules.NameOf(league))}", Write(highestWinStreak), $" {LocalizationManager.LocalizePercentage(rate.ToString("0.#", CultureInfo.InvariantCulture))}"];
    }

    public static string[] Daily(IEnumerable<CalendarData> months)
    {
        var all = months.ToList();
        return
        [
            Write(all.Count(month => month.HasTrophy)),
            Write(all.Sum(month => month.TotalChallengesCompleted)),
            Write(all.Sum(month => month.TotalNoMistakeCompletions)),
        ];
    }

    private static string[] Series(PlayerProgressManager player, LevelDifficulty first, LevelDifficulty second, LevelProgressData? board) =>
    [
        Write(player.GetCurrentLevelIndex(first)),
        Write(player.GetCurrentLevelIndex(second)),
        Write(board?.TotalEquationsSolved ?? 0),
    ];

    private static string Write(int number) => string.Create(CultureInfo.InvariantCulture, $" {number}");
}
