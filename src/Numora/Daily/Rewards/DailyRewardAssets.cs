/*
 * Defines the built-in daily rewards in code: seven days of 15 coins, numbered 0 to 6, and four
 * rungs, numbered 1 to 4. List wraps each entry with the name of a QivConditional method, which
 * puts the remote amounts in place of these. Make turns one tuple into the reward itself.
 */
using Numora.Economy;
using Tolvane.Core.Conditionals;
using Tolvane.DailyRewards;

namespace Numora.Daily;

/// <summary>A free reward for each day of the week, and four rungs after it.</summary>
internal static class DailyRewardAssets
{
    private const int Days = 7;
    private const int Free = 15;

    /// <summary>
    /// The order counts: index + 1 becomes DayNum, by which QivConditional finds the remote entry.
    /// The rung (50, true) at index 1 thus takes entry 2.
    /// </summary>
    private static readonly (int Coins, bool IsForVideo)[] Rungs = [(15, false), (50, true), (50, false), (50, false)];

    public static DailyLoginRewardAssets Asset => new()
    {
        DayListForRewards = List(
            nameof(QivConditional.LadderDailyRewardRuntimeCondition), Enumerable.Range(0, Days).Select(day => (day, Free, false))),
        WatchToEarnRewards = List(
            nameof(QivConditional.LadderW2eRewardRuntimeCondition), Rungs.Select((rung, index) => (index + 1, rung.Coins, rung.IsForVideo))),
    };

    private static ConditionalList<DayListForRewards> List(string method, IEnumerable<(int Day, int Coins, bool IsForVideo)> entries) => new()
    {
        Items = [.. entries.Select(entry => new ConditionalEntry<DayListForRewards>
        {
            HasCondition = true,
            Condition = new QivConditional(),
            SelectedMethodName = method,
            // The method writes into its candidate, so that each entry needs one of its own.
            ConditionalList = [Make(entry)],
            Value = Make(entry),
        })],
    };

    private static DayListForRewards Make((int Day, int Coins, bool IsForVideo) entry) => new()
    {
        DayNum = entry.Day,
        W2eEnabled = entry.IsForVideo,
        Rewards = [new DailyInventory(NumoraInventory.Coins.Value, entry.Coins)],
    };
}
