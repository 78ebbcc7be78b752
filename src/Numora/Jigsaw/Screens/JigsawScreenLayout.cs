/*
 * Builds the node tree of the jigsaw screen and of the gallery of finished pictures. The tall
 * window uses fixed places; the wide one works out its places from the frame width, through
 * WidePicture for the size of the picture and ColumnX for the column beside it. The board and the
 * gallery are separate nodes in the same content, so the screen can swap one for the other while
 * header and boxes stay. MakeFillButton and DarkBar can also be used from outside.
 */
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
using Numora.Screens.TopBars;
using SkiaSharp;
using Tolvane.Screens;
using Tolvane.UI.Buttons;
using Tolvane.UI.Widgets;

namespace Numora.Jigsaw.Screens;

/// <summary>
/// Boxes above, the picture in the middle, the buttons below; in a wide window the picture at the left, and all the rest in a
/// column beside it.
/// </summary>
internal static class JigsawScreenLayout
{
    /// <summary>Of a finished picture.</summary>
    public const float PageSize = 860;

    /// <summary>
    /// From here to PageFrame the values belong to the tall window, apart from the page frame,
    /// which both use.
    /// </summary>
    private const float PictureY = 1232;
    private const float PictureSize = 964;
    private const float BarY = 1838;
    private const float BarWidth = 1080;
    private const float ButtonsY = 2052;
    private const float FillTextSize = 68;
    private const float ToasterY = 2250;
    private const float PageFrame = 22;
    private const float WideToasterY = 1216;

    private const float WideColumn = 620;
    private const float WideGap = 56;
    private const float WideLargestPicture = 1080;
    private const float WideMiddle = 740;
    private const float WideBoxesY = 522;
    private const float WideBoxesHeight = 700;
    private const float WideBarY = 934;
    private const float WideFillY = 1090;
    private const float WideFillHeight = 156;

    /// <summary>Leaves the count of hundreds of pieces its corner.</summary>
    private const float WideFillTextSize = 60;
    private const float WidePowerUpY = 1248;
    private const float WidePowerUpHeight = 120;

    public static ITemplate Template => ScreenTemplate.Of<JigsawScreen>((screen, background, content) =>
    {
        Backdrop.Make(background, ChaptersProgressManager.ShownIndex, soft: true);
        AddHeader(screen, content);
        // Boxes lie outside GameBoard, because they stay visible when the board is switched off
        // after the event.
        screen.Boxes = Surfaces.Part(content, Parts.Card(), 0, 461, BarWidth, 342).Node;
        PlaceBoxes(screen.Boxes, isAlone: false);
        screen.RewardBoxes = RewardBoxRow.Make(screen.Boxes, 146, 207, new BoxColumn(-176, 348, 134, 109));
        screen.GameBoard = Node.Filling("GameBoard", content);
        AddButtons(screen, screen.GameBoard);
        screen.EventCompletedContent = MakePages(content);
    });

    /// <param name="isAlone">Without bar and buttons below them.</param>
    public static void PlaceBoxes(Node boxes, bool isAlone) => boxes.Rect.Wide((rect, frame) =>
        rect.Below(ColumnX(frame), isAlone ? WideMiddle : WideBoxesY, WideColumn, WideBoxesHeight));

    /// <summary>What to press to place pieces, with the count of them on its corner.</summary>
    public static JigsawFillButton MakeFillButton(Node parent, float x, float y, float width, HintLine toaster)
    {
        // Made here and passed to Buttons.Primary, which puts it on a node; button.Node can be
        // used only after that call.
        var button = new JigsawFillButton { Toaster = toaster, IsDefault = true };
        Buttons.Primary(parent, "Place a piece", x, y, width, icon: "piece", button: button);
        var label = button.Label();
        button.Node.Add(new ShapeFollower { Follow = stage => label.FontSize = stage.IsWide ? WideFillTextSize : FillTextSize });
        // The badge sits 26 inside the right end of the tall button: a width of 716 gives x = 332,
        // a width of 800 gives 374.
        button.CountText = Plates.Badge(button.Node, Theme.Style.Colour.CoralDeep, width / 2 - 26, 10, 46);
        button.CountText.Node.Parent!.Rect.HangOn(1, width);
        button.Breath = button.Node.Add(new Breath { Every = 1.2f });
        // Still until JigsawFillButton.Initialize, since only then is there a controller to ask
        // whether there are pieces.
        button.Breath.Enabled = false;
        return button;
    }

    private static void AddHeader(JigsawScreen screen, Node content)
    {
        EventRow.Back(content).DoOnClick += screen.OnBackBtnClick;
        EventRow.Info(content).DoOnClick += screen.OnInfoButtonClick;
        screen.EventNameText = EventRow.Title(content, "", 72, 96);
        screen.TimerText = Plates.Time(content, 0, 194);
        // The text's parent is the plate behind it; moving that takes both along.
        EventRow.PlaceTime(screen.TimerText.Node.Parent!);
    }

    /// <summary>A bar on a chip.</summary>
    public static Slider DarkBar(Node chip, Tone fill, float x, float width, float height)
    {
        // The bar lies at 38, half the height of the 76 high chip that AddButtons makes. A chip of
        // another height would need another value.
        var bar = Bars.Make(chip, fill, x, 38, width, height);
        bar.Node.Get<PartView>()!.Part = new FlatPart(Theme.Style.Colour.PlumDeep);
        return bar;
    }

