/*
 * Builds the quest box for two places: Make puts it on a card of its own, MakeInPopup inside the
 * card of a popup. Both make the header and choose a row template, then hand these to Finish,
 * which adds the holder of the rows, the "All done" badge and the DailyQuestBox that drives them.
 * A row is built with the parts for all its states at once; DailyQuestsOutroItemUI switches them
 * later and comes back here for PlaceName and ArtOf.
 */
using System.Numerics;
using Engine.Layout;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using Tolvane.Localisation;
using Tolvane.Quests;
using Tolvane.UI.Buttons;

namespace Numora.Quests;

/// <summary>How the day's quests look: on a card of their own, or in their popup.</summary>
internal static class DailyQuestLayout
{
    private const float BoxWidth = 1080;
    private const float RowWidth = 1010;
    private const float RowHeight = 126;
    private const float RowGap = 14;
    private const float RowsTop = 112;
    private const float HeaderY = 62;
    private const float TextLeft = 138;
    private const float NameY = 42;
    private const float NameWidth = 680;
    /// <summary>
    /// The claim button is 280 wide with its middle 266 from the row's end, so it begins at 1010 -
    /// 266 - 140 = 604. A name that starts at 138 ends at 574 and leaves 30 between them.
    /// </summary>
    private const float NameBesideClaim = 436;
    private const float BarWidth = 430;
    private const float BarHeight = 32;
    private const float BarY = 88;

    /// <summary>From the end of the bar to that of its row. On a card in a wide window the figures stand beside the box.</summary>
    private const float BarEnd = RowWidth - TextLeft - BarWidth;
    /// <summary>
    /// BarEnd is 1010 - 138 - 430 = 442, so in a wide window the bar's room on a card comes 150
    /// nearer to the row's end.
    /// </summary>
    private const float WideBarEnd = 292;
    /// <summary>
    /// From the row's right end to the middle of the box. The tick uses it too, so that it lands
    /// where the box was: 505 - 62 = 443 from the row's middle.
    /// </summary>
    private const float BoxPlace = 62;

    /// <summary>Beside the buttons that open the boxes.</summary>
    private const float DoneX = -90;
    private const float PopupRowsTop = 186;
    private const float PopupHeaderY = 122;

    private static readonly Dictionary<QuestType, string> Art = new()
    {
        [QivQuestType.NumberOfLevelsWithoutErrors] = "crown",
        [QivQuestType.NumberOfRelaxLevels] = "quest-levels",
        [QivQuestType.NumberOfExpertLevels] = "expert-gem",
        [QivQuestType.NumberOfTotalLevels] = "signpost",
        [QivQuestType.NumberOfDailyChallenges] = "tab-daily",
        [QivQuestType.NumberOfDuels] = "tab-duels",
    };

    /// <summary>
    /// A type without an entry gets the picture for equations, so the lookup does not fail on a new
    /// one.
    /// </summary>
    public static string ArtOf(QuestType questType) => Art.GetValueOrDefault(questType, "quest-equations");

    /// <summary>A card on a screen. What stands on it follows its width.</summary>
    /// <param name="top">The card's upper edge.</param>
    public static DailyQuestBox Make(Node parent, float top, float height)
    {
        var card = Cards.OnScreen(parent, top, height, BoxWidth);
        card.Name = "DailyQuests";
        var left = Line(card, HeaderY, Alignment.MiddleLeft, 50, 540, 24);
        InLine(left, "Daily Quests", Lettering.Display(50));
        var info = InfoDots.Make(left, 0, 0, 54);
        Plates.Keep(info.Node, 54);
        var right = Line(card, HeaderY, Alignment.MiddleRight, 560, 50, 14);
        var time = Time(right, 40);
        // An empty node, which sets the time further from the flame than the line's spacing alone.
        // It has to be made between the two, as its place among the children is its place in the
        // line.
        Plates.Keep(new Node("Gap", right), 10);
        return Finish(card, Row(WideBarEnd), RowsTop, info, time, Streak(right, 56, 40));
    }

