/*
 * Shows progress towards the next league above the month's wins and losses. Two bars of equal size
 * lie on one track: the gold one holds the present points, the pale one behind it reaches ahead to
 * where they will end. ShowStanding sets the state and clears an earlier gain, so it comes before
 * ShowGain; ShowPoints can then be called repeatedly to let the gold catch up. In the highest
 * league, a count of its players takes the place of the bars.
 */
using Engine.Drawing;
using Engine.Scene;
using Engine.Widgets;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Core;
using Tolvane.Localisation;

namespace Numora.Duels.Widgets;

/// <summary>The way to the next league, and what was won and lost this month.</summary>
internal sealed class LeagueCard : Component
{
    private const float Width = 1080;
    private const float Height = 432;
    private const float WideTop = 428;
    private const float BarRow = 114;
    private const float BarWidth = 960;
    private const float BarHeight = 64;
    /// <summary>
    /// The next badge's middle, right of the card's centre. Measured from the track's left end it
    /// lies 480 + 418 = 898 along, which is the length of a full bar.
    /// </summary>
    private const float NextPlace = 418;
    private const float NextRadius = 76;
    private const float NextSize = 122;
    private const float CounterRow = 295;
    /// <summary>
    /// Two counters and the gap of 24 take 2 * 468 + 24 = 960, the width of the track above.
    /// </summary>
    private const float CounterWidth = 468;
    private const float CounterHeight = 150;
    private const float GainRow = 46;
    private const float GainInset = 66;

    /// <summary>The gain is written no further from the middle: it would lie beside the card or on the next badge.</summary>
    private const float GainReach = 270;

    private static readonly SKColor Track = new(0xCF, 0xC2, 0xDC);
    private static readonly Tone Pale = new(new(0xFF, 0xF3, 0xC6), new(0xFF, 0xE3, 0x9A));

    public required Node Way { get; init; }

    public required VelkoText Points { get; init; }

    /// <summary>What lies behind the player.</summary>
    public required Slider Gold { get; init; }

    /// <summary>What has just come to it.</summary>
    public required Slider New { get; init; }

    /// <summary>"+25", above the end of the new part.</summary>
    public required VelkoText Gain { get; init; }

    public required Image Next { get; init; }

    /// <summary>In place of the way, for those who have reached the end.</summary>
    public required VelkoText Eternal { get; init; }

    public required VelkoText Wins { get; init; }

    public required VelkoText Losses { get; init; }

    /// <param name="top">The card's upper edge.</param>
    public static LeagueCard Make(Node content, float top)
    {
        var card = Surfaces.Part(content, Parts.Card(), 0, top + Height / 2, Width, Height)
            .Wide((rect, frame) => WideDuels.InColumn(rect, frame, WideTop + Height / 2)).Node;
        var way = Node.Filling("Way", card);
        Surfaces.Part(way, new FlatPart(Track), 0, BarRow, BarWidth, BarHeight);
        // The pale bar is made first, so gold covers it and just the part beyond the gold is seen.
        var (pale, gold) = (MakeBar(way, Pale), MakeBar(way, Theme.Style.Progress.Gold));
        // The disc comes after the bars and hides their right ends.
        var disc = Surfaces.Part(way, Parts.Badge(Theme.Style.Colour.Plum), NextPlace, BarRow, 2 * NextRadius, 2 * NextRadius).Node;
        var gain = Plates.Make(way, new FlatPart(Theme.Style.Colour.Jade), "", Lettering.Count(42), 0, GainRow, 66, padding: 22).Raw();
        // The text's parent is its plate, which stays hidden until there is a gain to show.
        gain.Node.Parent!.SetActive(false);
        return card.Add(new LeagueCard
        {
            Way = way,
            New = pale,
            Gold = gold,
            Gain = gain,
            Points = Texts.Centred(way, "", Lettering.Count(42, Theme.Style.Colour.Ink), 0, BarRow, 400).Raw(),
            Next = Surfaces.Art(disc, "duel-badge-1", 0, NextRadius, NextSize),
            Eternal = Texts.Centred(card, "{0} Eternal Masters this month", Lettering.Label(46), 0, BarRow, BarWidth),
            Wins = Counter(card, -1, "Wins", "crown", Theme.Style.Tint.DoneRow, new(0x2E, 0x92, 0x68), Theme.Style.Colour.JadeDeep),
            Losses = Counter(card, 1, "Losses", "heart-broken", new SKColor(0xFB, 0xE9, 0xE2), new(0xD9, 0x8A, 0x78), new(0x8E, 0x24, 0x17)),
        });
    }

