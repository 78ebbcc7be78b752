using Engine.Content;
using Numora.Economy;
using Tolvane.Core.Conditionals;
using Tolvane.Items;
using Tolvane.Jigsaw;

namespace Numora.Jigsaw.Pictures;

/// <summary>
/// All events by one rule: a new one every second Monday, for ten years. Saves hold their numbers, so that nothing here may
/// change what a number stands for.
/// </summary>
internal static class JigsawCalendar
{
    /// <summary>Number 0 is an event of one hour that nobody plays: in a new save file 0 stands for "none yet".</summary>
    public const int EventCount = 261;

    public const int Puzzles = 5;

    private const int Hour = 3600;
    private const int DaysApart = 14;

    private static readonly string[] Names = ["Woodland Friends", "Slow Sunday", "Salt and Shore", "Far and Away", "Small Wonders"];

    private static readonly DateTime BeforeFirst = new(2026, 1, 5);

    public static JigsawConfigAsset Make() => new(new JigsawConfig { Events = [.. Enumerable.Range(0, EventCount).Select(MakeEvent)] });

    public static void Register(IContentSystem content)
    {
        content.Register(JigsawConfigAsset.Key, Make());
        JigsawPictures.Register(content);
    }

    /// <summary>Which set of pictures an event shows.</summary>
    public static int SetOf(int eventIndex) => Math.Max(0, eventIndex - 1) % Names.Length;

    /// <summary>Both ends of an event belong to it, so there is an hour between two.</summary>
    private static JigsawEvent MakeEvent(int index)
    {
        var day = BeforeFirst.AddDays(DaysApart * index);
        var seconds = index == 0 ? Hour : (DaysApart * 24 - 1) * Hour;
        return new JigsawEvent(Names[SetOf(index)], Puzzles, new JigsawTime(day.Day, day.Month, day.Year, 0, seconds), MakeRewards());
    }

    private static ConditionalList<RewardForPuzzle> MakeRewards() => new()
    {
        Items =
        [
            Reward(20),
            Reward(25, new InventoryGrantItem(1, NumoraInventory.HintPowerUp)),
            Reward(30, new InventoryGrantItem(1, NumoraInventory.PickHintPowerUp)),
            Reward(40, new InventoryGrantItem(2, NumoraInventory.HintPowerUp)),
            Reward(50, new InventoryGrantItem(2, NumoraInventory.PickHintPowerUp)),
        ],
    };

    private static ConditionalEntry<RewardForPuzzle> Reward(int coins, params InventoryGrantItem[] more) => new()
    {
        Value = new RewardForPuzzle { RewardItems = [new(coins, NumoraInventory.Coins), .. more] },
    };
}
