using Engine.Input;
using Engine.Layout;
using Engine.Scene;
using Engine.Widgets;
using Numora.Chapters;
using Numora.Jigsaw.Pictures;
using Numora.Jigsaw.Puzzles;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Screens;
using Tolvane.UI.Buttons;
using Tolvane.UI.Widgets;

namespace Numora.Jigsaw.Screens;

/// <summary>Boxes above, the picture in the middle, the buttons below.</summary>
internal static class JigsawScreenLayout
{
    /// <summary>Of a finished picture.</summary>
    public const float PageSize = 860;

    private const float CornerX = 484;
    private const float CornerSize = 112;
    private const float PictureY = 1232;
    private const float PictureSize = 964;
    private const float BarY = 1838;
    private const float BarWidth = 1080;
    private const float ButtonsY = 2052;
    private const float FillTextSize = 68;
    private const float ToasterY = 2250;
    private const float PageFrame = 22;

    public static ITemplate Template => ScreenTemplate.Of<JigsawScreen>((screen, background, content) =>
    {
        Backdrop.Make(background, ChaptersProgressManager.ShownIndex, soft: true);
        AddHeader(screen, content);
        var card = Surfaces.Part(content, Parts.Card(), 0, 461, BarWidth, 342).Node;
        screen.RewardBoxes = RewardBoxRow.Make(card, 146, 207);
        screen.GameBoard = Node.Filling("GameBoard", content);
        AddButtons(screen, screen.GameBoard);
        screen.EventCompletedContent = MakePages(content);
    });

    /// <summary>What to press to place pieces, with the count of them on its corner.</summary>
    public static JigsawFillButton MakeFillButton(Node parent, float x, float y, float width, HintLine toaster)
    {
        var button = new JigsawFillButton { Toaster = toaster, IsDefault = true };
        Buttons.Primary(parent, "Place a piece", x, y, width, icon: "piece", button: button);
        button.Label().FontSize = FillTextSize;
        button.CountText = Plates.Badge(button.Node, Theme.Style.Colour.CoralDeep, width / 2 - 26, 10, 46);
        button.Breath = button.Node.Add(new Breath { Every = 1.2f });
        button.Breath.Enabled = false;
        return button;
    }

    private static void AddHeader(JigsawScreen screen, Node content)
    {
        Buttons.Square(content, "back", -CornerX, 108, CornerSize).DoOnClick += screen.OnBackBtnClick;
        Buttons.Square(content, "info", CornerX, 108, CornerSize).DoOnClick += screen.OnInfoButtonClick;
        screen.EventNameText = Texts.Centred(content, "", Lettering.Scene(72), 0, 96, 800);
        screen.TimerText = Plates.Time(content, 0, 194);
    }

    /// <summary>A bar on a chip.</summary>
    public static Slider DarkBar(Node chip, Tone fill, float x, float width, float height)
    {
        var bar = Bars.Make(chip, fill, x, 38, width, height);
        bar.Node.Get<PartView>()!.Part = new FlatPart(Theme.Style.Colour.PlumDeep);
        return bar;
    }

    private static void AddButtons(JigsawScreen screen, Node board)
    {
        var track = Surfaces.Part(board, Parts.Chip, 0, BarY, BarWidth, 76).Node;
        screen.Progress = DarkBar(track, Theme.Style.Progress.Piece, -100, 862, 44);
        screen.ProgressText = Texts.Centred(track, "", Lettering.Count(42), 443, 38, 160).Raw();
        var toaster = HintLine.Make(screen.ContentToReParent!, ToasterY);
        screen.FillButton = MakeFillButton(board, -182, ButtonsY, 716, toaster);
        screen.JigsawMultiplierPowerUp = PowerUpLayout.Large(board, 375, ButtonsY, toaster);
        // Above the buttons, from which the tiles set out.
        screen.Puzzle = PuzzleLayout.Make(board, PictureY, PictureSize);
    }

    private static PicturePages MakePages(Node content)
    {
        var node = new Node("Completed", content);
        node.Rect.Top(0, 1440, Theme.Style.Canvas.Width, 1500);
        node.Add<HitArea>();
        var strip = new Node("Strip", node);
        strip.Rect.Centre(0, 0, 0, 0);
        var images = Enumerable.Range(0, JigsawCalendar.Puzzles)
            .Select(i => Frames.Photo(strip, JigsawPictures.Blank, i * PicturePages.PageWidth, 0, PageSize, PageSize, PageFrame))
            .ToList();
        var dots = new Node("Dots", node);
        dots.Rect.Centre(0, -560, 600, 60);
        dots.Add<HorizontalGroup>(group => (group.Spacing, group.ChildAlignment) = (28, Alignment.MiddleCentre));
        node.SetActive(false);
        return node.Add(new PicturePages
        {
            Strip = strip,
            Images = images,
            Dots = dots.Add(new NavigationDotHandler { NavigationDotTemplate = new Template<NavigationDot>(MakeDot) }),
        });
    }

    private static NavigationDot MakeDot()
    {
        var node = new Node("Dot");
        node.Rect.Centre(0, 0, 26, 26);
        return node.Add(new NavigationDot
        {
            Image = Surfaces.On(node, new FlatPart(SKColors.White)),
            Button = node.Add<VelkoButton>(),
            DisabledColor = SKColors.White.WithAlpha(77),
            ActiveScale = 1.5f,
        });
    }
}
