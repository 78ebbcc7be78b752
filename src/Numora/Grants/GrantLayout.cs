/*
 * Builds the game's grant popup and the pieces that other popups with granted things share.
 * Template calls Prepare for the dimmed background, the rays and the two item rows, then adds the
 * counters and the heap of coins. Counters and the coin animation are entered in the popup's
 * dictionaries under the item's value, and through these the popup holds a counter back and
 * releases it later. Most pieces get a second place for wide windows right where they are made.
 */
using System.Numerics;
using Engine.Layout;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Economy;
using Numora.Grants.Flights;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens.Scenes;
using Numora.Screens.TopBars;
using Tolvane.Grants;
using Tolvane.Items;
using Tolvane.Localisation;
using Tolvane.Screens;

namespace Numora.Grants;

/// <summary>Granted things in front of slow rays; coins and items fly to the counters above.</summary>
internal static class GrantLayout
{
    private const float Dim = 0.74f;
    private const float RaysMiddle = 1130;
    private const float RaysRadius = 1100;
    private const float Core = 330;
    private const float AmountMiddle = 1500;
    private const float ItemRow = 1770;
    private const float ItemSize = 168;
    private const float ItemStep = 260;
    private const float AmountBelowItem = 122;
    private const float CoinsSize = 470;
    private const float FirstRow = 108;

    /// <summary>In a wide window everything stands on the middle, and the counters in its corners.</summary>
    private const float WideMiddle = 560;
    private const float WideAmountMiddle = 900;

    /// <summary>With their amounts above the tabs of the menus.</summary>
    private const float WideItemRow = 1000;
    private const float WideRays = 1.25f;
    private const float WideFirstItems = 1.6f;
    private const float WideCoins = 125;
    /// <summary>
    /// Half of a pill 190 wide, so that it touches the right edge; the next one stands 190 + 20
    /// further in.
    /// </summary>
    private const float WideItem = -95;
    private const float WideNextItem = -305;

    /// <summary>How a reward comes to its size.</summary>
    public static Curve Spring { get; } = new(new CurveKey(0, 0, 0, 3), new CurveKey(0.6f, 1.12f), new CurveKey(1, 1));

    /// <summary>
    /// The coins' entry in AnimDictionary also decides when their counter starts: PostShow releases
    /// the counter of each key there. Hints have no entry, so their counters wait until a flying
    /// item calls Leaving.
    /// </summary>
    public static ITemplate Template => ScreenTemplate.Of<GenericGrantPopupWithCurrencyRefresh>((popup, background, content) =>
    {
        Prepare(popup, background, Dim, RaysMiddle, RaysMiddle);
        AddCounter(popup, content, NumoraInventory.Coins, -420, 250).WideLeft(WideCoins, TopBarLayout.WideRow);
        AddCounter(popup, content, NumoraInventory.PickHintPowerUp, 445, 190).WideRight(WideItem, TopBarLayout.WideRow);
        AddCounter(popup, content, NumoraInventory.HintPowerUp, 235, 190).WideRight(WideNextItem, TopBarLayout.WideRow);
        popup.AnimDictionary[NumoraInventory.Coins.Value] = Coins(content, "coins-3", RaysMiddle, CoinsSize, AmountMiddle);
        TapAnywhere.Make(content, "TapToSkip", popup.OnTapped);
    });

    /// <summary>Something will be granted soon.</summary>
    public static void PaintAhead() => Lights.PrepareHalo(RaysRadius, Theme.Style.Colour.HoneyLight, Core);

    /// <summary>What every popup with granted things has in common.</summary>
    /// <param name="lightMiddle">Where the rays meet.</param>
    /// <param name="itemMiddle">Where the first things lie.</param>
    /// <returns>The light.</returns>
    public static Node Prepare(GenericGrantPopupWithCurrencyRefresh popup, Node background, float dim, float lightMiddle, float itemMiddle)
    {
        Cards.Dim(background, dim);
        var light = Lights.Halo(background, lightMiddle, RaysRadius, Theme.Style.Colour.HoneyLight, Core);
        PlaceLight(light, 0, WideMiddle);
        // Both rows hang on the popup's content and not on the background, so the dimming and the
        // light stay apart from what was granted.
        popup.HighPriorityItemAnimationContainer = Row("First", popup.ContentToReParent!, itemMiddle);
        // In a wide window the first row moves up to the rays and grows: an item of 168 becomes
        // about 269 wide.
        popup.HighPriorityItemAnimationContainer.Rect.Wide((rect, _) =>
        {
            rect.Top(0, WideMiddle, 1080, ItemSize);
            rect.Scale = WideFirstItems;
        });
        popup.LowPriorityItemAnimationContainer = Row("Others", popup.ContentToReParent!, ItemRow);
        popup.LowPriorityItemAnimationContainer.Rect.Wide(0, WideItemRow);
        // The template is made for this popup, because each item made from it releases a counter
        // of the same popup.
        popup.GenericAnimationTemplate = Item(popup);
        return light;
    }

