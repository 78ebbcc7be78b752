using Engine.Motion;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Leaderboards;

namespace Numora.Leaderboard;

/// <summary>
/// One of the first three of a week, in gold, silver or bronze. It rises from behind the card in front of it; in a wide window it
/// stands beside that, on the window's edge or the banner.
/// </summary>
internal sealed class PodiumColumn : Component
{
    private const float RiseSeconds = 0.35f;
    private const float Hidden = 60;
    private const float Radius = 44;
    private const float Step = 345;
    private const float WidestGap = 6;

    private const float WideGift = -82;
    private const float WideGiftSize = 220;
    private const float WideNextGiftSize = 190;
    private const float WideFigure = 110;
    private const float WideFigureSize = 150;
    private const float WideName = 232;
    private const float WideNameSize = 44;
    private const float WidePill = 314;
    private const float WidePillHeight = 84;
    private const float FigureSize = 108;
    private const float NameSize = 38;
    private const float NameMargin = 24;
    private const float PillHeight = 72;

    /// <summary>The first stands in the middle.</summary>
    private static readonly (float X, float Width)[] Places = [(0, 354), (-Step, 330), (Step, 330)];

    private static readonly (Tone Face, SKColor WideFoot, SKColor Rim, SKColor Ink, float Height, float WideHeight, float Gift)[] Looks =
    [
        (new(new(0xFF, 0xE2, 0x92), new(0xF2, 0xA2, 0x2E)), new(0xDE, 0x86, 0x1C), new(0xFF, 0xF3, 0xC9), new(0x6B, 0x3D, 0x05), 500, 730, 190),
        (new(new(0xF8, 0xFA, 0xFF), new(0xB4, 0xC2, 0xDC)), new(0x8C, 0x9C, 0xC0), SKColors.White, new(0x2F, 0x3F, 0x5E), 342, 570, 162),
        (new(new(0xFF, 0xCB, 0xA4), new(0xD8, 0x8C, 0x58)), new(0xB8, 0x6A, 0x3C), new(0xFF, 0xE6, 0xD2), new(0x64, 0x2A, 0x10), 310, 470, 162),
    ];

    /// <summary>1 to 3.</summary>
    public required int Rank { get; init; }

    public required Node Body { get; init; }

    public required WeeklyBotLeaderboardPlayerRankPanel Panel { get; init; }

    /// <param name="parent">Behind the card.</param>
    /// <param name="rank">1 to 3.</param>
    /// <param name="foot">The card's upper edge.</param>
    public static PodiumColumn Make(Node parent, int rank, float foot) => Make(parent, rank, foot, Looks[rank - 1].Height, Looks[rank - 1].WideHeight, body =>
    {
        var (look, width) = (Looks[rank - 1], Places[rank - 1].Width);
        var face = new FlatPart(look.Face, Radius) { Border = new Border(look.Rim, 6) };
        var view = Surfaces.On(body, face);
        body.Add(new ShapeFollower
        {
            Follow = stage => view.Part = stage.IsWide ? face with { Face = look.Face with { Bottom = look.WideFoot } } : face,
        });
        var gift = WeekGift.Make(body, 0, -70, look.Gift);
        Enlarge(gift.Node, WideGift, (rank == 1 ? WideGiftSize : WideNextGiftSize) / look.Gift);
        gift.Show(rank);
        var figure = Texts.Centred(body, $"{rank}", Lettering.Count(FigureSize, look.Ink), 0, 82, width).Raw();
        var name = Texts.Centred(body, "", Lettering.Label(NameSize, look.Ink), 0, 177, width - NameMargin).Raw();
        var pill = Plates.Row(body, new FlatPart(Theme.Style.Colour.Plum), 0, 244, height: PillHeight, padding: 20);
        Enlarge(figure.Node, WideFigure, WideFigureSize / FigureSize);
        name.Wide((rect, _) =>
        {
            rect.Top(0, WideName, (width - NameMargin) * NameSize / WideNameSize, rect.SizeDelta.Y);
            rect.Scale = WideNameSize / NameSize;
        });
        Enlarge(pill, WidePill, WidePillHeight / PillHeight);
        var star = Surfaces.Art(pill, "star", 0, 36, 54);
        Plates.Keep(star.Node, 54);
        pill.SetActive(false);
        return new WeeklyBotLeaderboardPlayerRankPanel
        {
            PlayerRankText = figure,
            PlayerNameText = name,
            StarCountText = Texts.Centred(pill, "", Lettering.Count(44), 0, 36, 140).Raw(),
            StarIcon = star,
            Gift = gift,
        };
    });

    /// <summary>A column of another look.</summary>
    /// <inheritdoc cref="Make(Node, int, float)"/>
    /// <param name="height">Above the card.</param>
    /// <param name="wideHeight">Above the lower edge of a wide window.</param>
    /// <param name="fill">Draws it, and answers what shows the player.</param>
    public static PodiumColumn Make(Node parent, int rank, float foot, float height, float wideHeight, Func<Node, WeeklyBotLeaderboardPlayerRankPanel> fill)
    {
        var (x, width) = Places[rank - 1];
        var node = new Node($"Place {rank}", parent);
        node.Rect.Top(x, foot + (Hidden - height) / 2, width, height + Hidden).Wide((rect, frame) =>
        {
            // In a narrow frame all three, and what is on them, are smaller, and as high as ever.
            var scale = Math.Min(1, (WideLeagues.BesideWidth(frame) + WidestGap) / 3 / Step);
            rect.Bottom(WideLeagues.BesideX(frame) + x * scale, (wideHeight - Hidden * scale) / 2, width, wideHeight / scale + Hidden);
            rect.Scale = scale;
        });
        var body = Node.Filling("Column", node);
        return node.Add(new PodiumColumn { Rank = rank, Body = body, Panel = body.Add(fill(body)) });
    }

    /// <summary>Until then the place is free.</summary>
    public void Show(LeaderboardPanelData row)
    {
        Panel.SetPlayerRankPanel(row);
        Panel.StarIcon.Node.Parent!.SetActive(true);
    }

    /// <summary>The third comes first.</summary>
    protected override void OnEnabled()
    {
        var way = Node.Rect.Height + 160;
        Sink(way);
        Tween.Run(this, RiseSeconds, share => Sink((1 - share) * way), Theme.Style.Motion.Ease.Out, (3 - Rank) * RiseSeconds);
    }

    /// <summary>A higher column has room for larger things.</summary>
    private static void Enlarge(Node part, float wideY, float wideScale) => part.Rect.Wide((rect, _) =>
    {
        rect.Top(0, wideY);
        rect.Scale = wideScale;
    });

    private void Sink(float way) => Body.Rect.AnchoredPosition = new(0, -way);
}
