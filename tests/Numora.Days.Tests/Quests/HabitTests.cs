/*
 * Simulates players with four fixed habits and counts the days on which they finish all their
 * quests. Each day sets the clock forward, has the quests drawn anew, solves the habit's number of
 * levels and then does whatever other kinds of play the quests ask for. Progress goes in as
 * reports, without a board being played. The habits run one after another in the same game, so
 * clock and level index run on from one to the next.
 */
using Numora.Board;
using Numora.Constants;
using Numora.Play.Series;
using Numora.Quests;
using Tolvane.Assets;
using Tolvane.Quests;

namespace Numora.Tests.Quests;

/// <summary>Plays the shipped levels for three weeks, the same number every day.</summary>
public sealed class HabitTests : RunningGame
{
    private const int Days = 21;
    /// <summary>
    /// Out of 21, taken as a mean: four habits need 72 finished days of 84 together.
    /// </summary>
    private const int EnoughDays = 18;

    private static readonly int[] Habits = [3, 5, 8, 12];

    /// <summary>Levels come one after another, over all days.</summary>
    private int _levels;

    private static IReadOnlyList<SingleQuestDetailedInfo> Today => QivDailyQuestsMechanic.Current!.GetQuestsDetailedInfo().Quests;

    private static IEnumerable<SingleQuestDetailedInfo> Open => Today.Where(quest => quest.QuestStatus == SingleQuestStatus.InProgress);

    /// <summary>Which quests come is chance, so all habits are judged together.</summary>
    [Fact]
    public async Task Who_plays_the_same_every_day_finishes_the_quests()
    {
        var catalogue = (await Get<AssetProvider>().LoadAssetAsync<LevelCatalogue>(GameConstants.RELAX_CATALOGUE))!;
        var today = new DateTimeOffset(Game.Time.Now.Date, Game.Time.Now.Offset).AddHours(9);
        var finished = 0;
        foreach (var habit in Habits)
            for (var day = 0; day < Days; day++)
            {
                // Moved on before the first use, so play begins tomorrow at nine.
                Game.Time.Now = today = today.AddDays(1);
                // The clock is set directly, so the change of day is checked by hand.
                QivDailyQuestsMechanic.Current!.CheckAndResetDailyQuests();
                Assert.All(Today, quest => Assert.Equal(0, quest.CurrentProgress));
                // The index has already gone up when Solve reads it, so the third, sixth and ninth
                // level have the mistake. Over all habits that makes 28 × 21 = 588 levels.
                for (var level = 0; level < habit; level++)
                    Solve(catalogue.Load(_levels++));
                PlayOtherKinds();
                // A day counts if no quest is left in progress.
                finished += Open.Any() ? 0 : 1;
            }

        Assert.InRange(finished, Habits.Length * EnoughDays, Habits.Length * Days);
    }

    /// <summary>Every third level has a mistake.</summary>
    private void Solve(PuzzleLevelData level) =>
        new QuestProgress(LevelMode.Relax, level.GridData.Count(cell => cell.Value == "="), isFlawless: _levels % 3 != 0).Report();

    /// <summary>Once for each that a quest asks for.</summary>
    private static void PlayOtherKinds()
    {
        // Copied to a list first, because Open is evaluated lazily and the reports in the loop
        // change what it would give.
        foreach (var quest in Open.ToList())
            for (var left = quest.TargetProgress - quest.CurrentProgress; left > 0; left--)
                if (quest.QuestType == QivQuestType.NumberOfExpertLevels)
                    new QuestProgress(LevelMode.Expert, equations: 10, isFlawless: true).Report();
                else if (quest.QuestType == QivQuestType.NumberOfDailyChallenges)
                    QuestReport.Send(quest.QuestType, GamePeriodMetricType.DailyChallengesCompleted);
                else if (quest.QuestType == QivQuestType.NumberOfDuels)
                    QuestReport.Send(quest.QuestType, GamePeriodMetricType.DuelsPlayed);
    }
}
