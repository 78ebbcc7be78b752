/*
 * Draws a bot's whole duel in advance: its average pace, the time of each tile and the times of
 * lost lives. Make uses one Random for all of it, in a fixed order: first the pace, then one draw
 * per tile, then the lives. Another draw in between, or another order, would change the schedules
 * of existing levels.
 */
using System.Globalization;
using Numora.Board;

namespace Numora.Duels.Opponents;

/// <summary>
/// When an opponent places its tiles and loses its lives, in seconds from the start. Everything is settled before the
/// duel begins: it follows from the player's pace, and from who is to win.
/// </summary>
internal sealed record BotSchedule(float BotAvgMoveTime, IReadOnlyList<float> MoveTimes, IReadOnlyList<float> LifeTimes)
{
    /// <summary>Above 1, an opponent becomes a little faster towards the end.</summary>
    private const float Course = 1.15f;

    private const float FirstLoss = 0.5f;
    private const float LastLoss = 0.9f;

    /// <summary>The same level gives the same draws.</summary>
    public static BotSchedule Make(PuzzleLevelData level, float playerAvgMoveTime, bool willPlayerWin, BattleModeLeague league)
    {
        var random = new Random(level.LevelIndex);
        // A level without a rack gives no moves and an empty list.
        var moves = level.rackElements?.Count ?? 0;
        var (low, high) = GetMinMaxTimeMultipliers(willPlayerWin, league);
        // A multiplier below 1 makes the bot faster than the player. A player at 4 s a move who is
        // to win meets a bot at 4.6 to 5 s, or 4.8 to 5.6 s in Bronze1, before the limits of the
        // difficulty apply.
        var wanted = (float)((low + (high - low) * random.NextDouble()) * playerAvgMoveTime);
        var average = level.LevelDifficulty == LevelDifficulty.Easy
            ? Math.Clamp(wanted, BattleModeConstants.EasyMinTime, BattleModeConstants.EasyMaxTime)
            : Math.Clamp(wanted, BattleModeConstants.MedMinTime, BattleModeConstants.MedMaxTime);
        return new BotSchedule(
            average, GenerateMoveTimes(average, moves, random), GenerateLifeLostTimes(average * moves, willPlayerWin, random));
    }

    /// <summary>
    /// The invariant culture keeps the dot as decimal sign, so that the comma only separates times:
    /// 4.56,8.90.
    /// </summary>
    public static string Write(IEnumerable<float> times) =>
        string.Join(",", times.Select(time => Math.Round(time, 2).ToString("0.00", CultureInfo.InvariantCulture)));

    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture, $"botAvgMoveTime: {BotAvgMoveTime}\nmoveTimes: {Write(MoveTimes)}\nlifeTimes: {Write(LifeTimes)}\n");

    private static (double Low, double High) GetMinMaxTimeMultipliers(bool willPlayerWin, BattleModeLeague league) => (willPlayerWin, league) switch
    {
        (false, _) => (0.8, 0.95),
        (_, BattleModeLeague.Bronze1) => (1.2, 1.4),
        _ => (1.15, 1.25),
    };

    private static List<float> GenerateMoveTimes(float average, int count, Random random)
    {
        var times = new List<float>(count);
        for (var i = 1; i <= count; i++)
        {
            // Ten moves at 4 s end near 40 s. Before the shift of up to half a second either way,
            // the first falls at about 4.56 s and the ninth at 37.17, so the gaps shrink from 4.56
            // to 2.83.
            var time = count * average * (1 - Math.Pow(1 - (float)i / count, Course)) + (random.NextDouble() - 0.5);
            times.Add(time < 0 ? 1 : (float)time);
        }

        // The random shift can swap neighbours, and a negative time becomes 1, so the order has to
        // be restored.
        times.Sort();
        return times;
    }

    private static List<float> GenerateLifeLostTimes(float total, bool willPlayerWin, Random random)
    {
        // The arms are tried from the top. A winning player's bot loses three lives in 10% of
        // duels, none in 30%, one in 35% and two in 25%. A losing player's bot loses none in 50%,
        // one in 30% and two in 20%, but never three.
        var lives = (willPlayerWin, random.NextDouble()) switch
        {
            (true, < 0.1) => 3,
            (true, < 0.4) or (false, < 0.5) => 0,
            (true, < 0.75) or (false, < 0.8) => 1,
            _ => 2,
        };
        // Losses fall between half and nine tenths of the planned duel: from 20 to 36 s when it
        // lasts 40.
        var times = Enumerable.Range(0, lives)
            .Select(_ => (float)(random.NextDouble() * (LastLoss * total - FirstLoss * total) + FirstLoss * total))
            .ToList();
        times.Sort();
        return times;
    }
}
