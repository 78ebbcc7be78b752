using System.Numerics;
using Engine.Scene;
using Numora.Grants.Flights;
using Numora.Look.Widgets;
using Numora.Screens.Scenes;
using Numora.Screens.TopBars;

namespace Numora.Rewards.Days;

/// <summary>How the rewards of a day look: crowns in an arc, totals below them, the coins' counter above.</summary>
internal static class DcRewardGrantLayout
{
    private const float FirstRow = 108;
    private const float CounterX = 414.5f;
    private const float CrownsMiddle = 760;
    private const float SmallCrown = 250;
    private const float LargeCrown = 330;
    private const float CrownStep = 300;
    private const float CrownDrop = 70;
    private const float CrownTurn = 14;
    private const float QuestMiddle = 1050;

    /// <summary>Where the lower edge of most boards is.</summary>
    private const float TotalsMiddle = 1400;
    private const float TotalX = 184;
    private const float SkipMiddle = 2085;

    private const float WideCounterX = -125;
    private const float WideCrownsMiddle = 480;
    private const float WideQuestMiddle = 770;
    private const float WideTotalsMiddle = 950;
    private const float WideTotalX = 140;
    private const float WideSkipMiddle = 1180;

    public static Template<DcRewardGrantController> Template { get; } = new(() =>
    {
        var node = Node.Filling("DcRewardGrantController");
        var counter = TopBarLayout.Coins(node, CounterX, FirstRow, plus: false).WideRight(WideCounterX, TopBarLayout.WideRow);
        var quest = Plates.Chip(node, "Daily quest complete!", 0, QuestMiddle, size: 46, height: 92).Node.Parent!;
        quest.Rect.Wide(0, WideQuestMiddle);
        var coins = RewardTotals.Make(node, "coin");
        var stars = RewardTotals.Make(node, "star");
        Node[] crowns = [Crown(node, -1), Crown(node, 0), Crown(node, 1)];
        var skip = TapAnywhere.Make(node, "TapToSkip", () => node.Get<DcRewardGrantController>()!.OnTapToSkipPressed()).Node;
        Plates.Chip(skip, "Tap to skip", 0, SkipMiddle).Node.Parent!.Rect.Wide(0, WideSkipMiddle);
        var scene = node.Add(new DcRewardGrantController
        {
            CoinFlyingRewardParticleTemplate = FlightLayouts.Particle("coin", 84),
            CoinRewardAnim = coins,
            StarRewardAnim = stars,
            Crowns = crowns,
            Counter = counter,
            QuestDone = quest,
            TapToSkip = skip,
        });
        // Coins that are on their way would miss the counter.
        node.Add(new ShapeFollower { Follow = _ => scene.LandCoins() });
        return scene;
    });

    /// <summary>Places a total on the board's lower edge, and in a wide window below the crowns.</summary>
    /// <param name="side">-1 left, 0 middle, 1 right.</param>
    /// <param name="edge">In the tall window, on the stage; none while the window is wide.</param>
    public static void PlaceTotal(RewardItem total, int side, Vector3? edge)
    {
        var rect = total.Node.Rect;
        rect.Top(side * TotalX, TotalsMiddle, rect.Width, rect.Height);
        if (edge is { } place)
            rect.Position = place;
        rect.Wide(side * WideTotalX, WideTotalsMiddle);
    }

    /// <param name="side">-1 left, 0 middle, 1 right.</param>
    private static Node Crown(Node parent, int side)
    {
        var size = side == 0 ? LargeCrown : SmallCrown;
        var crown = Surfaces.Art(parent, "crown", side * CrownStep, CrownsMiddle + Math.Abs(side) * CrownDrop, size)
            .Wide(side * CrownStep, WideCrownsMiddle + Math.Abs(side) * CrownDrop).Node;
        crown.Rect.RotationZ = -side * CrownTurn;
        return crown;
    }
}
