/*
 * Simulates months of duels in numbers alone, without a screen, and checks the share of wins. For
 * each duel PlayMonth takes the league, an opponent, the remembered pace and the predicted result,
 * and has a bot schedule made from them. Play runs the player against that schedule and stores his
 * pace, and the result goes to the progress manager. So each duel shapes the next one, and their
 * order matters.
 */
using Numora.Board;
using Numora.Duels;
using Numora.Duels.Opponents;
using Tests.Shared;

namespace Numora.Tests.Duels;

/// <summary>How often players of different paces win, with the real opponents, seasons and memories of the player's pace.</summary>
public sealed class OddsTests : RunningGame
{
    private const int Tiles = 12;
    private const int DuelsInMonth = 200;

    private readonly Random _random = new(7);

    private static BattleModeProgressManager Progress => Get<BattleModeFeature>().Progress;

    /// <param name="expected">Per cent over a month of 200 duels.</param>
    [Theory]
    [InlineData(4, 64)]
    [InlineData(6, 63)]
    [InlineData(8, 52)]
    [InlineData(10, 30)]
    public void Players_of_every_pace_win_their_share(float seconds, int expected)
    {
        var players = LongCheck.Count(20, 100);
        var wins = Enumerable.Range(0, players).Sum(_ => PlayMonth(seconds).Count(duel => duel.HasWon));
        // Eight points either way allow for chance: an expected 52 accepts 44 to 60.
        Assert.InRange(100f * wins / players / DuelsInMonth, expected - 8, expected + 8);
    }

    [Fact]
    public void Newcomers_win_most_duels_and_masters_a_little_more_than_half()
    {
        // Grouped by the league in which each duel began. A league that nobody reached gives an
        // empty group, on which the average in Share throws, so the months must be enough to reach
        // the highest one.
        var duels = Enumerable.Range(0, LongCheck.Count(30, 150)).SelectMany(_ => PlayMonth(4)).ToLookup(duel => duel.League, duel => duel.HasWon);
        Assert.InRange(Share(duels[BattleModeLeague.Bronze1]), 0.73, 0.84);
        Assert.InRange(Share(duels[BattleModeLeague.EternalMaster]), 0.55, 0.67);
    }

    private static double Share(IEnumerable<bool> results) => results.Average(won => won ? 1.0 : 0);

    /// <summary>
    /// Runs lazily on shared progress, so a month must be read to its end before the next one
    /// begins.
    /// </summary>
    private IEnumerable<(BattleModeLeague League, bool HasWon)> PlayMonth(float pace)
    {
        Progress.Change(data => data.SeasonData.Clear());
        Progress.OpenSeason();
        var player = Get<PlayerProgressManager>();
        // Empties the memory of the player's pace, so each month starts with a player the game
        // does not know.
        player.SetAvgMoveTimePerModeAndDiff($"Battlemode_{LevelDifficulty.Medium}", []);
        for (var duel = 0; duel < DuelsInMonth; duel++)
        {
            // Read before the duel, because its result may move the player to another league.
            var league = Progress.Data.CurrentBattleModeLeague;
            var opponent = new BattleModeOpponentData(default, OpponentChoice.GetNewOpponentLeague(league, _random.NextDouble()));
            var average = PlayerPace.Find(player, LevelDifficulty.Medium).Average;
            var schedule = BotSchedule.Make(MakeLevel(), average, Progress.GetNextMatchPredictedResult(_random), opponent.OpponentLeague);
            var hasWon = Play(pace, schedule, player);
            if (hasWon)
                Progress.DoOnPlayerWon(opponent);
            else
                Progress.DoOnPlayerLoss();
            yield return (league, hasWon);
        }
    }

    private PuzzleLevelData MakeLevel() => new()
    {
        LevelIndex = _random.Next(150),
        LevelDifficulty = LevelDifficulty.Medium,
        rackElements = [.. Enumerable.Range(0, Tiles)],
    };

    /// <summary>Levels differ by a fifth, and three tiles in a hundred are wrong.</summary>
    private bool Play(float pace, BotSchedule opponent, PlayerProgressManager player)
    {
        // The factor lies between 0.8 and 1.2, so a pace of 10 seconds becomes 8 to 12 seconds a
        // tile for the whole duel.
        var ofLevel = pace * (0.8f + 0.4f * _random.NextSingle());
        var end = opponent.MoveTimes[^1];
        // The opponent is out only if its schedule uses up all its lives. Otherwise infinity lets
        // its last move set the end.
        var opponentLost = opponent.LifeTimes.Count == BattleModeConstants.Lives ? opponent.LifeTimes[^1] : float.PositiveInfinity;
        var (time, placed, lives) = (0f, 0, BattleModeConstants.Lives);
        // A tile counts only if it lies before the opponent's end. At 5 seconds a tile the twelfth
        // comes at 60, which wins against an end of 61 but not against 60.
        while (placed < Tiles && lives > 0 && time + ofLevel < Math.Min(end, opponentLost))
        {
            time += ofLevel;
            // A wrong tile costs its time and a life but fills no place, so 12 right ones are
            // still needed.
            if (_random.NextDouble() < 0.03)
                lives--;
            else
                placed++;
        }

        PlayerPace.Remember(player, LevelDifficulty.Medium, (int)time, placed);
        // Won with a full board, or with lives left when the opponent runs out of its own before
        // finishing.
        return placed == Tiles || (lives > 0 && opponentLost < end);
    }
}