    /// <summary>Fills the upper part of a popup.</summary>
    public static DailyQuestBox MakeInPopup(Node card)
    {
        var content = Node.Filling("DailyQuests", card);
        var time = Time(Line(content, PopupHeaderY, Alignment.MiddleLeft, 60, 720, 16), 44);
        var streak = Streak(Line(content, PopupHeaderY, Alignment.MiddleCentre, 340, 340, 14), 84, 46);
        // In the popup the bar ends at the same place in a wide window as in a narrow one, hence
        // BarEnd for both.
        return Finish(content, Row(BarEnd), PopupRowsTop, InfoDots.Make(content, 458, PopupHeaderY), time, streak);
    }

    /// <summary>A complete quest has nothing but its name, and beside that the button to its box.</summary>
    public static void PlaceName(VelkoText name, bool isOpen, bool isClaimable)
    {
        name.Colour = isOpen ? Theme.Style.Colour.Ink : Theme.Style.Cell.CorrectInk;
        var (rect, width) = (name.Node.Rect, isClaimable ? NameBesideClaim : NameWidth);
        // Measured from the row's upper left corner, with y pointing up. An open name, 680 wide,
        // has its middle at 138 + 340 = 478 and -42, above the bar; a claimable one, 436 wide, at
        // 138 + 218 = 356 and -63, halfway down the row. The height stays as it was.
        rect.Place(new(0, 1), new(TextLeft + width / 2, isOpen ? -NameY : -RowHeight / 2), rect.SizeDelta with { X = width });
    }

    private static DailyQuestBox Finish(
        Node card, Template<DailyQuestsOutroItemUI> row, float rowsTop, VelkoButton info, VelkoText time, StreakLine streak)
    {
        var rows = new Node("Rows", card);
        // Room for three rows: 3 * 126 + 2 * 14 = 406. The margin on each side is (1080 - 1010) /
        // 2 = 35. Another number of quests needs another height here.
        var height = 3 * RowHeight + 2 * RowGap;
        rows.Rect.TopStrip(rowsTop, height, (BoxWidth - RowWidth) / 2);
        rows.Add<VerticalGroup>(group => (group.Spacing, group.ControlWidth, group.ExpandWidth) = (RowGap, true, true));
        // The box switches the parent of the node that comes back, so that the badge goes together
        // with its text.
        var done = Plates.Make(
            card, Parts.Badge(Theme.Style.Colour.Jade), "All done", Lettering.Label(32, Theme.Style.Colour.Porcelain), DoneX, rowsTop + 7, 44, 28);
        var box = card.Add(new DailyQuestBox
        {
            QuestItem = row,
            TaskHolder = rows,
            TimerText = time,
            Streak = streak,
            AllQuestsCompletedIndicator = done.Node.Parent!,
        });
        // Bound here because the info button is made before the box whose method it calls.
        info.DoOnClick += box.OnInfoBtnClick;
        return box;
    }

    private static Node Line(Node card, float y, Alignment alignment, float left, float right, float spacing)
    {
        const float height = 90;
        var line = new Node("Line", card);
        line.Rect.TopStrip(y - height / 2, height);
        // Takes both margins off the width and then moves the middle by half their difference.
        // With 50 and 540 the line is 590 narrower and moves 245 to the left, which leaves 50 free
        // on the left and 540 on the right.
        line.Rect.SizeDelta = new(-left - right, height);
        line.Rect.AnchoredPosition += new Vector2((left - right) / 2, 0);
        Plates.Line(line, 0, spacing).ChildAlignment = alignment;
        return line;
    }

    private static VelkoText InLine(Node line, string text, Lettering lettering)
    {
        var label = Texts.Centred(line, text, lettering, 0, 0, 0);
        // No width of its own; 90 is the height Line gives its strip, so the two belong together.
        label.Node.Rect.SizeDelta = new(0, 90);
        return label;
    }

    private static VelkoText Time(Node line, float size)
    {
        var colour = Theme.Style.Colour.InkSoft;
        // The clock is a tenth larger than the figures: 44 beside a size of 40. The label stays
        // empty until the box shows a time.
        Plates.Keep(Surfaces.Art(line, "clock", 0, 0, size * 1.1f, colour).Node, size * 1.1f);
        return InLine(line, "", Lettering.Count(size, colour)).Raw();
    }