    /// <summary>Where the rays meet in a wide window, whose corners they reach too.</summary>
    public static void PlaceLight(Node light, float x, float y) => light.Rect.Wide((rect, _) =>
    {
        // The side is twice the radius, 2200, and the scale makes it 2750.
        rect.Top(x, y, 2 * RaysRadius, 2 * RaysRadius);
        rect.Scale = WideRays;
    });

    /// <param name="x">Of the pill's middle.</param>
    public static InventoryElement AddCounter(GenericGrantPopupWithCurrencyRefresh popup, Node content, InventoryItemEnum item, float x, float width)
    {
        // Coins get a larger pill, picture and lettering than other items, and an element class of
        // their own.
        var isCoins = item == NumoraInventory.Coins;
        var height = isCoins ? 100 : 80;
        var pill = Surfaces.Part(content, Parts.Pill, x, FirstRow, width, height).Node;
        // The picture's place is given from the pill's left edge and turned into one from its
        // middle: 47 - 125 = -78 for coins 250 wide, 36 - 95 = -59 for an item 190 wide. An item's
        // picture, 100 wide, thus stands 14 out over the left edge.
        Surfaces.Art(pill, isCoins ? "coin" : ArtOf(item), (isCoins ? 47 : 36) - width / 2, height / 2f, isCoins ? 98 : 100);
        // The picture takes its share of the width: 130 remain for the number of coins in a pill
        // of 250, and 70 in one of 190.
        var count = Texts.Centred(pill, "", Lettering.Count(isCoins ? 47 : 42), isCoins ? 34 : 40, height / 2f, width - 120).Raw();
        var counting = count.Node.Add<FeedbackPlayer>().With(new CountStep { Duration = Theme.Style.Motion.CountUp });
        InventoryElement counter = isCoins
            ? pill.Add(new CoinInventoryElement { CountText = count, FeedbackPlayer = counting })
            : pill.Add(new ItemInventoryElement(item) { CountText = count, FeedbackPlayer = counting });
        // Initialize and StartCounter of the popup look the counter up by this key. An item
        // without an entry has nothing to hold or release, and a second counter for the same item
        // would take the place of the first.
        popup.ElementDictionary[item.Value] = counter;
        return counter;
    }

    /// <summary>For whatever a box may hold: those that are needed stand at the right edge, coins in a wide window at the left.</summary>
    public static void AddCounters(GenericGrantPopupWithCurrencyRefresh popup, Node content)
    {
        var row = new Node("Counters", content);
        row.Rect.Top(0, FirstRow, 1080, 100).Wide((rect, frame) => rect.Top(0, TopBarLayout.WideRow, frame, 100));
        row.Add<HorizontalGroup>(group => (group.Spacing, group.ChildAlignment) = (20, Alignment.MiddleRight));
        // The group places its children, so x is 0 for all three. Their order counts: coins come
        // last and stand at the right edge.
        AddCounter(popup, row, NumoraInventory.HintPowerUp, 0, 190);
        AddCounter(popup, row, NumoraInventory.PickHintPowerUp, 0, 190);
        var coins = AddCounter(popup, row, NumoraInventory.Coins, 0, 250).Node;
        var place = coins.Add<LayoutElement>();
        row.Add(new ShapeFollower
        {
            Follow = stage =>
            {
                // In a wide window the coins leave the group and are pinned to the left edge, 125
                // being half their width. Back in a narrow one the group takes them in again, so
                // their old place need not be restored.
                place.IgnoreLayout = stage.IsWide;
                if (stage.IsWide)
                    coins.Rect.Place(new(0, 0.5f), new(WideCoins, 0), new(250, 100));
            },
        });
    }

