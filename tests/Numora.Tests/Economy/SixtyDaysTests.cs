/*
 * Simulates the economy day by day with plain arithmetic over the real assets, without playing a
 * level. Each day first adds the income from equations, the daily challenge, the login, quests and
 * finished chapters, and then spends on help. The state is the dictionary of owned items, which
 * starts from the default inventory and which Earn and TryHelp change. Two limits are checked:
 * coins never fall below zero when help is called for, and no more than 6000 are left at the end.
 */
using Newtonsoft.Json.Linq;
using Numora.Board;
using Numora.Chapters;
using Numora.Constants;
using Numora.Economy;
using Numora.Quests;
using Numora.Tests.Screens;
using Tolvane.Assets;
using Tolvane.Inventory;
using Tolvane.Items;

namespace Numora.Tests.Economy;

/// <summary>Two months of somebody who plays twenty minutes a day, buys nothing and watches no videos, over the real files.</summary>
public sealed class SixtyDaysTests : RunningGame
{
    private const int Days = 60;
    private const int LevelsADay = 10;
    private const int DailyChallenge = 30;

    /// <summary>Calls for help on a day; every third one is for a cell of the player's choice.</summary>
    private const double HelpADay = 2.7;

    private readonly Dictionary<string, int> _owned = [];

    private int Coins => _owned[NumoraInventory.Coins.Value];

    [Fact]
    public void Help_is_always_within_reach_and_coins_do_not_pile_up()
    {
        var settings = Load<EconomySettings>(DefaultInventoryAsset.Key);
        var quests = Load<QuestRewards>(DefaultInventoryAsset.Key);
        var levels = Load<LevelCatalogue>(GameConstants.RELAX_CATALOGUE);
        var chapters = Load<ChaptersProgressDataAsset>(ChaptersProgressDataAsset.Key);
        foreach (var (item, amount) in Load<DefaultInventoryAsset>(DefaultInventoryAsset.Key).DefaultInventories)
            _owned[item] = amount;

        var (help, helps, chapter, towardsChapter) = (0.0, 0, 0, 0);
        for (var day = 0; day < Days; day++)
        {
            // Each day takes the next ten levels, 0 to 9 on the first and 590 to 599 on the last.
            // An equation counts as one coin, and also as progress towards quests and chapters.
            var solved = Enumerable.Range(day * LevelsADay, LevelsADay).Sum(level => CountEquations(levels.Load(level)));
            Earn(solved + DailyChallenge + FreeLoginCoins());
            foreach (var item in quests.DailyQuests.SelectMany(IEnumerable<GenericGrantItem> (quest) => quest).Concat(RungsReached(quests, solved)))
                Earn(item);
            // One day can finish several chapters. The surplus is carried over, and the chapter
            // number rises after the body, so the body still subtracts the total of the chapter
            // just finished.
            for (towardsChapter += solved; towardsChapter >= chapters.GetTotalProgress(chapter); chapter++)
            {
                towardsChapter -= chapters.GetTotalProgress(chapter);
                settings.ChapterRewards.ForEach(Earn);
            }

            // The fraction is carried to the next day: 2.7 gives two calls and leaves 0.7, which
            // makes 3.4 and three calls on the second day.
            for (help += HelpADay; help >= 1; help--)
                Assert.True(TryHelp(++helps % 3 == 0, settings), $"Day {day + 1}: no help for {Coins} coins.");
        }

        Assert.True(Coins <= 6000, $"{Coins} coins are left over.");
    }

    /// <summary>
    /// A cell with an equals sign stands for one equation.
    /// </summary>
    private static int CountEquations(PuzzleLevelData level) => level.GridData.Count(cell => cell.Value == "=");

    /// <summary>Those that ask for nothing in return.</summary>
    private static IEnumerable<GenericGrantItem> RungsReached(QuestRewards quests, int solved) =>
        quests.EquationLadder.Where(rung => rung.Equations <= solved && rung.Reward.Item == NumoraInventory.Coins.Value).Select(rung => rung.Reward);

    /// <summary>The steps of a day's reward before the first that wants a video.</summary>
    private int FreeLoginCoins() => Load<JObject>("settings/remote-configuration.json")["ladder_runtimes"]!["rewards"]!
        .TakeWhile(step => !(bool)step["w2e_enabled"]!).Sum(step => (int)step["coins_amount"]!);

    /// <summary>
    /// Uses up a help in stock before paying for one. The price is taken off first and the balance
    /// judged afterwards, so exactly enough coins still count as success.
    /// </summary>
    private bool TryHelp(bool isChoice, EconomySettings settings)
    {
        var item = isChoice ? NumoraInventory.PickHintPowerUp : NumoraInventory.HintPowerUp;
        if (_owned[item.Value] > 0)
            _owned[item.Value]--;
        else
            Earn(-(isChoice ? settings.PickHintPrice : settings.HintPrice));
        return Coins >= 0;
    }

    private void Earn(int coins) => _owned[NumoraInventory.Coins.Value] += coins;

    /// <summary>
    /// Adds to what is there, and starts from zero for an item that the default inventory does not
    /// have.
    /// </summary>
    private void Earn(GenericGrantItem item) => _owned[item.Item] = _owned.GetValueOrDefault(item.Item) + item.Quantity;

    private T Load<T>(string key)
        where T : class => Game.Finish(Get<AssetProvider>().LoadAssetAsync<T>(key))!;
}
