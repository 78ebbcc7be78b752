/*
 * Puts the look's parts side by side on four pages. Sheet makes a backdrop and four panels, and
 * each panel is filled by its own method, in coordinates that start at the panel's top and run
 * left and right from its middle. ButtonStates only names each button's node after a state; Touch
 * later finds the buttons by these names and brings the states about. Home, More and Facts place
 * ready-made widgets with sample values.
 */
using Engine.Drawing;
using Engine.Hosting.Headless;
using Engine.Input;
using Engine.Scene;
using Engine.Typography;
using Engine.Widgets;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;

namespace Gallery.Scenes;

/// <summary>All parts of the look side by side, in the order of the design's own sheet.</summary>
internal static class LookScenes
{
    private const int Chapter = 15;
    /// <summary>
    /// Side of a cell; beds, links, number sizes and caption widths are reckoned from it, but the
    /// row positions in Cells are fixed and must be changed with it.
    /// </summary>
    private const float Cell = 118;

    public static GalleryScene[] List { get; } =
    [
        new("look-sheet", Sheet) { Play = Touch, Moments = [1] },
        new("look-home", Home) { Moments = [1] },
        new("look-more", More) { Moments = [1] },
        new("look-facts", Facts),
    ];

    private static void Sheet(Node page)
    {
        Backdrop.Make(page, Chapter, soft: true);
        // Tops and heights are chained with gaps of 16: 24 + 664 + 16 = 704, then 704 + 262 + 16 =
        // 982. A taller panel means moving those below it.
        Cells(Panel(page, "Cells", 24, 664));
        Tiles(Panel(page, "Tiles and daily results", 704, 262));
        ButtonStates(Panel(page, "Buttons", 982, 686));
        Pieces(Panel(page, "Parts", 1684, 848));
    }

    private static Node Panel(Node page, string title, float top, float height)
    {
        var face = ((Tone)Theme.Style.Colour.Porcelain).WithAlpha(0.8f);
        // Part takes the centre, so half the height is added: top 24 and height 664 give y 356.
        var panel = Surfaces.Part(page, new FlatPart(face, 44), 0, top + height / 2, 1130, height).Node;
        Texts.FromLeft(panel, title, Lettering.Display(36), 26, 41, 600);
        return panel;
    }

    private static void Cells(Node panel)
    {
        // Each entry is a text, a space and a CellLook name; a leading space, as in " Empty",
        // leaves the text empty.
        Row(panel, 137, "12 Given|+ Symbol| Empty|= Symbol| Selected|− Symbol|7 Filled|= Symbol|120 Filled");
        Row(panel, 333, "12 Correct|+ SymbolCorrect|7 Correct|= SymbolCorrect|19 Correct|+ Symbol|35 Hint|= Symbol|35 HintCorrect", links: 5);
        Row(panel, 529, "8 Wrong|X SymbolWrong|7 Wrong|= SymbolWrong|54 Wrong|/ Symbol|6 HintWrong|= Symbol| Empty");
    }

    private static void Row(Node panel, float y, string cells, int links = 0)
    {
        var parts = cells.Split('|');
        // Centre of the first cell: nine cells give -4 * 118 = -472, and the last lies at 472.
        var first = -(parts.Length - 1) / 2f * Cell;
        Surfaces.Part(panel, Parts.Bed([SKRect.Create(0, 0, parts.Length, 1)], Cell), 0, y, parts.Length * Cell, Cell);
        // The link runs from the centre of the first cell to that of the last linked one: 5 links
        // give a width of 4 * 118 = 472 around x -236.
        if (links > 0)
            Surfaces.Part(panel, Parts.Link, first + (links - 1) / 2f * Cell, y, (links - 1) * Cell, Cell * 0.56f);
        for (var i = 0; i < parts.Length; i++)
        {
            // Enum.Parse throws on a name that CellLook lacks, and an entry without a space fails
            // on index 1, so a slip in the row string stops the scene.
            var (text, look) = (parts[i].Split(' ')[0], Enum.Parse<CellLook>(parts[i].Split(' ')[1]));
            PutCell(panel, text, look, first + i * Cell, y);
            Texts.Centred(panel, Words(look), Lettering.Label(26), first + i * Cell, y + 103, Cell * 1.6f).Raw();
        }
    }

