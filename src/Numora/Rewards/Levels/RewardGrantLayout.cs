/*
 * Builds the node tree of the scene that shows a level's rewards and puts one
 * RewardGrantController on its root. The parts that stay in place, namely the tap area with its
 * words, the two totals and the light, are made at once and handed to the controller. What flies
 * is handed over as templates, so that copies can be made while the scene plays. The durations
 * here set the course of the star, and the controller gets the curve for the equations along with
 * the rest.
 */
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Grants.Flights;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens.Scenes;
using SkiaSharp;

namespace Numora.Rewards.Levels;

/// <summary>How the rewards of a level look: two totals on the edge of the empty tray, and what flies there.</summary>
internal static class RewardGrantLayout
{
    private const float CoinSize = 94;
    private const float DropSize = 92;
    /// <summary>
    /// The coin takes this negated and the chapter token takes it as it is, so the two swing by
    /// opposite amounts.
    /// </summary>
    private const float Swing = 150;
    private const float StarSize = 150;
    private const float StarFlight = 0.7f;
    private const float StarRest = 0.25f;

    private static readonly SKColor WordsColour = new(0xDC, 0xD2, 0xF2);

    /// <summary>The equations come faster and faster.</summary>
    private static readonly Curve Haste = new(new CurveKey(0, 0.1f), new CurveKey(1, 0.16f));

    public static Template<RewardGrantController> Template { get; } = new(() =>
    {
        var node = Node.Filling("RewardGrantController");
        // The tap area is made before the controller exists, so the callback looks the controller
        // up on the node at the moment of the tap.
        var skip = TapAnywhere.Make(node, "TapToSkip", () => node.Get<RewardGrantController>()!.OnTapToSkipPressed()).Node;
        return node.Add(new RewardGrantController
        {
            TapToSkip = skip,
            TapToSkipWords = Words(skip),
            CoinRewardAnim = RewardTotals.Make(node, "coin"),
            ChapterProgressRewardAnim = RewardTotals.Make(node, "chapter-token"),
            Light = node.Add<EquationLight>(),
            CoinGameplayFlyingRewardTemplate = FlightLayouts.Reward("coin", CoinSize, isCoin: true, -Swing, Theme.Style.Colour.HoneyLight),
            ChapterProgressGameplayFlyingRewardTemplate =
                FlightLayouts.Reward("chapter-token", DropSize, isCoin: false, Swing, Theme.Style.Colour.SkyLight),
            StarFlyingTemplate = Star,
            AnimCurve = Haste,
        });
    });

    private static Template<GameplayFlyingReward> Star => new(() =>
    {
        var node = new Node("Stars");
        node.Rect.Centre(0, 0, StarSize, StarSize);
        var picture = Surfaces.Art(node, "star", 0, StarSize / 2, StarSize);
        var count = Texts.Centred(node, "", Lettering.Scene(72), 0, StarSize + 44, 320).Raw();
        // Growing and both axes of the flight run together for 0.7 s. The fade waits for flight
        // and rest, 0.7 + 0.25 = 0.95 s, and is over at 1.2 s. A longer StarFlight moves the fade
        // along with it.
        var motion = FlightLayouts.LandingOnTurn(node)
            .With(new ScaleStep { Duration = StarFlight, RemapZero = 0.4f, RemapOne = 1.5f, Course = Curve.Smooth })
            .With(Along(RewardFlight.AlongX))
            .With(Along(RewardFlight.AlongY))
            .With(new GroupAlphaStep { Delay = StarFlight + StarRest, Duration = StarRest, RemapZero = 1, RemapOne = 0 });
        return node.Add(new GameplayFlyingReward { Player = motion, Image = picture, CountText = count });
    });

    private static Node Words(Node parent)
    {
        var line = new Node("Words", parent);
        line.Rect.Centre(0, 0, 600, 80);
        Plates.Line(line, 0, 16);
        Texts.Centred(line, "Tap to skip", Lettering.Label(46, WordsColour), 0, 0, 0).Node.Rect.SizeDelta = new(0, 80);
        Plates.Keep(Surfaces.Art(line, "skip", 0, 0, 44, WordsColour).Node, 44);
        return line;
    }

    /// <summary>
    /// One step moves one axis: the label decides which of X and Y gets the course, and the other
    /// stays null. The star therefore needs two steps, which can be told apart by their labels.
    /// </summary>
    private static PositionStep Along(string label)
    {
        var axis = new AxisCourse();
        return new PositionStep
        {
            Label = label,
            Duration = StarFlight,
            X = label == RewardFlight.AlongX ? axis : null,
            Y = label == RewardFlight.AlongY ? axis : null,
        };
    }
}
