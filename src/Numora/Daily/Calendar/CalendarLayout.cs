/*
 * Builds the node tree of the daily challenge screen and hands its parts to the screen object.
 * Order matters in Template: the points card takes the trophy that the month row returns, and the
 * play button calls the calendar, which must exist by then. Parts get a place for the tall layout
 * and, through Wide, another for a wide window. The days sit on a page inside a masked window, so
 * that the pager can move the page and PlaceWeeks can push unused weeks out of sight.
 */
using Engine.Drawing;
using Engine.Input;
using Engine.Scene;
using Numora.Chapters;
using Numora.Daily.Levels;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens.TopBars;
using Tolvane.Screens;
using Tolvane.UI.Buttons;

namespace Numora.Daily.Calendar;

/// <summary>The calendar of the daily challenge: month, points with their boxes, days, and the button that plays one.</summary>
internal static class CalendarLayout
{
    private const float FirstRow = 108;
    private const float CornerX = 488;
    private const float BetweenButtons = 124;
    private const float CoinsX = -382;
    private const float MonthRow = 274;
    private const float MonthSize = 92;
    private const float ArrowX = 484;
    private const float ArrowSize = 112;
    private const float BesideArrow = 44;
    private const float CardWidth = 1080;
    private const float CardRim = 8;
    private const float PlayRow = 2022;

    /// <summary>Share of a lower page's missing height by which the button moves up, so that the tabs do not touch it.</summary>
    private const float PlayYields = 0.18f;

    private const float TimeHeight = 124;
    private const float BesideTime = 48;

    private const float DaysTop = 652;
    private const float DaysHeight = 1218;
    private const float LettersRow = 57;
    private const float FirstWeek = 188;
    private const float DayWidth = 134;
    private const float DayHeight = 162;
    private const float ColumnStep = 146;
    private const float WeekStep = 176;
    private const int DaysOfWeek = 7;
    private const int MostWeeks = CalendarController.TotalDateNum / DaysOfWeek;

    private const float WideMonthSize = 72;
    private const float WideMonthWidth = 640;
    private const float WideArrowX = 396;
    private const float WideArrowSize = 104;
    private const float WideLettersRow = 48;
    private const float WideSides = 28;
    private const float WideWeeksTop = 86;
    private const float WideWeeksFoot = 38;
    private const float WideBetweenDays = 12;
    private const float WideBetweenWeeks = 14;

    public static ITemplate Template => ScreenTemplate.Of<DailyChallengeScreen>((screen, background, content) =>
    {
        Backdrop.Make(background, ChaptersProgressManager.ShownIndex, soft: true);
        BuildTopBar(screen, content);
        PointsLayout.Build(screen, content, BuildMonth(screen, content));
        screen.Calendar = BuildDays(content);
        screen.PlayButton = Buttons.Primary(content, "Play", 0, PlayRow, icon: "play");
        var place = screen.PlayButton.Node.Rect;
        // Anchored 0.18 of the page's height below its top. On a page of canvas height the button
        // stands at 2022; on one 100 lower it stands 18 higher.
        place.Place(new(0.5f, 1 - PlayYields), new(0, PlayYields * Theme.Style.Canvas.Height - PlayRow), place.SizeDelta);
        place.Wide(WideCalendar.PlacePlay);
        screen.PlayButton.IsDefault = true;
        screen.PlayButton.DoOnClick += screen.Calendar.PlayButtonPressed;
        // Shares the play button's row, and its place in a wide window, so the two overlap if both
        // are shown.
        var time = Surfaces.Part(content, Parts.Pill, 0, PlayRow, CardWidth, TimeHeight).Wide(WideCalendar.PlacePlay).Node;
        screen.TimerText = Texts.Centred(time, "", Lettering.Label(42, Theme.Style.Colour.Porcelain), 0, 0, 0, lines: 2);
        screen.TimerText.Node.Rect.Fill(left: BesideTime, right: BesideTime);
    });

