using Engine.Drawing;
using Engine.Input;
using Engine.Scene;
using Numora.Chapters;
using Numora.Daily.Levels;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens.TopBars;
using Tolvane.Screens;

namespace Numora.Daily.Calendar;

/// <summary>The calendar of the daily challenge: month, points with their boxes, days, and the button that plays one.</summary>
internal static class CalendarLayout
{
    private const float FirstRow = 108;
    private const float CornerX = 488;
    private const float BetweenButtons = 124;
    private const float CoinsX = -382;
    private const float MonthRow = 274;
    private const float ArrowX = 484;
    private const float ArrowSize = 112;
    private const float BesideArrow = 44;
    private const float CardWidth = 1080;
    private const float CardRim = 8;
    private const float PlayRow = 2022;

    /// <summary>Share of a lower page's missing height by which the button moves up, so that the tabs do not touch it.</summary>
    private const float PlayYields = 0.18f;

    private const float DaysTop = 652;
    private const float DaysHeight = 1218;
    private const float LettersRow = 57;
    private const float FirstWeek = 188;
    private const float DayWidth = 134;
    private const float DayHeight = 162;
    private const float ColumnStep = 146;
    private const float WeekStep = 176;
    private const int DaysOfWeek = 7;

    public static ITemplate Template => ScreenTemplate.Of<DailyChallengeScreen>((screen, background, content) =>
    {
        Backdrop.Make(background, ChaptersProgressManager.ShownIndex, soft: true);
        BuildTopBar(screen, content);
        BuildMonth(screen, content);
        PointsLayout.Build(screen, content);
        screen.Calendar = BuildDays(content);
        screen.PlayButton = Buttons.Primary(content, "Play", 0, PlayRow, icon: "play");
        var place = screen.PlayButton.Node.Rect;
        place.Place(new(0.5f, 1 - PlayYields), new(0, PlayYields * Theme.Style.Canvas.Height - PlayRow), place.SizeDelta);
        screen.PlayButton.IsDefault = true;
        screen.PlayButton.DoOnClick += screen.Calendar.PlayButtonPressed;
        screen.TimerText = Plates.Make(
            content, Parts.Pill, "", Lettering.Label(42, Theme.Style.Colour.Porcelain), 0, PlayRow, 124, padding: 48, maxWidth: CardWidth);
    });

    private static void BuildTopBar(DailyChallengeScreen screen, Node content)
    {
        var back = Buttons.Square(content, "back", -CornerX, FirstRow);
        var medal = Buttons.Square(content, "medal", CornerX - BetweenButtons, FirstRow);
        var info = Buttons.Square(content, "info", CornerX, FirstRow);
        var coins = TopBarLayout.Coins(content, CoinsX, FirstRow);
        var bar = content.Add(new ScreenTopHud { BackButton = back, CurrencyElement = coins, Buttons = [medal, info] });
        back.DoOnClick += bar.OnBackButtonPressed;
        medal.DoOnClick += bar.OnMedalButtonClicked;
        info.DoOnClick += () => ScreenManager.OpenPopup<DC_InfoPopup>();
        coins.VelkoButton.DoOnClick += bar.OnCurrencyButtonPressed;
        screen.BackButton = back.Node;
    }

    private static void BuildMonth(DailyChallengeScreen screen, Node content)
    {
        var row = new Node("Month", content);
        row.Rect.Top(0, MonthRow, 2 * ArrowX - ArrowSize - 2 * BesideArrow, 150);
        Plates.Line(row, 0, 32);
        screen.Trophy = Surfaces.Art(row, "trophy", 0, 75, 116).Node;
        Plates.Keep(screen.Trophy, 116);
        screen.MonthText = Texts.Centred(row, "", Lettering.Scene(92), 0, 75, 700);
    }

    private static CalendarController BuildDays(Node content)
    {
        var card = Cards.Long(content, DaysTop, CardWidth, DaysHeight);
        card.Add<HitArea>();
        card.Name = "Calendar";
        for (var day = DayOfWeek.Sunday; day <= DayOfWeek.Saturday; day++)
            Texts.Centred(card, $"Letter of {day}", Lettering.Label(40, Theme.Style.Colour.InkSoft), Column((int)day), LettersRow, DayWidth);
        // While the player leafs, the days do not leave the card.
        var window = Node.Filling("Window", card);
        window.Rect.Fill(left: CardRim, right: CardRim);
        window.Add<RectMask>();
        var page = Node.Filling("Page", window);
        var group = page.Add<CanvasGroup>(group => group.Enabled = false);
        var days = Enumerable.Range(0, CalendarController.TotalDateNum).Select(place => BuildDay(page, place)).ToList();
        return card.Add(new CalendarController
        {
            DateItems = days,
            Pager = card.Add(new MonthPager { Page = group }),
            PreviousButton = Buttons.Square(content, "back", -ArrowX, MonthRow, ArrowSize),
            NextButton = Buttons.Square(content, "next", ArrowX, MonthRow, ArrowSize),
        });
    }

    private static CalendarDateItem BuildDay(Node page, int place)
    {
        var face = Surfaces.Part(
            page, Parts.Day(DayLook.Open), Column(place % DaysOfWeek), FirstWeek + place / DaysOfWeek * WeekStep, DayWidth, DayHeight, catches: true);
        var node = face.Node;
        node.Name = $"Item{place + 1}";
        return node.Add(new CalendarDateItem
        {
            Face = face,
            DayText = Texts.Centred(node, "", Lettering.Count(46), 0, DayHeight / 2, DayWidth).Raw(),
            CrownImage = Surfaces.Art(node, "crown", 0, 78, 76),
            CrownText = Texts.Centred(node, "", Lettering.Count(35), 0, 132, DayWidth).Raw(),
            Button = Buttons.On(node),
        });
    }

    private static float Column(int day) => (day - (DaysOfWeek - 1) / 2f) * ColumnStep;
}
