using Engine.Scene;
using Numora.Economy;
using Numora.Grants.Boxes;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.Core;

namespace Numora.Daily.Calendar;

/// <summary>The card with the points of the month. Its boxes wear the colour of what opens.</summary>
internal static class PointsLayout
{
    private const float Top = 382;
    private const float Width = 1080;
    private const float Height = 222;
    private const float CrownX = -461;
    private const float BarX = 40;
    private const float BarY = 103;
    private const float BarWidth = 834;
    private const float BarHeight = 44;
    private const float BoxSize = 100;
    private const float PointsRow = 169;

    public static void Build(DailyChallengeScreen screen, Node content)
    {
        var colour = Theme.Style.Colour;
        var card = Surfaces.Part(content, Parts.Card(), 0, Top + Height / 2, Width, Height).Node;
        card.Name = "Points";
        Surfaces.Art(card, "crown", CrownX, 88, 90);
        screen.ProgressText = Texts.Centred(card, "", Lettering.Count(34, colour.Ink), CrownX, 160, 130).Raw();
        var slider = Bars.Make(card, Theme.Style.Progress.Gold, BarX, BarY, BarWidth, BarHeight, onLight: true);
        var boxes = DependencyProvider.Get<EconomyManager>().Settings.MonthBoxes;
        screen.ProgressBar = card.Add(new CalendarProgressBar
        {
            Slider = slider,
            Checkpoints = [.. boxes.Select((box, i) => BuildBox(card, new CheckPointData(box.Points, (MysteryBoxType)i, box.Rewards)))],
        });
    }

    private static CalendarCheckpoint BuildBox(Node card, CheckPointData data)
    {
        // The bar has round ends: its value begins and ends in their middle.
        var x = BarX + ((float)data.Value / DailyChallengeScreen.TotalPointsToComplete - 0.5f) * (BarWidth - BarHeight);
        var art = data.MysteryBoxType.Art();
        var node = new Node($"Box{data.Value}", card);
        node.Rect.Top(x, BarY - 10, BoxSize, BoxSize);
        var glow = Lights.Glow(node, 0, BoxSize / 2, 95, Theme.Style.Colour.Honey).Node;
        var closed = Node.Filling("Closed", node);
        Surfaces.Art(closed, art, 0, BoxSize / 2, BoxSize).RaycastTarget = true;
        var open = Node.Filling("Open", node);
        Surfaces.Art(open, art + "-bottom", 0, BoxSize / 2, BoxSize);
        var tick = Surfaces.Part(open, Parts.Badge(Theme.Style.Colour.Jade), 36, 82, 40, 40).Node;
        Surfaces.Art(tick, "tick", 0, 20, 24, Theme.Style.Colour.Porcelain);
        Texts.Centred(card, $"{data.Value}", Lettering.Count(32, Theme.Style.Colour.InkSoft), x, PointsRow, 90).Raw();
        var checkpoint = new CalendarCheckpoint { Data = data, Button = Buttons.On(node), Closed = closed, Open = open, Glow = glow };
        checkpoint.Button.DoOnClick += checkpoint.OnRewardClick;
        return node.Add(checkpoint);
    }
}