    private static void BuildTopBar(DailyChallengeScreen screen, Node content)
    {
        var back = Buttons.Square(content, "back", -CornerX, FirstRow).InWideRow(-1);
        var medal = Buttons.Square(content, "medal", CornerX - BetweenButtons, FirstRow).InWideRow(2);
        var info = Buttons.Square(content, "info", CornerX, FirstRow).InWideRow(1);
        var coins = TopBarLayout.Coins(content, CoinsX, FirstRow).WideLeft(TopBarLayout.WideCoins, TopBarLayout.WideRow);
        var bar = content.Add(new ScreenTopHud { BackButton = back, CurrencyElement = coins, Buttons = [medal, info] });
        back.DoOnClick += bar.OnBackButtonPressed;
        medal.DoOnClick += bar.OnMedalButtonClicked;
        info.DoOnClick += () => ScreenManager.OpenPopup<DC_InfoPopup>();
        coins.VelkoButton.DoOnClick += bar.OnCurrencyButtonPressed;
        screen.BackButton = back.Node;
    }

    private static Node BuildMonth(DailyChallengeScreen screen, Node content)
    {
        var row = new Node("Month", content);
        // What the arrows leave: 2 * 484 - 112 - 2 * 44 = 768, so the row ends 44 short of the
        // arrows' inner edges.
        row.Rect.Top(0, MonthRow, 2 * ArrowX - ArrowSize - 2 * BesideArrow, 150).Wide(0, TopBarLayout.WideRow, WideMonthWidth, 150);
        Plates.Line(row, 0, 32);
        var trophy = Surfaces.Art(row, "trophy", 0, 75, 116).Node;
        Plates.Keep(trophy, 116);
        var name = screen.MonthText = Texts.Centred(row, "", Lettering.Scene(MonthSize), 0, 75, 700);
        row.Add(new ShapeFollower { Follow = stage => name.FontSize = stage.IsWide ? WideMonthSize : MonthSize });
        return trophy;
    }

    private static CalendarController BuildDays(Node content)
    {
        var card = Cards.Long(content, DaysTop, CardWidth, DaysHeight);
        card.Rect.Wide(WideCalendar.PlaceDays);
        card.Add<HitArea>();
        card.Add<FocusArea>();
        card.Name = "Calendar";
        // Sunday is 0 and Saturday 6, the same count by which CalendarController places the first
        // of the month.
        for (var day = DayOfWeek.Sunday; day <= DayOfWeek.Saturday; day++)
            BuildLetter(card, day);
        // While the player leafs, the days do not leave the card.
        var window = Node.Filling("Window", card);
        window.Rect.Fill(left: CardRim, right: CardRim);
        window.Add<RectMask>();
        var page = Node.Filling("Page", window);
        // Off at rest; MonthPager switches it on while a new page fades in and off when the slide
        // ends.
        var group = page.Add<CanvasGroup>(group => group.Enabled = false);
        // Shared by two lambdas below: MakeRoom writes it and the page's wide placement reads it.
        // It stands at six until the first month is drawn.
        var weeks = MostWeeks;
        page.Rect.Wide((rect, _) => PlaceWeeks(rect, weeks));
        var days = Enumerable.Range(0, CalendarController.TotalDateNum).Select(place => BuildDay(page, place)).ToList();
        return card.Add(new CalendarController
        {
            DateItems = days,
            MakeRoom = count =>
            {
                weeks = count;
                page.Rect.Fill();
            },
            Pager = card.Add(new MonthPager { Page = group }),
            PreviousButton = BuildArrow(content, "back", -1),
            NextButton = BuildArrow(content, "next", 1),
        });
    }

    /// <param name="side">-1 left, 1 right.</param>
    private static VelkoButton BuildArrow(Node content, string art, int side) =>
        Buttons.Square(content, art, side * ArrowX, MonthRow, ArrowSize).Wide((rect, _) =>
        {
            rect.Top(side * WideArrowX, TopBarLayout.WideRow, ArrowSize, ArrowSize);
            // Scaled by 104 / 112, about 0.93, so that the art inside shrinks with the button.
            rect.Scale = WideArrowSize / ArrowSize;
        });

