using System.Numerics;
using Engine.Layout;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Core;
using Tolvane.Leaderboards;
using Tolvane.Leaderboards.Weekly;

namespace Numora.Leaderboard;

/// <summary>How the rows of the weekly leagues look, and the lines between those who climb, stay and fall.</summary>
internal static class RankRows
{
    public const float Height = 150;
    public const float OwnHeight = 160;

    /// <summary>From a card's edge to its rows.</summary>
    public const float Beside = 48;

    /// <summary>Where the player's row is to stand out.</summary>
    public const float FarBeside = 60;
    public const float OwnBeside = 36;

    private const float Radius = 40;
    private const float Foot = 9;
    private const float MarkHeight = 64;
    private const float RankMiddle = 75;
    private const float ArrowMiddle = 165;
    private const float NameLeft = 222;
    private const float NameSize = 46;
    private const float NarrowNameSize = 36;

    /// <summary>On a narrow card rows are wider and all in them moves together, so that nearly every name has room.</summary>
    private const float NarrowBeside = 38;
    private const float NarrowRankShift = -9;
    private const float NarrowArrowMiddle = 146;
    private const float NarrowStarShift = 10;
    private const float NarrowNameLeft = 194;
    private const float NarrowNameRight = 236;
    private const float OwnNameSize = 52;
    private const float NarrowGiftScale = 0.8f;
    private const float ScoreRight = 36;
    private const float StarMiddle = 206;
    private const float GiftMiddle = 300;
    private const float NameRight = 250;
    private const float NameRightWithGifts = 358;
    private const int LastWithGift = 3;

    private static Colours Colour => Theme.Style.Colour;

    private static SKColor OwnInk => new(0x14, 0x57, 0x40);

    private static RaisedPart OwnPart => new(new Tone(new(0xF0, 0xFA, 0xEE), new(0xCF, 0xEF, 0xCF)), Colour.JadeDeep, Foot, Radius)
    {
        Border = new Border(Theme.Style.Cell.States[CellLook.Correct].Border!.Value, 6),
        Shadow = Parts.Cast(Theme.Style.Shadow.Small),
    };

    /// <summary>The player's row in the air.</summary>
    public static RaisedPart LiftedPart => Lift(OwnPart);

    public static RaisedPart LandedPart => OwnPart;

    public static RaisedPart Lift(RaisedPart row) => row with
    {
        Ring = new Border(Colour.Honey, 7),
        Glow = new Glow(Colour.Honey, 22, 0.55f),
        Shadow = Parts.Cast(Theme.Style.Shadow.Lifted),
    };

    /// <summary>Fills a list. Answers the nodes of the rows by their names.</summary>
    public static Dictionary<string, Node> Fill(RowList list, IReadOnlyList<LeaderboardPanelData> rows, float beside)
    {
        list.Clear();
        var nodes = new Dictionary<string, Node>();
        var hasGifts = HasGifts(rows);
        foreach (var row in rows)
            nodes[NameOf(row)] = Add(list, row, beside, hasGifts);
        list.Arrange();
        return nodes;
    }

    /// <summary>One of the first three is among them.</summary>
    public static bool HasGifts(IEnumerable<LeaderboardPanelData> rows) => rows.Any(row => row.Position is > 0 and <= LastWithGift);

    /// <summary>The same for a row before and after a climb.</summary>
    public static string NameOf(LeaderboardPanelData row) =>
        row.IsCurrentPlayer ? LeaderboardConstants.PlayerIdentifier : row.PlayerProfileData?.PlayerName ?? $"{row.PromotionPanelType}";

    /// <summary>The rows with the lines between them.</summary>
    public static List<LeaderboardPanelData> WithMarks(IEnumerable<LeaderboardPanelData> rows)
    {
        var leagues = DependencyProvider.Get<WeeklyBotLeaguesLeaderboardManager>();
        List<LeaderboardPanelData> marked = [.. rows];
        if (leagues.GetRankForDemotion() is var demotion && demotion < marked.Count)
            marked.Insert(demotion, new LeaderboardPanelData(promotionPanelType.Demotion));
        if (leagues.GetRankForPromotion() is var promotion and > 0)
            marked.Insert(promotion, new LeaderboardPanelData(promotionPanelType.Promotion));
        return marked;
    }

