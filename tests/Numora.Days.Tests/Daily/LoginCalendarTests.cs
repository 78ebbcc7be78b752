/*
 * Starts the managers for login rewards and for collected days by hand inside a running game, then
 * checks the popup that shows both. The constructor builds a history over two restarts, so that a
 * freshly loaded manager has to find it in the saved data. StartCollection must come before the
 * popup is opened in these tests, and Start gives each manager its dependencies, initializes it
 * and only then makes it available through the provider.
 */
using Engine.Scene;
using Numora.Chapters;
using Numora.Daily;
using Numora.Daily.Login;
using Numora.Economy;
using Numora.Grants.Boxes;
using Tolvane.Assets;
using Tolvane.Collections;
using Tolvane.Core;
using Tolvane.DailyRewards;
using Tolvane.Data;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Players;
using Tolvane.Screens;
using Tolvane.Screens.Host;
using Tolvane.Timing;

namespace Numora.Tests.Daily;

/// <summary>No screen leads to the calendar of rewards; a game that wants it starts its two managers.</summary>
public sealed class LoginCalendarTests : RunningGame
{
    /// <summary>It is the fourth day; the first and the third were taken.</summary>
    public LoginCalendarTests()
    {
        // Two days on is the third day of play. The entries 0 and 2 written below count from zero
        // and mean the first and the third day.
        Restart(() => Game.SkipTo(Game.Time.Now.AddDays(2)));
        var rewards = new DailyLoginRewardManagerV1();
        Start(rewards);
        rewards.UpdateDailyLoginDataPostGrantingReward(0, 1);
        rewards.UpdateDailyLoginDataPostGrantingReward(2, 2);
        // Saved before the restart, because the manager started after it knows only what is in the
        // files.
        Game.Finish(Get<CommonDataHandler>().SaveAllFileData());
        Restart(() => Game.SkipTo(Game.Time.Now.AddDays(1)));
        Start(new DailyLoginRewardManagerV1());
    }

    private static int Coins => Get<InventoryManager>().GetCountForItem(NumoraInventory.Coins);

    [Fact]
    public void The_days_show_how_they_went_and_today_is_taken_once()
    {
        StartCollection();
        var popup = Open();
        Assert.Empty(ScreenCheck.FindFaults(Game, popup.ContentToReParent!));
        Assert.True(Game.Shows("Today") && Game.Shows("Tomorrow") && Game.Shows("Day 7"));
        Assert.Equal([true, false, true, false, false, false, false], popup.Cards.Select(card => card.Tick.ActiveSelf));
        // Only the second day is crossed out as missed. Today, at index 3, has neither tick nor
        // cross until it is claimed.
        Assert.Equal([false, true, false, false, false, false, false], popup.Cards.Select(card => card.Cross.ActiveSelf));

        var coins = Coins;
        popup.OnClaimClicked();
        // The second click must give nothing: 15 coins and one collected day are expected in all.
        popup.OnClaimClicked();
        Assert.Equal((coins + 15, 1), (Coins, Get<InventoryManager>().GetCountForItem(NumoraInventory.DlrDays)));
        Assert.True(popup.Cards[3].Tick.ActiveSelf && popup.ClaimedText.ActiveSelf);
    }

    [Fact]
    public void A_box_also_opens_those_before_it()
    {
        var collection = StartCollection();
        // Ten and five make 15 days, enough for the boxes at 7 and 14 but not for those at 21 and
        // 28.
        Get<InventoryManager>().AddToInventory(NumoraInventory.DlrDays, 10, "test");
        Get<InventoryManager>().AddToInventory(NumoraInventory.DlrDays, 5, "test");
        var (popup, coins) = (Open(), Coins);
        // Box 3 needs 28 days and stays shut. Box 1 brings its own 14 coins and the 7 of box 0,
        // which together are the 21 expected below.
        popup.OnBoxClicked(3);
        popup.OnBoxClicked(1);
        Settle();
        Assert.Equal((coins + 21, true, false), (Coins, collection.IsCheckpointCollected(1), collection.AreAnyRewardsPending()));
        Assert.NotNull(ScreenManager.GetPopupIfOpen(typeof(MysteryBoxGrantPopup)));
    }

    private DlrPopup Open()
    {
        // The popup is made from its template rather than opened by the screen manager, so it has
        // to be put into the manager's container before it is shown.
        var popup = (DlrPopup)DlrLayout.Template.Create(null, active: false);
        Game.Host.Stage.FindAnywhere<ScreenManagerBehaviour>()!.ContainerizeScreen(popup);
        popup.Show(new DlrPopupData(() => true));
        Settle();
        return popup;
    }

    private DlrCollectionMechanic StartCollection()
    {
        // The number of days a box needs is also the number of coins it gives.
        var collection = new GenericCollectionAsset
        {
            MakeMechanic = () => new DlrCollectionMechanic(),
            Checkpoints = [.. new[] { 7, 14, 21, 28 }.Select(days => new CollectionFeatureCheckpointConfig(
                new Dictionary<string, int> { [NumoraInventory.DlrDays.Value] = days }, new InventoryGrantItem(days, NumoraInventory.Coins)))],
        };
        var all = new GenericCollectionManagerAsset
        {
            GenericCollections = new Dictionary<CollectionFeatureNameEnum, GenericCollectionAsset> { [NumoraCollectionFeatures.DailyRewardsCollected] = collection },
        };
        // The settings are wrapped in an asset provider of their own, which only the collection
        // manager receives; the running game keeps its own.
        var provider = new BootloaderConfigProvider { Assets = [all] };
        new Node("Settings", Scene).Add(provider);
        var manager = new GenericCollectionMechanicManager();
        Start(manager, new AssetProvider(provider));
        return (DlrCollectionMechanic)manager.GetMechanic(NumoraCollectionFeatures.DailyRewardsCollected)!;
    }

    private void Start<T>(T manager, AssetProvider? assets = null)
        where T : class, IManager
    {
        manager.SetDependencies(new Dictionary<Type, IManager>
        {
            [typeof(SignalBus)] = Get<SignalBus>(),
            [typeof(InventoryManager)] = Get<InventoryManager>(),
            [typeof(AssetProvider)] = assets ?? Get<AssetProvider>(),
            [typeof(TimeManager)] = Get<TimeManager>(),
            [typeof(CommonDataHandler)] = Get<CommonDataHandler>(),
            [typeof(UserDataHandler)] = Get<UserDataHandler>(),
        });
        // Initialization is finished before the instance is replaced, so nobody gets a
        // half-started manager from the provider.
        Game.Finish(manager.Initialize());
        DependencyProvider.ReplaceInstance(manager);
    }
}