    private static void BuildLetter(Node card, DayOfWeek day)
    {
        var letter = Texts.Centred(
            card, $"Letter of {day}", Lettering.Label(40, Theme.Style.Colour.InkSoft), Column((int)day), LettersRow, DayWidth);
        letter.Node.Rect.Wide((rect, _) =>
        {
            // The columns share what the sides leave; only the middle one stands still.
            var share = ((int)day + 0.5f) / DaysOfWeek;
            // Matches the columns that PlaceWeeks gives: the letter's centre moves by (1 - 2 *
            // share) * 22, which is about 18.9 for Sunday, 0 for Wednesday and -18.9 for Saturday.
            // A change to the sides or gaps must keep both in agreement.
            var inwards = (1 - 2 * share) * (WideSides - WideBetweenDays / 2);
            rect.Place(new(share, 1), new(inwards, -WideLettersRow), rect.SizeDelta);
        });
    }

    /// <summary>The weeks of the month share the card's height: the page is so much higher that the others lie below its foot.</summary>
    private static void PlaceWeeks(Rect2D rect, int weeks)
    {
        // Five weeks give 6 / 5 = 1.2, so the lower anchor is at -0.2 and the sixth row falls
        // below the window, where the mask hides it. The count must be at least 1.
        var pages = (float)MostWeeks / weeks;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(0, 1 - pages), new(1, 1), new(0.5f, 1));
        // Days are inset by half a gap, so the page reaches half a gap further out at its edges.
        // Its height is pages times the window's height less 110 (86 + 38 - 14), so the weeks in
        // use fill what head and foot leave.
        rect.SizeDelta = new(
            WideBetweenDays - 2 * (WideSides - CardRim), pages * (WideBetweenWeeks - WideWeeksTop - WideWeeksFoot));
        rect.AnchoredPosition = new(0, WideBetweenWeeks / 2 - WideWeeksTop);
    }

    private static void PlaceDay(Rect2D rect, int place)
    {
        var (column, week) = (place % DaysOfWeek, place / DaysOfWeek);
        // Place 9 is column 2 of week 1: from 2/7 to 3/7 across and from 4/6 to 5/6 up. Six weeks
        // are right here whatever the month, since PlaceWeeks stretches the page instead.
        rect.AnchorMin = new((float)column / DaysOfWeek, 1 - (week + 1f) / MostWeeks);
        rect.AnchorMax = new((column + 1f) / DaysOfWeek, 1 - (float)week / MostWeeks);
        (rect.SizeDelta, rect.AnchoredPosition) = (new(-WideBetweenDays, -WideBetweenWeeks), default);
    }

    private static CalendarDateItem BuildDay(Node page, int place)
    {
        // The division comes first and drops the remainder: place 9 lies in week 1, at 188 + 176 =
        // 364.
        var face = Surfaces.Part(
            page, Parts.Day(DayLook.Open), Column(place % DaysOfWeek), FirstWeek + place / DaysOfWeek * WeekStep, DayWidth, DayHeight, catches: true);
        var node = face.Node;
        node.Name = $"Item{place + 1}";
        node.Rect.Wide((rect, _) => PlaceDay(rect, place));
        // What stands on a day grows with its height.
        var inside = new Node("Inside", node);
        // Follows the height alone: a day 81 high, half of 162, has its text and crown at half
        // size.
        inside.Rect.Centre(0, 0, DayWidth, DayHeight).Wide((rect, _) => rect.Scale = node.Rect.Height / DayHeight);
        return node.Add(new CalendarDateItem
        {
            Face = face,
            DayText = Texts.Centred(inside, "", Lettering.Count(46), 0, DayHeight / 2, DayWidth).Raw(),
            CrownImage = Surfaces.Art(inside, "crown", 0, 78, 76),
            CrownText = Texts.Centred(inside, "", Lettering.Count(35), 0, 132, DayWidth).Raw(),
            Button = Buttons.On(node),
        });
    }

    /// <summary>
    /// Measured from the middle column: 0 gives -438, 3 gives 0, 6 gives 438.
    /// </summary>
    private static float Column(int day) => (day - (DaysOfWeek - 1) / 2f) * ColumnStep;
}