    /// <summary>
    /// A month without data counts as no wins and no losses.
    /// </summary>
    public void ShowSeason(BattleModeSeasonData? season)
    {
        Wins.Text = $"{season?.Wins ?? 0}";
        Losses.Text = $"{season?.Losses ?? 0}";
    }

    public void ShowStanding(BattleModeGameOverResult standing)
    {
        var isEternal = standing.League == BattleModeLeague.EternalMaster;
        Way.SetActive(!isEternal);
        Eternal.Node.SetActive(isEternal);
        var duels = DependencyProvider.Get<BattleModeFeature>();
        // There is no next league here, so the code below, which asks for League + 1 and its
        // points, must not run.
        if (isEternal)
        {
            Eternal.SetText("{0} Eternal Masters this month", $"{duels.GetEternalRankPlayersCount()}");
            return;
        }

        // A pale part or gain left from an earlier standing would suggest points that are already
        // counted.
        New.Value = 0;
        Gain.Node.Parent!.SetActive(false);
        Next.Sprite = duels.GetSpriteForLeague(standing.League + 1);
        ShowPoints(standing.Points, LeagueRules.GetPointsToLeagueUp(standing.League));
    }

    public void ShowPoints(float points, int needed)
    {
        // The points are fractional so that they can be animated: 37.6 of 100 fills the bar to
        // 0.376 while the text reads "38/100". The needed points must be above zero.
        Gold.Value = points / needed;
        Points.Text = $"{MathF.Round(points)}/{needed}";
    }

    /// <summary>Points that are about to run into the bar.</summary>
    /// <param name="share">Where the bar will end.</param>
    public void ShowGain(long points, float share)
    {
        // Gold stays where it is, so the pale bar shows from there up to the share.
        New.Value = share;
        Gain.Text = $"+{points}";
        var plate = Gain.Node.Parent!;
        plate.SetActive(true);
        // Turns the share into an x from the card's middle: 0.5 gives 0.5 * 898 - 480 = -31, and
        // the plate stands at -31 - 66 = -97. A full bar ends at 418, and its plate is held at 270
        // instead of 352.
        var end = share * (NextPlace + BarWidth / 2) - BarWidth / 2;
        plate.Rect.AnchoredPosition = plate.Rect.AnchoredPosition with { X = Math.Clamp(end - GainInset, -GainReach, GainReach) };
    }

    /// <summary>It ends below the next badge, so that a full bar touches it.</summary>
    private static Slider MakeBar(Node way, Tone fill)
    {
        // From the track's left end at -480 to the badge's middle at 418: a length of 898 around
        // the middle at -31.
        var bar = Bars.Make(way, fill, (NextPlace - BarWidth / 2) / 2, BarRow, NextPlace + BarWidth / 2, BarHeight);
        // The bar's own ground is made transparent; otherwise the gold bar's would cover the pale
        // bar and the track.
        bar.Node.Get<PartView>()!.Part = new FlatPart(default(SKColor));
        return bar;
    }

    private static VelkoText Counter(Node card, int side, string name, string art, SKColor face, SKColor border, SKColor ink)
    {
        var part = new FlatPart(face, 40) { Border = new Border(border, 4) };
        // The middles lie (468 + 24) / 2 = 246 left or right of the card's.
        var node = Surfaces.Part(card, part, side * (CounterWidth + 24) / 2, CounterRow, CounterWidth, CounterHeight).Node;
        node.Name = name;
        Surfaces.Art(node, art, 82 - CounterWidth / 2, CounterHeight / 2, 104);
        // Name and number both start at 152, clear of the picture, and the width taken off leaves
        // 20 free at the right edge.
        Texts.FromLeft(node, name, Lettering.Label(40, Theme.Style.Colour.InkSoft), 152, 46, CounterWidth - 172);
        return Texts.FromLeft(node, "", Lettering.Count(64, ink), 152, 102, CounterWidth - 172).Raw();
    }
}
