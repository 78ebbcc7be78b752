/*
 * Plays the store through labels, wheel, pointer and keys, and checks the list, the purchases, the
 * films and the offers that depend on the clock. Buy taps a product and leaves the rest to
 * Confirm, which waits until the popups have gone. Tests about time restart the game at a later
 * moment: BeginBeforeMidnight goes close to the end of the day, and ComeHomeAfter moves on by
 * hours, lets PassOthers clear the way to a pack, and then buys or closes it.
 */
using Engine.Hosting.Headless;
using Engine.Input;
using Engine.Widgets;
using Numora.Economy;
using Numora.Popups;
using Numora.Store;
using Playtest;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Economy;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Popups;
using Tolvane.Screens;

namespace Numora.Tests.Store;

/// <summary>The store as a player uses it.</summary>
public sealed class StoreTests : RunningGame
{
    private static int Coins => Count(NumoraInventory.Coins);

    /// <summary>
    /// Looked up again on each read, so the tests do not hold on to a view from before a restart.
    /// </summary>
    private ScrollView List => Game.Find("List").Get<ScrollView>()!;

    [Fact]
    public void The_list_follows_wheel_pointer_and_keys_and_keeps_its_place_after_a_purchase()
    {
        OpenTab();
        // The position is 1 at the top and falls as the list moves down. The range asked for after
        // the wheel leaves room for the drag to raise it and the keys to lower it.
        Assert.Equal(1, List.VerticalPosition);
        Game.Feed.Wheel(HeadlessGame.Centre(Game.Find("List")), new(0, -3));
        Settle();
        var byWheel = List.VerticalPosition;
        Assert.InRange(byWheel, 0.05f, 0.95f);

        Game.Drag(Game.Find("Daily deal"), Game.Find("StoreFeature"));
        Settle();
        Assert.True(List.VerticalPosition > byWheel);

        Game.Press(Key.PageDown);
        Game.Press(Key.PageDown);
        Settle();
        var byKeys = List.VerticalPosition;
        Assert.True(byKeys < byWheel);

        Buy(Products.Helpers[3]);
        Assert.Equal((12, byKeys), (Count(NumoraInventory.PickHintPowerUp), List.VerticalPosition));
    }

    [Fact]
    public void Coins_for_films_end_with_the_films_and_a_restart_brings_none_back()
    {
        var coins = Coins;
        // The first pass earns the coins and ends with a restart. The second taps just as often
        // and must find the same total, which shows that the spent films were remembered.
        for (var start = 0; start < 2; start++)
        {
            // Replaced on each pass, so that films are on offer after the restart as well and a
            // lack of them cannot be what stops the coins.
            DependencyProvider.ReplaceInstance<AdsManager>(new PretendedAds { HasVideos = true });
            OpenTab();
            for (var film = 0; film < 6; film++)
            {
                Game.Tap("Free/Face");
                Settle();
                Game.AdvanceUntil(() => !ScreenManager.IsAnyPopupOpen());
            }

            // Six taps but five payments: 5 times 50 makes 250 above the start, in both passes.
            Assert.Equal(coins + 5 * 50, Coins);
            // Written out before the restart, so that the next start has the coins and the used
            // films to load.
            Game.Finish(Get<CommonDataHandler>().SaveAllFileData());
            Restart(() => BootDependencyEvents.OnRestartGame!("test"));
        }
    }

    [Fact]
    public void A_game_without_ads_ends_the_offers_for_it()
    {
        OpenTab();
        Assert.True(Game.Shows("Go ad-free and grab"));
        // Buy is not used here, because it waits until no popup is open, while this test wants to
        // see the gift that stays open after the purchase.
        Game.Tap($"{Products.NoAds[1]}/Buy");
        Settle();
        Game.Tap("Get it");
        Settle();
        Assert.True(ScreenManager.IsAnyPopupOpen(), "The gift is not shown.");
        Assert.Equal((8, true), (Count(NumoraInventory.HintPowerUp), Get<NoAdsManager>().IsAdsFree));
        Assert.False(Game.Shows("No ads") || Game.Shows("Go ad-free and grab"));
    }

    [Fact]
    public void A_new_deal_comes_at_midnight_while_the_store_is_open()
    {
        BeginBeforeMidnight(seconds: 20);
        OpenTab();
        // Single also checks that exactly one deal is on show, and throws otherwise.
        var deal = Products.Deals.Single(deal => Game.Shows(deal.Name));
        Assert.True(Game.Shows("00h 00m"));
        // The clock has already run on while the game started and the tab opened, so 20 more
        // seconds are enough to pass midnight.
        Game.Advance(20);
        Assert.False(Game.Shows(deal.Name));
        Assert.True(Game.Shows("23h 59m"));
    }

