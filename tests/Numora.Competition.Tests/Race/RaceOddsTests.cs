/*
 * Runs many races of a player with a steady pace against the game's own bots, and counts how often
 * he comes first or goes without a chest. Run sets the clock back, starts a fresh race and moves
 * the time on level by level. After each level it reports the scores of all the runners by signal,
 * as no standings are open to do so.
 */
using Numora.Board;
using Numora.Race;
using Playtest;
using Tests.Shared;
using Tolvane.Core;
using Tolvane.Races;

namespace Numora.Tests.Race;

/// <summary>How players of different paces fare in a race of 8 levels, with the real runners.</summary>
public sealed class RaceOddsTests() : PlayedGame("race-odds")
{
    private const int Target = 8;

    /// <summary>
    /// A Thursday within an open window. Each race starts from this same moment.
    /// </summary>
    private static readonly DateTimeOffset Noon = new(2026, 3, 5, 12, 0, 0, TimeSpan.Zero);

    private readonly Random _random = new(7);

    private static DesertRaceController Race => DependencyProvider.Get<DesertRaceController>();

    /// <param name="minutes">For a level.</param>
    /// <param name="first">Per cent of the races, as the following.</param>
    [Theory]
    [InlineData(2, 100, 0)]
    [InlineData(3, 25, 0)]
    [InlineData(5, 0, 17)]
    [InlineData(7, 0, 82)]
    public void Who_plays_in_one_go_wins_a_chest_and_who_dawdles_does_not(double minutes, int first, int lost)
    {
        Do("levels 60", "date 2026-03-05 12:00", "size 295 639", "wait 3");
        var races = LongCheck.Count(sample: 60, whole: 200);
        var places = Enumerable.Range(0, races).Select(_ => Run(minutes)).CountBy(place => place).ToDictionary();
        // Whole per cent, with 15 points either way for chance. A place that never came up counts
        // as 0.
        Assert.InRange(100 * places.GetValueOrDefault(1) / races, first - 15, first + 15);
        Assert.InRange(100 * places.GetValueOrDefault(0) / races, lost - 15, lost + 15);
    }

    /// <summary>Levels differ by a fifth, and the runners are looked at after each.</summary>
    /// <returns>The place, or 0 without a chest.</returns>
    private int Run(double minutes)
    {
        Session.Game.Time.Now = Noon;
        // Clears the race before, so that a new one can be started.
        Race.UpdateRaceState(RaceStateEnum.NotStarted);
        Assert.True(Race.TryStartRace(Target));
        var runners = Race.DesertRaceLeaderboardManager!;
        // Stops early once the race is over, even if the player still has levels to go.
        for (var level = 0; level < Target && Race.RaceCurrentState == RaceStateEnum.InProgress; level++)
        {
            // The factor lies between 0.8 and 1.2, so 5 minutes become 4 to 6. The clock moves
            // first, so that the bots are seen where they are when the level ends.
            Session.Game.Time.Now += TimeSpan.FromMinutes(minutes * (0.8 + 0.4 * _random.NextDouble()));
            DependencyProvider.Get<SignalBus>().Fire(new LevelCompleteSignal(LevelMode.Relax, LevelDifficulty.Easy, LevelType.NormalGame, 60, [], 8));
            Show(0, runners.GetPlayerScore());
            // Bots are reported in the order of their arrival, so two that finish during the same
            // level get their places in the right order.
            foreach (var bot in Enumerable.Range(1, 4).OrderBy(Race.GetBotArrivalTime))
                Show(bot, (int)Race.GetBotScore(bot));
        }

        return runners.HasWon ? runners.GetPlayerRank() : 0;
    }

    private static void Show(int runner, int score) =>
        DependencyProvider.Get<SignalBus>().Fire(new DesertRaceScoreUpdatedSignal(runner, score, ShouldScoreUiUpdate: false));
}