    private static void PutCell(Node panel, string text, CellLook look, float x, float y)
    {
        var style = Theme.Style.Cell;
        var isSign = look is CellLook.Symbol or CellLook.SymbolCorrect or CellLook.SymbolWrong;
        if (!isSign)
            Surfaces.Part(panel, Parts.Cell(look), x, y, Cell, Cell);
        // Must come before the size is chosen: an empty text would ask for style.Number[-1].
        if (text.Length == 0)
            return;

        // A share of the cell's side. X and / are matched first with sizes of their own, other
        // signs share one, and numbers go by length: 7 takes entry 0, 120 entry 2.
        var size = text switch
        {
            "X" => style.Sign.Times,
            "/" => style.Sign.Divide,
            _ => isSign ? style.Sign.Size : style.Number[text.Length - 1],
        };
        var lettering = Lettering.Number(size * Cell, style.States[look].Text);
        // Raised by half the foot, so the text is centred on the face above it; a foot of 0.1
        // would lift it by 0.1 * 118 / 2 = 5.9.
        Texts.Centred(panel, text, lettering, x, y - CellPart.FootOf(style, look) * Cell / 2, Cell).Raw().Align = HorizontalAlign.InkCentre;
    }

    /// <summary>
    /// Signs get no caption. The two hint results are spelt out, since lowercasing alone would give
    /// "hintcorrect".
    /// </summary>
    private static string Words(CellLook look) => look switch
    {
        CellLook.Symbol or CellLook.SymbolCorrect or CellLook.SymbolWrong => "",
        CellLook.HintCorrect => "hint right",
        CellLook.HintWrong => "hint wrong",
        _ => look.ToString().ToLowerInvariant(),
    };

    private static void Tiles(Node panel)
    {
        Tile(panel, "8", -470, lifted: false);
        Tile(panel, "42", -309, lifted: true);
        Surfaces.Part(panel, Parts.Socket(120), -149, 155, 108, 108);
        Surfaces.Part(panel, Parts.Cell(CellLook.Result, round: true), 40, 155, Cell, Cell);
        Surfaces.Part(panel, Parts.Cell(CellLook.Correct, round: true), 190, 155, Cell, Cell);
        Surfaces.Part(panel, Parts.Cell(CellLook.Wrong, round: true), 340, 155, Cell, Cell);
    }

    private static void Tile(Node panel, string number, float x, bool lifted)
    {
        // The face, number and offset below derive from this size, so a lifted tile grows as a
        // whole.
        var size = lifted ? 120 * Theme.Style.Tile.LiftedScale : 120;
        var face = size * Theme.Style.Tile.Face;
        var tile = Surfaces.Part(panel, Parts.Tile(size, lifted), x, 150, face, face).Node;
        // Middle of the part above the foot: a face of 100 with a foot of 0.1 gives y 45.
        Texts.Centred(tile, number, Lettering.Number(size * Theme.Style.Tile.Number), 0, face * (1 - Theme.Style.Tile.Foot) / 2, face)
            .Raw().Align = HorizontalAlign.InkCentre;
    }

