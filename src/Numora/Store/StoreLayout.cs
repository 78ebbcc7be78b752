/*
 * Builds the tree of the store and hands its nodes to StorePopup, which moves and fills them
 * later. AddList sets up the scrolling offers, and the bar above gets the back button, the coins
 * and the two helpers. Each place is given twice, for the narrow layout and for a wide window. All
 * the nodes have to be set before StorePopup.Initialize, which uses the back button and the coin
 * pill without a check.
 */
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Engine.Widgets;
using Numora.Chapters;
using Numora.Economy;
using Numora.Grants.Flights;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens.TopBars;
using Tolvane.Items;
using Tolvane.Screens;

namespace Numora.Store;

/// <summary>What the player has stands above; below it the offers scroll, and run under the tabs.</summary>
internal static class StoreLayout
{
    private const float Bar = 108;
    private const float ListTop = 170;
    private const float CoinsX = -415;
    private const float CoinsXInPopup = -291;
    private const float BackX = -484;
    private const float HintsX = 235;
    private const float PickHintsX = 445;

    /// <summary>In a wide window.</summary>
    private const float WideListTop = 146;
    private const float WideCoins = 125;
    private const float WideHints = -305;
    private const float WidePickHints = -95;

    public static ITemplate Template => ScreenTemplate.Of<StorePopup>((store, background, content) =>
    {
        var landscape = Backdrop.Make(background, ChaptersProgressManager.ShownIndex, soft: true);
        Cards.Dim(background, 0);
        AddList(store, content, landscape);
        var back = Buttons.Square(content, "back", BackX, Bar, 112).InWideRow(-1);
        back.DoOnClick += store.OnCloseClicked;
        // Made for the tab as well, where StorePopup.Initialize hides it.
        store.BackButton = back.Node;
        store.CoinPill = TopBarLayout.Coins(content, CoinsX, Bar, plus: false).WideLeft(WideCoins, TopBarLayout.WideRow).Node;
        // The coins start at -415, the place for a tab. The back button is 112 wide around -484
        // and reaches to -428, so with it the coins have to move right, to -291.
        store.CoinPlaceInPopup = CoinsXInPopup;
        AddOwned(content, NumoraInventory.HintPowerUp, "item-hint", HintsX, WideHints);
        AddOwned(content, NumoraInventory.PickHintPowerUp, "item-pick-hint", PickHintsX, WidePickHints);
        // What stands there from the start is painted before the store opens.
        store.Refresh();
    });

    /// <summary>
    /// Fills PanelContainer, ViewPort and StoreConfig, so that they stand ready when Template calls
    /// Refresh at its end.
    /// </summary>
    private static void AddList(StorePopup store, Node content, Backdrop landscape)
    {
        var view = new Node("List", content);
        // The list begins below the bar and has no lower margin, so the rows run on under the
        // tabs. StorePopup.RoomBelow makes up for that after the last row.
        view.Rect.Fill(top: ListTop).Wide((rect, _) => rect.Fill(top: WideListTop));
        store.PanelContainer = new Node("Offers", view);
        store.PanelContainer.Rect.TopStrip(0, 1);
        LandscapeEdge.Make(view.Add<ScrollView>(scroll => scroll.Content = store.PanelContainer), landscape);
        store.ViewPort = view.Rect;
        // The store is passed in because the heading of the daily deal refreshes it when its time
        // is up.
        store.StoreConfig = StoreList.Make(store);
    }

    private static void AddOwned(Node content, InventoryItemEnum item, string art, float x, float wideX)
    {
        var (picture, count) = Offers.Owned(content, art, x, Bar);
        // Picture and count lie in one pill. The pill is what gets placed, so that both move
        // together.
        var pill = picture.Node.Parent!;
        pill.Rect.WideRight(wideX, TopBarLayout.WideRow);
        // The element ties the count to one item of the inventory, and the feedback player lets a
        // change count up over the style's CountUp time.
        pill.Add(new ItemInventoryElement(item)
        {
            CountText = count,
            FeedbackPlayer = count.Node.Add<FeedbackPlayer>().With(new CountStep { Duration = Theme.Style.Motion.CountUp }),
        });
    }
}