    private static void AddButtons(JigsawScreen screen, Node board)
    {
        var track = Surfaces.Part(board, Parts.Chip, 0, BarY, BarWidth, 76)
            .Wide((rect, frame) => rect.Below(ColumnX(frame), WideBarY, WideColumn, 76)).Node;
        // Bar and text share the chip without touching. Tall, the bar ends at -100 + 431 = 331 and
        // the text starts at 443 - 80 = 363; wide, the bar ends at 144 and the text starts at 146.
        screen.Progress = DarkBar(track, Theme.Style.Progress.Piece, -100, 862, 44).Wide(-74, 38, 436, 44);
        screen.ProgressText = Texts.Centred(track, "", Lettering.Count(42), 443, 38, 160).Wide(226, 38).Raw();
        // One hint line serves both the fill button and the power-up, so it is made before them.
        // It hangs on the content to re-parent, not on the board.
        var toaster = HintLine.Make(screen.ContentToReParent!, ToasterY)
            .Wide((rect, _) => rect.Below(PictureX, WideToasterY));
        screen.FillButton = MakeFillButton(board, -182, ButtonsY, 716, toaster)
            .Wide((rect, frame) => rect.Below(ColumnX(frame), WideFillY, WideColumn, WideFillHeight));
        screen.JigsawMultiplierPowerUp = PowerUpLayout.Large(board, 375, ButtonsY, toaster)
            .Wide((rect, frame) => rect.Below(ColumnX(frame), WidePowerUpY, WideColumn, WidePowerUpHeight));
        // Above the buttons, from which the tiles set out.
        screen.Puzzle = PuzzleLayout.Make(board, PictureY, PictureSize)
            .Wide((rect, frame) => rect.Below(PictureX, WideMiddle, WidePicture(frame), WidePicture(frame)));
    }

    private static PicturePages MakePages(Node content)
    {
        var node = new Node("Completed", content);
        // In a wide window the pages take exactly the place of the puzzle they replace.
        node.Rect.Top(0, 1440, Theme.Style.Canvas.Width, 1500)
            .Wide((rect, frame) => rect.Below(PictureX, WideMiddle, WidePicture(frame), WidePicture(frame)));
        node.Add<HitArea>();
        var strip = Node.Point("Strip", node);
        // One frame for each puzzle the calendar allows, with a blank picture until Show fills it.
        // A page is 980 wide and a picture 860, which leaves 120 between neighbours.
        var images = Enumerable.Range(0, JigsawCalendar.Puzzles)
            .Select(i => Frames.Photo(strip, JigsawPictures.Blank, i * PicturePages.PageWidth, 0, PageSize, PageSize, PageFrame))
            .ToList();
        for (var i = 0; i < images.Count; i++)
            Hang(images[i].Node.Parent!, i);
        var dots = new Node("Dots", node);
        // Half a picture is 430 and half this node 750, so at 560 from the middle the dots are
        // clear of the picture and still inside the node.
        dots.Rect.Centre(0, -560, 600, 60);
        dots.Add<HorizontalGroup>(group => (group.Spacing, group.ChildAlignment) = (28, Alignment.MiddleCentre));
        // Hidden until JigsawScreen has loaded the pictures.
        node.SetActive(false);
        var pages = new PicturePages
        {
            Strip = strip,
            Images = images,
            Dots = dots.Add(new NavigationDotHandler { NavigationDotTemplate = new Template<NavigationDot>(MakeDot) }),
        };
        // Tells the pages when the window changes shape: the places on the wall come from Hang
        // below, but the strip, dots and buttons have to be switched by PicturePages.
        node.Add(new ShapeFollower { Follow = stage => pages.Hang(onWall: stage.IsWide) });
        return node.Add(pages);
    }

    /// <summary>In a wide window two pictures hang above three, together as wide as the frame of the puzzle.</summary>
    private static void Hang(Node picture, int index) => picture.Rect.Wide((rect, frame) =>
    {
        const float Gap = 28;
        var (width, size) = (WidePicture(frame) + 2 * PuzzleLayout.Border, rect.SizeDelta);
        // A width of 1000 gives 486 for each upper picture and about 315 for each lower one; with
        // their gaps of 28 both rows fill the width.
        var (upper, lower) = ((width - Gap) / 2, (width - 2 * Gap) / 3);
        var (isAbove, shape) = (index < 2, size.Y / size.X);
        // Scaled, not resized, so the frame shrinks together with its picture.
        rect.Scale = (isAbove ? upper : lower) / size.X;
        // Upper pictures stand half a step to either side of the middle, the lower ones at -1, 0
        // and 1 steps, which fits indices 0 to 4. Each row is moved by half the other row's height
        // plus half the gap, so the rows lie 28 apart and the whole is centred.
        rect.AnchoredPosition = isAbove
            ? new((index - 0.5f) * (upper + Gap), (lower * shape + Gap) / 2)
            : new((index - 3) * (lower + Gap), -(upper * shape + Gap) / 2);
    });

    /// <summary>
    /// What the column, the gap and the puzzle's two borders leave of the frame, up to 1080. A
    /// frame of 1600 leaves 924 less both borders.
    /// </summary>
    private static float WidePicture(float frame) => Math.Min(frame - WideColumn - WideGap - 2 * PuzzleLayout.Border, WideLargestPicture);

    /// <summary>Picture and column stand together on the middle.</summary>
    private static float PictureX => -(WideColumn + WideGap) / 2;

    /// <summary>
    /// The column's middle. For a picture of 900 it is 478 plus the border, so the column starts at
    /// 168 plus the border; the framed picture ends at 112 plus the border, which leaves the gap of
    /// 56. PictureX and this value must change together, or the pair is no longer centred.
    /// </summary>
    private static float ColumnX(float frame) => (WidePicture(frame) + WideGap) / 2 + PuzzleLayout.Border;

    private static NavigationDot MakeDot()
    {
        // Has no parent yet, as it serves as the template's product for the dot handler.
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