    [Fact]
    public void The_offer_of_the_day_counts_down_to_midnight_and_begins_anew()
    {
        BeginBeforeMidnight(seconds: 30);
        ScreenManager.OpenPopup<NoAdsPopup>();
        // The text fits any rest from 20 to 29 seconds. After 31 more seconds midnight is 2 to 11
        // seconds past, and the new countdown still begins with 23:59.
        Game.AdvanceUntil(() => Game.Shows("00:00:2"));
        Game.Advance(31);
        Assert.True(Game.Shows("23:59:"));
    }

    [Fact]
    public void The_packs_are_offered_one_after_the_other_with_two_days_between()
    {
        // Hours count from the call before. An offer that was left stays away after 47 hours and
        // is back after 2 more, 49 in all; after a purchase the next pack keeps the same distance.
        // Once both packs are bought, 49 hours bring nothing.
        Assert.Null(ComeHomeAfter(hours: 0));
        Assert.Equal(typeof(SpecialIapPopup), ComeHomeAfter(hours: 24));
        Assert.Null(ComeHomeAfter(hours: 47));
        Assert.Equal(typeof(SpecialIapPopup), ComeHomeAfter(hours: 2, buys: true));
        Assert.Equal((2200, 5, 4), (Coins, Count(NumoraInventory.HintPowerUp), Count(NumoraInventory.PickHintPowerUp)));
        Assert.Null(ComeHomeAfter(hours: 47));
        Assert.Equal(typeof(PremiumIapPopup), ComeHomeAfter(hours: 2, buys: true));
        Assert.Equal(8200, Coins);
        Assert.Null(ComeHomeAfter(hours: 49));
        OpenTab();
        Assert.False(Game.Shows("Special offer"));
    }

    private static int Count(InventoryItemEnum item) => Get<InventoryManager>().GetCountForItem(item);

    /// <summary>The game begins anew after a long absence. Tests live where local and universal time are the same.</summary>
    private void BeginBeforeMidnight(int seconds) =>
        Restart(() => Game.SkipTo(new DateTimeOffset(Game.Time.Now.Date.AddDays(1).AddSeconds(-seconds), Game.Time.Now.Offset)));

    private void OpenTab()
    {
        Game.Tap("StoreFeature");
        Settle();
    }

    /// <summary>The price, the sheet, and what was bought flies to its counter.</summary>
    private void Buy(string product)
    {
        Game.Tap($"{product}/Buy");
        Confirm();
    }

    private void Confirm()
    {
        Settle();
        Game.Tap("Get it");
        Settle();
        // A purchase may be followed by popups that close by themselves, and the caller goes on
        // only when they have gone.
        Game.AdvanceUntil(() => !ScreenManager.IsAnyPopupOpen());
        Settle();
    }

    /// <summary>Answers the offer that opens by itself, and leaves or takes it.</summary>
    private Type? ComeHomeAfter(double hours, bool buys = false)
    {
        // With zero hours there is no restart, and the game is judged as it stands.
        if (hours > 0)
            Restart(() => Game.SkipTo(Game.Time.Now.AddHours(hours)));
        Settle();
        var offer = PassOthers();
        if (buys)
        {
            Game.Tap("Buy");
            Confirm();
        }
        else
        {
            // Leaves the offer unbought, and closes anything else that is open.
            ScreenManager.CloseAllPopups();
        }

        Settle();
        return offer?.GetType();
    }

    /// <summary>Closes what else opens by itself at home, until a pack comes or nothing more.</summary>
    private BaseIapPopup? PassOthers()
    {
        // The bound keeps a popup that returns again and again from holding the test forever.
        // After eight passes without a pack the answer is null.
        for (var passes = 0; passes < 8; passes++)
        {
            if (ScreenManager.GetPopupIfAnyOpen() is BaseIapPopup offer)
                return offer;

            // The results of a week come again until the player has taken note of them.
            if (Game.Shows("Week complete!"))
                Game.Tap("Continue");
            Settle();
            ScreenManager.CloseAllPopups();
            Settle();
            // The call is not awaited, so the settling after it gives the popup time to appear
            // before the next pass looks.
            Get<PopupManager>().ShowAutoPopup(NumoraPopupLocation.HomeScreenOpened).FireAndForgetSafeAsync(Dudodu.Instance);
            Settle();
        }

        return null;
    }
}
