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
    private const float SkipMiddle = 2085;

    public static Template<DcRewardGrantController> Template { get; } = new(() =>
    {
        var node = Node.Filling("DcRewardGrantController");
        var counter = TopBarLayout.Coins(node, CounterX, FirstRow, plus: false);
        var quest = Plates.Chip(node, "Daily quest complete!", 0, QuestMiddle, size: 46, height: 92).Node.Parent!;
        var coins = RewardTotals.Make(node, "coin");
        var stars = RewardTotals.Make(node, "star");
        Node[] crowns = [Crown(node, -1), Crown(node, 0), Crown(node, 1)];
        var skip = TapAnywhere.Make(node, "TapToSkip", () => node.Get<DcRewardGrantController>()!.OnTapToSkipPressed()).Node;
        Plates.Chip(skip, "Tap to skip", 0, SkipMiddle);
        return node.Add(new DcRewardGrantController
        {
            CoinFlyingRewardParticleTemplate = FlightLayouts.Particle("coin", 84),
            CoinRewardAnim = coins,
            StarRewardAnim = stars,
            Crowns = crowns,
            Counter = counter,
            QuestDone = quest,
            TapToSkip = skip,
        });
    });

    /// <param name="side">-1 left, 0 middle, 1 right.</param>
    private static Node Crown(Node parent, int side)
    {
        var size = side == 0 ? LargeCrown : SmallCrown;
        var crown = Surfaces.Art(parent, "crown", side * CrownStep, CrownsMiddle + Math.Abs(side) * CrownDrop, size).Node;
        crown.Rect.RotationZ = -side * CrownTurn;
        return crown;
    }
}