    private static StreakLine Streak(Node line, float flame, float size)
    {
        // The picture and the empty text are only there until StreakLine.Show sets both.
        var icon = Surfaces.Art(line, "streak-0", 0, 0, flame);
        Plates.Keep(icon.Node, flame);
        return line.Add(new StreakLine { StreakIcon = icon, StreakText = InLine(line, "", Lettering.Label(size)) });
    }

    /// <param name="barEnd">From the end of the bar to that of the row, in a wide window.</param>
    private static Template<DailyQuestsOutroItemUI> Row(float barEnd) => new(() =>
    {
        var node = new Node("Quest");
        node.Rect.Centre(0, 0, RowWidth, RowHeight);
        // The surface catches the pointer so that a tap on the row can reach the item's
        // OnPointerClick.
        var row = Surfaces.On(node, Parts.Row, catches: true);
        var icon = Surfaces.Art(node, "quest-equations", 72 - RowWidth / 2, RowHeight / 2, 88);
        var name = Texts.FromLeft(node, "", Lettering.Label(40), TextLeft, NameY, NameWidth);
        var room = new Node("Progress", node);
        // The room, not the bar, has the two widths; the bar and its figures are placed in it and
        // so follow.
        room.Rect.Fill(TextLeft, right: BarEnd).Wide((rect, _) => rect.Fill(TextLeft, right: barEnd));
        var bar = Bars.Make(room, Theme.Style.Progress.Water, 0, 0, BarWidth, BarHeight, onLight: true);
        // Stretches the bar across its room, from 88 - 16 = 72 down to 104.
        bar.Node.Rect.TopStrip(BarY - BarHeight / 2, BarHeight);
        var progress = Texts.FromLeft(room, "", Lettering.Count(36, Theme.Style.Colour.InkSoft), 0, 0, 240).Raw();
        // Hung on the room's upper right corner. The text is 240 wide with its middle 146 beyond
        // the bar's end, so it starts 26 after it.
        progress.Node.Rect.Place(Vector2.One, new(146, -BarY), progress.Node.Rect.SizeDelta);
        var box = Surfaces.Art(node, "box-red", RowWidth / 2 - BoxPlace, RowHeight / 2, 92).Node;
        var tick = MakeTick(node);
        var claim = Buttons.Raised(node, ButtonKind.Jade, "Claim", RowWidth / 2 - 266, RowHeight / 2, 280, 96);
        claim.Node.Name = "Claim";
        claim.Label().FontSize = 44;
        // The positions above are reckoned for a row of RowWidth. The icon hangs on the left end,
        // and box, tick and button on the right, so they keep to their ends when the holder
        // stretches the row.
        icon.Node.Rect.HangOn(0, RowWidth);
        foreach (var part in new[] { box, tick, claim.Node })
            part.Rect.HangOn(1, RowWidth);
        var item = node.Add(new DailyQuestsOutroItemUI
        {
            Row = row,
            QuestIcon = icon,
            QuestNameText = name,
            QuestProgressText = progress,
            Bar = bar,
            RewardIcon = box,
            TickIcon = tick,
            ClaimButton = claim,
            Highlight = node.Add<FeedbackPlayer>()
                .With(new ScaleStep { RemapZero = 1, RemapOne = 1.04f, Course = Curve.ThereAndBack, Duration = 0.3f }),
            Sparkles = SparkleBurst.Small(box),
        });
        // The item is made after its button, so the click can only be bound here.
        claim.DoOnClick += item.OnClaimBtnClick;
        return item;
    });

    private static Node MakeTick(Node row)
    {
        var disc = Surfaces.Part(row, Parts.Badge(Theme.Style.Colour.Jade), RowWidth / 2 - BoxPlace, RowHeight / 2, 60, 60).Node;
        Surfaces.Art(disc, "tick", 0, 30, 40, Theme.Style.Colour.Porcelain);
        return disc;
    }
}
