/*
 * Checks the rules of duels by calling them directly, with no game running: points and leagues
 * after a win, the choice of an opponent, the title of the result and the timetable of a computer
 * opponent. Chance is passed in as a number or follows from the level, so each case has one right
 * answer.
 */
using Numora.Board;
using Numora.Duels;
using Numora.Duels.Match;
using Numora.Duels.Opponents;
using Numora.Duels.Results;

namespace Numora.Tests.Duels;

public sealed class DuelRulesTests
{
    /// <summary>
    /// A win brings 30 points against a higher league, 25 against the same and 20 against a lower
    /// one. Silver1 with 90 gets 115, of which the step up takes 100 and leaves 15. From Diamond1
    /// the step takes 150: 140 + 30 - 150 = 20. EternalMaster has no step above it and ends at 150.
    /// </summary>
    [Theory]
    [InlineData("Bronze1", 10, "Silver3", "Bronze1", 40)]
    [InlineData("Silver1", 90, "Silver1", "Gold3", 15)]
    [InlineData("Gold2", 0, "Gold3", "Gold2", 20)]
    [InlineData("Diamond1", 140, "EternalMaster", "EternalMaster", 20)]
    [InlineData("EternalMaster", 140, "EternalMaster", "EternalMaster", 150)]
    public void A_win_leads_up(string league, int points, string opponent, string newLeague, int newPoints) => Assert.Equal(
        new BattleModeGameOverResult(League(newLeague), newPoints),
        LeagueRules.Add(new BattleModeGameOverResult(League(league), points), LeagueRules.GetPointsOnWin(League(league), League(opponent))));

    /// <summary>
    /// For Gold2 a draw of 0.05 gives the league below, 0.2 the one above and 0.5 its own. At the
    /// ends this shifts: Bronze1 meets the league above at 0.05, and EternalMaster stays with its
    /// own at 0.2.
    /// </summary>
    [Theory]
    [InlineData("Bronze1", 0.05, "Silver3")]
    [InlineData("Bronze1", 0.2, "Bronze1")]
    [InlineData("Gold2", 0.05, "Gold3")]
    [InlineData("Gold2", 0.2, "Gold1")]
    [InlineData("Gold2", 0.5, "Gold2")]
    [InlineData("EternalMaster", 0.2, "EternalMaster")]
    public void Opponents_are_near_the_player(string player, double draw, string expected) =>
        Assert.Equal(League(expected), OpponentChoice.GetNewOpponentLeague(League(player), draw));

    /// <summary>
    /// Of the lost duels, 9 still counts as close and 8 no longer does; a win is never given either
    /// of those titles.
    /// </summary>
    [Theory]
    [InlineData(true, 4, "You won!")]
    [InlineData(false, 9, "So close!")]
    [InlineData(false, 8, "Next time!")]
    public void Only_a_duel_that_was_close_is_called_so(bool isWon, int score, string title) => Assert.Equal(
        title, new GameOverOutroPopupData(isWon, "", default, default, new DuelScore(score, 1, 12, 3, 12), "", default).Title);

    /// <param name="least">Seconds a tile that the opponent takes, whatever the player's pace.</param>
    [Theory]
    [InlineData("Easy", 1, 5)]
    [InlineData("Medium", 1.3f, 9)]
    public void An_opponent_keeps_his_pace_and_loses_no_duel_that_he_is_to_win(string difficulty, float least, float most)
    {
        for (var index = 0; index < 300; index++)
        {
            var level = new PuzzleLevelData { LevelIndex = index, LevelDifficulty = Enum.Parse<LevelDifficulty>(difficulty), rackElements = [.. Enumerable.Range(0, 12)] };
            // A very slow player, at 60 seconds, meets the upper limit, and a very fast one, at
            // 0.1, the lower.
            Assert.Equal(most, BotSchedule.Make(level, 60, willPlayerWin: true, default).BotAvgMoveTime);
            Assert.Equal(least, BotSchedule.Make(level, 0.1f, willPlayerWin: false, default).BotAvgMoveTime);

            var schedule = BotSchedule.Make(level, 4, willPlayerWin: false, default);
            // When he is to win, the opponent takes 80 to 95 hundredths of the player's 4 seconds.
            // Over the 12 tiles his last move then falls between 38.4 and 45.6 seconds, give or
            // take half a second.
            Assert.InRange(schedule.BotAvgMoveTime, 3.2f, 3.8f);
            Assert.InRange(schedule.MoveTimes[^1], 12 * 3.2f - 0.5f, 12 * 3.8f + 0.5f);
            // An opponent who lost all his lives would lose the duel he is meant to win.
            Assert.True(schedule.LifeTimes.Count < BattleModeConstants.Lives);
            // The same level and pace must give the same timetable again; the two are compared as
            // text.
            Assert.Equal($"{schedule}", $"{BotSchedule.Make(level, 4, willPlayerWin: false, default)}");
        }
    }

    private static BattleModeLeague League(string name) => Enum.Parse<BattleModeLeague>(name);
}
