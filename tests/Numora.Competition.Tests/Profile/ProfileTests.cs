/*
 * Checks the rules for player names and the figures on the profile, with plain data and no running
 * game.
 */
using Numora.Daily;
using Numora.Duels;
using Numora.Profile;

namespace Numora.Tests.Profile;

public sealed class ProfileTests
{
    [Theory]
    [InlineData("ab", true, "ab")]
    [InlineData("a", false, null)]
    [InlineData("abcdefghijklmno", false, null)]
    [InlineData("Ann-Marie!", true, "AnnMarie")]
    [InlineData("Zoé Müller", true, "Zoe Muller")]
    [InlineData("!!!", true, null)]
    [InlineData("   ", true, null)]
    public void A_name_keeps_what_all_can_read(string typed, bool hasRightLength, string? name) =>
        Assert.Equal((hasRightLength, name), (PlayerNames.HasRightLength(typed), PlayerNames.Clean(typed)));

    [Fact]
    public void Duels_and_days_are_summed_up()
    {
        BattleModeSeasonData[] seasons =
        [
            new() { Wins = 1, TotalGamesPlayed = 2, HighestBattleModeLeagueReached = BattleModeLeague.Gold3 },
            new() { Wins = 1, TotalGamesPlayed = 1, HighestBattleModeLeagueReached = BattleModeLeague.Silver1 },
        ];
        CalendarData[] months =
        [
            new() { TotalChallengesCompleted = 28, TotalNoMistakeCompletions = 5 },
            new() { TotalChallengesCompleted = 27, TotalNoMistakeCompletions = 2 },
        ];

        // The best league of all seasons is shown, and the rate comes from the sums: 2 wins in 3
        // games make 66.7%. The 4 is handed in and not worked out from the seasons.
        Assert.Equal([" Gold III", " 4", " 66.7%"], ProfileFacts.Duels(seasons, 4));
        // No games at all must give 0% and not a division by zero.
        Assert.Equal([" Bronze I", " 0", " 0%"], ProfileFacts.Duels([], 0));
        Assert.Equal([" 1", " 55", " 7"], ProfileFacts.Daily(months));
    }
}