    /// <summary>Puts a player's rank on a node of the right height.</summary>
    /// <param name="hasGifts">Names leave room for gifts, also in rows without one.</param>
    /// <param name="beside">From the card's edge to the opponents' rows.</param>
    public static WeeklyBotLeaderboardPlayerRankPanel Make(Node node, LeaderboardPanelData row, bool hasGifts, float beside = Beside)
    {
        var isOwn = row.IsCurrentPlayer;
        var (width, height) = (node.Rect.Width, isOwn ? OwnHeight - Foot : Height);
        var (ink, left, middle) = (isOwn ? OwnInk : Colour.Ink, -width / 2, height / 2);
        Surfaces.On(node, isOwn ? LandedPart : Parts.Row with { Radius = Radius });
        var panel = node.Add(new WeeklyBotLeaderboardPlayerRankPanel
        {
            PlayerRankText = Texts.Centred(node, "", Lettering.Count(56, ink), left + RankMiddle, middle, 100).Raw(),
            LeagueChangeImage = Surfaces.Art(node, "rank-level", left + ArrowMiddle, middle, 60),
            PlayerNameText = Texts.FromLeft(node, "", Lettering.Label(isOwn ? OwnNameSize : NameSize, ink), NameLeft, middle, 0).InList(),
            Gift = WeekGift.Make(node, width / 2 - GiftMiddle, middle, 108),
            StarIcon = Surfaces.Art(node, "star", width / 2 - StarMiddle, middle, 72),
            StarCountText = Texts.FromRight(node, "", Lettering.Count(46, ink), ScoreRight, middle, 130).Raw(),
        });
        var name = panel.PlayerNameText.Node;
        name.Rect.Across(NameLeft, hasGifts ? NameRightWithGifts : NameRight, middle, name.Rect.SizeDelta.Y);
        WhenNarrow(name, rect => rect.Across(NarrowNameLeft, NarrowNameRight, middle, rect.SizeDelta.Y));
        Hang(width, 0, panel.PlayerRankText, panel.LeagueChangeImage!);
        Hang(width, 1, panel.Gift!, panel.StarIcon);
        ShiftWhenNarrow(panel.PlayerRankText, NarrowRankShift);
        ShiftWhenNarrow(panel.LeagueChangeImage!, NarrowArrowMiddle - ArrowMiddle);
        ShiftWhenNarrow(panel.StarIcon, NarrowStarShift);
        WhenNarrow(node, rect => rect.SizeDelta += new Vector2(2 * (beside - NarrowBeside), 0));
        panel.SetPlayerRankPanel(row);
        node.Add(new ShapeFollower { Follow = stage => Fit(panel, isOwn, stage.IsWide && WideLeagues.IsNarrow(stage.Frame)) });
        return panel;
    }

    /// <summary>Keeps parts at one end of a row, however wide that is.</summary>
    /// <param name="width">Of the row for which they were placed.</param>
    /// <param name="side">0 for the left end, 1 for the right one.</param>
    public static void Hang(float width, float side, params ReadOnlySpan<Component> parts)
    {
        foreach (var part in parts)
            part.Node.Rect.HangOn(side, width);
    }

    private static void ShiftWhenNarrow(Component part, float shift) =>
        WhenNarrow(part.Node, rect => rect.AnchoredPosition += new Vector2(shift, 0));

    private static void WhenNarrow(Node part, Action<Rect2D> place) => part.Rect.Wide((rect, frame) =>
    {
        if (WideLeagues.IsNarrow(frame))
            place(rect);
    });

    /// <summary>A narrow row has no room for both gift and arrow: the gift says already that its rank is a good one.</summary>
    private static void Fit(WeeklyBotLeaderboardPlayerRankPanel panel, bool isOwn, bool isNarrow)
    {
        panel.PlayerNameText.FontSize = isOwn ? OwnNameSize : isNarrow ? NarrowNameSize : NameSize;
        var (gift, arrow) = (panel.Gift!.Node.Rect, panel.LeagueChangeImage!.Node.Rect);
        gift.Place(new(isNarrow ? 0 : 1, 1), new(isNarrow ? NarrowArrowMiddle : -GiftMiddle, arrow.AnchoredPosition.Y), gift.SizeDelta);
        gift.Scale = isNarrow ? NarrowGiftScale : 1;
        panel.HasGiftForArrow = isNarrow;
    }

    private static Node Add(RowList list, LeaderboardPanelData row, float beside, bool hasGifts)
    {
        if (row.IsCurrentPlayer)
        {
            Make(list.AddOwn(OwnBeside, OwnHeight), row, hasGifts);
            return list.OwnRoom!;
        }

        var isMark = row.PromotionPanelType != promotionPanelType.None;
        var node = list.Add(beside, isMark ? MarkHeight : Height);
        if (isMark)
            AddMark(node, row.PromotionPanelType);
        else
            Make(node, row, hasGifts, beside);
        return node;
    }

    private static void AddMark(Node node, promotionPanelType type)
    {
        var leagues = DependencyProvider.Get<WeeklyBotLeaguesLeaderboardManager>();
        var isUp = type == promotionPanelType.Promotion;
        var (line, chip, ink) = isUp
            ? (Colour.Jade, new SKColor(0xD2, 0xF0, 0xDC), OwnInk)
            : (new SKColor(0xD9, 0x8A, 0x78), new SKColor(0xFB, 0xE0, 0xD8), new SKColor(0x8E, 0x2F, 0x20));
        Plates.Line(node, padding: 6, spacing: 14);
        AddDashes(node, line);
        var plate = Plates.Row(node, new FlatPart(chip), 0, MarkHeight / 2, height: 58, padding: 18, spacing: 20);
        Plates.Keep(Surfaces.Art(plate, isUp ? "rank-up" : "rank-down", 0, 29, 40).Node, 40);
        Texts.Centred(plate, "", Lettering.Label(36, ink), 0, 29, 300)
            .SetText(isUp ? "Top {0} move up" : "Below {0} move down", isUp ? leagues.GetRankForPromotion() : leagues.GetRankForDemotion());
        AddDashes(node, line);
    }

    /// <summary>A dashed line that fills the room beside the chip.</summary>
    private static void AddDashes(Node mark, SKColor colour) =>
        Surfaces.Part(mark, new DashPart(colour), 0, MarkHeight / 2, 100, 6).Node.Add<LayoutElement>(element => element.FlexibleWidth = 1);
}