    /// <summary>A heap of coins from which they fly one after the other.</summary>
    /// <param name="art">What lies there; nothing where the popup shows coins of its own.</param>
    public static CoinFlyCollectAnimation Coins(Node content, string? art, float y, float size, float amountY)
    {
        var node = new Node("Coins", content);
        node.Rect.Top(0, y, size, size);
        if (art != null)
            Surfaces.Art(node, art, 0, size / 2, size);
        var air = Node.Filling("Air", node);
        // The amount is a child of the heap, so its height on the screen is converted to one from
        // the heap's upper edge. For the popup's own coins that is 1500 - 1130 + 470 / 2 = 605.
        var amount = Amount(node, 190, amountY - y + size / 2, 900);
        // The heap stays hidden until its node is made active.
        node.SetActive(false);
        var coins = node.Add(new CoinFlyCollectAnimation
        {
            Particle = FlightLayouts.Particle("coin", 84),
            Air = air,
            RewardCountText = amount,
            RewardCountTextAnim = amount.Node.Add<FeedbackPlayer>()
                .With(new ScaleStep { RemapZero = 1, RemapOne = 1.12f, Duration = 0.3f })
                .With(new GroupAlphaStep { RemapZero = 1, RemapOne = 0, Duration = 0.3f }),
        });
        PlaceCoins(coins, new(0, WideMiddle), new(0, WideAmountMiddle));
        return coins;
    }

    /// <summary>In a wide window, from the middle and from its upper edge.</summary>
    public static void PlaceCoins(CoinFlyCollectAnimation coins, Vector2 heap, Vector2 amount)
    {
        coins.Wide(heap.X, heap.Y);
        // The amount moves with the heap, so only the difference counts. Heights are given
        // downwards from the upper edge, but Centre counts upwards, hence the swapped order: 560 -
        // 900 = -340 puts the amount 340 below the heap.
        coins.RewardCountText.Wide((rect, _) =>
            rect.Centre(amount.X - heap.X, heap.Y - amount.Y));
    }

    /// <summary>"+10", in honey light.</summary>
    public static VelkoText Amount(Node parent, float size, float y, float width) =>
        Texts.Centred(parent, "", Lettering.Scene(size, Theme.Style.Colour.HoneyLight), 0, y, width).Raw();

    /// <summary>
    /// An item pops up and rests, then picture and amount part: the picture flies and shrinks to
    /// half while the amount fades. These three steps share a delay of 1 and must keep it in
    /// common. The step labelled Way has to exist, because Animate looks it up to set its
    /// destination.
    /// </summary>
    private static Template<LandingItemAnim> Item(GenericGrantPopupWithCurrencyRefresh popup) => new(() =>
    {
        var node = new Node("Item");
        node.Rect.Centre(0, 0, ItemSize, ItemSize);
        // The amount stands 122 below the picture's middle. It may be as wide as the distance
        // between two items, so neighbours do not run into each other.
        var amount = Amount(node, 76, ItemSize / 2 + AmountBelowItem, ItemStep);
        // The coin only fills the place until Initialize has loaded the item's own icon.
        var icon = Surfaces.Art(node, "coin", 0, ItemSize / 2, ItemSize);
        var flight = Theme.Style.Motion.CoinFlight;
        return node.Add(new LandingItemAnim
        {
            Icon = icon,
            QtyTxt = amount,
            Leaving = popup.StartCounter,
            Player = FlightLayouts.LandingOnTurn(node)
                .With(new ScaleStep { Duration = 0.35f, RemapZero = 0, RemapOne = 1, Course = Spring })
                .With(new PositionStep { Label = LandingItemAnim.Way, Target = icon.Node, Delay = 1, Duration = flight })
                .With(new ScaleStep { Target = icon.Node, Delay = 1, Duration = flight, RemapZero = 1, RemapOne = 0.5f })
                .With(new GroupAlphaStep { Target = amount.Node, Delay = 1, Duration = 0.2f, RemapZero = 1, RemapOne = 0 }),
        });
    });

    /// <summary>
    /// Whatever is neither a ticket nor a hint gets the picture of the pick hint. Coins have to be
    /// told apart before the call, and a new item needs a branch here.
    /// </summary>
    private static string ArtOf(InventoryItemEnum item)
    {
        if (item == NumoraInventory.BattleModeTickets)
            return "ticket";

        return item == NumoraInventory.HintPowerUp ? "item-hint" : "item-pick-hint";
    }

    private static Node Row(string name, Node content, float y)
    {
        var row = new Node(name, content);
        row.Rect.Top(0, y, 1080, ItemSize);
        // The group wants the gap between items, not the distance of their middles: 260 - 168 =
        // 92.
        row.Add<HorizontalGroup>(group => (group.Spacing, group.ChildAlignment) = (ItemStep - ItemSize, Alignment.MiddleCentre));
        return row;
    }
}