    private static void ButtonStates(Node panel)
    {
        (ButtonKind Kind, string Text)[] rows = [(ButtonKind.Jade, "Play"), (ButtonKind.Honey, "Expert"), (ButtonKind.Porcelain, "Cancel")];
        string[] states = ["normal", "hover", "pressed", "disabled"];
        for (var column = 0; column < states.Length; column++)
        {
            var x = -411 + 268 * column;
            Texts.Centred(panel, states[column], Lettering.Label(26), x, 88, 240).Raw();
            for (var row = 0; row < rows.Length; row++)
                Name(Buttons.Raised(panel, rows[row].Kind, rows[row].Text, x, 172 + 142 * row, 244, 124), states[column]);
            Name(Buttons.Quiet(panel, "Not now", x, 588, 244, size: 38), states[column]);
        }

        // The name is the only link to Touch, which compares it with "disabled", "hover" and
        // "pressed"; a new word in states has no effect until Touch knows it.
        static void Name(Button button, string state) => button.Node.Name = state;
    }

    private static void Pieces(Node panel)
    {
        var colour = Theme.Style.Colour;
        CoinPills.Make(panel, -381, 128).Count.Text = "1250";
        Buttons.Square(panel, "settings", -105, 130);
        Buttons.Square(panel, "undo", 18, 130).Interactable = false;
        Buttons.Glass(panel, "eye", 129, 130);
        Plates.Badge(panel, colour.CoralDeep, 212, 130).Text = "3";
        Toggles.Make(panel, 333, 130).Off.SetActive(false);
        Toggles.Make(panel, 493, 130).On.SetActive(false);

        Event(panel, "daily-reward", "Free", -443).Dot.SetActive(true);
        Event(panel, "jigsaw", "09d 11h", -229);
        EventButtons.Rank(Event(panel, "race", "01d 07h", -15)).Text = "3";
        var ring = Rings.Chapter(panel, 240, 318);
        ring.Node.Rect.Scale = 0.31f;
        // The ring's share and its count are set apart and must be kept in step: 0.64 and 64/100.
        ring.Slider.SetValue(0.64f);
        ring.Count.Text = "64/100";
        Bars.Make(panel, Theme.Style.Progress.Gold, 446, 276, 206, 44).Value = 0.4f;
        Bars.Make(panel, Theme.Style.Progress.Water, 446, 334, 206, 32, onLight: true).Value = 0.62f;

        Plates.Make(panel, Parts.Toaster, "Not Enough Coins!", Lettering.Label(40, colour.Porcelain), -215, 502, 104, 60);
        var row = Surfaces.Part(panel, Parts.Row, -245, 660, 540, 126).Node;
        Surfaces.Art(row, "star", -198, 63, 88);
        Texts.FromLeft(row, "List row", Lettering.Label(40), 138, 63, 220);
        Texts.FromRight(row, "", Lettering.Count(40, colour.InkSoft), 36, 63, 160).Raw().Text = "1240";
        var card = Surfaces.Part(panel, Parts.Card(), 297, 612, 466, 196).Node;
        Numora.Look.Widgets.Cards.Plaque(card, "Title", Numora.Look.Widgets.Cards.Width);
        Buttons.Close(card);
        Texts.Centred(card, "Card text 40", Lettering.Label(40), 0, 110, 400);
    }

    private static EventButton Event(Node panel, string art, string label, float x)
    {
        var button = EventButtons.Make(panel, art, x, 308);
        button.Label.SetText(label);
        // Off unless the caller turns it on again, as Pieces does for the daily reward.
        button.Dot.SetActive(false);
        return button;
    }

    private static void Home(Node page)
    {
        Backdrop.Make(page, Chapter);
        Surfaces.Art(page, "wordmark", 0, 400, 760, 260);
        CoinPills.Make(page, -382, 108).Count.Text = "1250";
        string[] corner = ["settings", "medal", "profile", "no-ads"];
        for (var i = 0; i < corner.Length; i++)
            Buttons.Square(page, corner[i], 488 - 124 * i, 108);
        Buttons.Glass(page, "eye", 488, 228);
        Column(page, -456, ("daily-reward", "Free"), ("leaderboard", "03d 04h"), ("race", "Start"), ("teacup", "Games"));
        Column(page, 456, ("jigsaw", "09d 11h"), ("bonus-puzzle", "06h 20m"), ("ladder", "25/45"));
        // Made with the bare pattern; SetText then puts 148 in place of {0}.
        Buttons.Primary(page, "Relax Level {0}", 0, 1852).Label().SetText("Relax Level {0}", 148);
        Buttons.Expert(page, "Expert Level {0}", 0, 2076, height: 184).Label().SetText("Expert Level {0}", 12);
        Plates.TapLine(page, "Tap to continue", 2400);
    }

    private static void Column(Node page, float x, params (string Art, string Label)[] buttons)
    {
        for (var i = 0; i < buttons.Length; i++)
            EventButtons.Make(page, buttons[i].Art, x, 720 + 246 * i).Label.SetText(buttons[i].Label);
    }

    private static void More(Node page)
    {
        Backdrop.Make(page, Places.Duels, soft: true);
        DifficultyChip.Make(page, 50, 80).Show("Medium", 2);
        Offers.Owned(page, "item-hint", 235, 80).Count.Text = "3";
        Offers.Owned(page, "item-pick-hint", 445, 80).Count.Text = "2";
        TabSwitch.OnLandscape(page, 230, ("tab-duels", "Duels"), ("tab-daily", "Daily"), ("jigsaw", "Jigsaw")).Select(2, instant: true);
        Ribbons.Make(page, "League Promoted", ButtonKind.Jade, 430);
        Surfaces.Part(page, new RaysPart(SKColors.White.WithAlpha(89)), 0, 760, 840, 840);
        Lights.Glow(page, 0, 760, 300, Theme.Style.Colour.HoneyLight);
        Surfaces.Part(page, Parts.Bubble, 0, 760, 224, 224);
        Surfaces.Art(page, "hint", 0, 760, 130);
        Frames.Photo(page, Sprite.Load(Theme.PathOf("jigsaw/3-1-whale")), -380, 760, 240, 240);

        var card = Numora.Look.Widgets.Cards.Popup(page, "Special Pack", 1040, 700).Node;
        Frames.Window(card, Theme.Chapter(4), 0, 290, 852, 380);
        Offers.Seal(card, -400, 130).Text = "50%";
        Offers.OldPrice(card, -240, 580, 56).Text = "$12.48";
        Buttons.Primary(card, "$4.99", 170, 580, 420, 148);
        var row = Surfaces.Part(page, Parts.EventFace, 0, 1870, 1080, 140).Node;
        Offers.Tag(row, "50% off", ButtonKind.Coral);
        StepMarks.Make(Numora.Look.Widgets.Cards.Speech(page, 2070), 3, 136).Show(1);
        Numora.Look.Widgets.Cards.Sheet(page, 320, handle: true);
    }

    private static void Facts(Node page)
    {
        // The result is indexed by line: [0] is the text for Easy levels, and [1] below the one
        // for Lost.
        FactBoxes.Make(page, ButtonKind.Jade, "quest-levels", "Relax", 100, "Easy levels", "Medium levels", "Hard levels")[0].Text = "86";
        FactBoxes.Make(page, ButtonKind.Lilac, "tab-duels", "Duels", 640, "Won", "Lost", "Longest streak")[1].Text = "12";
        SunArc.Make(Surfaces.Part(page, Parts.PlumCard, 0, 1260, 400, 150).Node, 0, 106).Show(0.62f);
    }

    private static void Touch(HeadlessGame game, int picture)
    {
        foreach (var button in game.Host.Stage.Root.GetAllInChildren<Button>())
        {
            if (button.Node.Name == "disabled")
                button.Interactable = false;
            if (button.Node.Name is "hover" or "pressed")
                button.OnPointerEnter(new PointerEvent());
            // A pressed button has already been entered by the step above, so it gets both events
            // in the order a real pointer sends them.
            if (button.Node.Name == "pressed")
                button.OnPointerDown(new PointerEvent());
        }
    }
}
