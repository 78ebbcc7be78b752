/*
 * Builds the frame shared by the developer popups. Build covers the background, then makes the
 * list, the head and the answer plate in that order, so that the later ones lie over the scrolling
 * list. It returns the list node for the caller's rows and gives the popup its AnswerPlate and
 * AnswerText. Positions count from the middle of the page and are set twice, once for the usual
 * width and once through Wide for a wide window.
 */
using Engine.Drawing;
using Engine.Layout;
using Engine.Scene;
using Engine.Widgets;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.DeveloperTools;

namespace Numora.DeveloperTools;

/// <summary>The frame of the makers' popups: a head with the title, a list below it, and a line for answers. English only.</summary>
internal static class ToolPage
{
    private const float HeadHeight = 196;
    /// <summary>
    /// The common height of title and buttons in the head, measured from the top.
    /// </summary>
    private const float HeadLine = 116;
    private const float Margin = 40;
    private const float AnswerHeight = 120;
    /// <summary>
    /// The right edge of the rows, as x counts from the middle; WideHalf is the same for a wide
    /// window.
    /// </summary>
    private const float Half = CheatWidgets.RowWidth / 2;

    /// <summary>In a wide window rows are longer.</summary>
    private const float WideWidth = 1640;
    private const float WideHalf = WideWidth / 2;

    private static readonly SKColor Ground = new(0xF3, 0xEF, 0xF7);

    /// <summary>Answers the list.</summary>
    public static Node Build(DeveloperPopup popup, Node background, Node content, string title)
    {
        Cover(Node.Filling("Ground", background), Ground);
        var list = MakeList(content);
        MakeHead(popup, content, title);
        MakeAnswer(popup, content);
        return list;
    }

    /// <summary>A small button in the head, beside the one that closes.</summary>
    public static void AddToHead(Node content, string text, Action pressed)
    {
        var button = ToolWidgets.Button(text, ToolWidgets.Light);
        // The place is fixed, so a second button added this way would cover the first.
        button.Node.Rect.Top(Half - 240, HeadLine, 220, CheatWidgets.RowHeight).Wide(WideHalf - 240, HeadLine);
        button.DoOnClick += pressed;
        button.Node.SetParent(content);
    }

    private static void MakeHead(DeveloperPopup popup, Node content, string title)
    {
        var head = new Node("Head", content);
        head.Rect.TopStrip(0, HeadHeight);
        Cover(head, Theme.Style.Colour.Plum);
        // The text is aligned left in a box 600 wide, so in a wide window it starts at 300 - 820 -
        // 300 = -820, exactly the left edge of the rows.
        var label = Texts.Centred(head, "", Lettering.Display(64, Theme.Style.Colour.Porcelain), -200, HeadLine, 600).Raw().Wide(300 - WideHalf, HeadLine);
        label.Align = Engine.Typography.HorizontalAlign.Left;
        label.Text = title;
        var close = new Node("close");
        close.Rect.Top(Half - 15, HeadLine, CheatWidgets.RowHeight, CheatWidgets.RowHeight).Wide(WideHalf - 52, HeadLine);
        Surfaces.On(close, ToolWidgets.Light, catches: true);
        Surfaces.Art(close, "close", 0, CheatWidgets.RowHeight / 2, 56, Theme.Style.Colour.Porcelain);
        Buttons.On(close).DoOnClick += popup.CloseBtn;
        close.SetParent(head);
    }

    private static Node MakeList(Node content)
    {
        var window = new Node("Window", content);
        window.Rect.Fill(top: HeadHeight);
        var list = new Node("List", window);
        list.Rect.Place(new(0.5f, 1), default, new(CheatWidgets.RowWidth, 0));
        // With the pivot at the top, the list grows downwards as rows are added.
        list.Rect.Pivot = new(0.5f, 1);
        list.Rect.Wide((rect, _) => rect.SizeDelta = rect.SizeDelta with { X = WideWidth });
        list.Add<VerticalGroup>(group =>
        {
            group.ControlWidth = group.ExpandWidth = true;
            // The bottom padding of 40 + 120 = 160 lets the last row scroll clear of the answer
            // plate.
            group.Padding = new Margins(0, Margin, 0, Margin + AnswerHeight);
            group.Spacing = CheatWidgets.RowSpacing;
            group.ChildAlignment = Alignment.TopCentre;
        });
        // The height follows the rows, which the ScrollView needs to know how far it can go; the
        // width stays as set above.
        list.Add<SizeFitter>(fitter => fitter.FitWidth = false);
        var scroll = window.Add<ScrollView>(view => view.Content = list);
        // The bar keeps 63 to the right of the rows' edge in both widths.
        ListBar.Make(content, scroll, Half + 63, HeadHeight + Margin).Wide((rect, _) => rect.AnchoredPosition = rect.AnchoredPosition with { X = WideHalf + 63 });
        return list;
    }

    private static void MakeAnswer(DeveloperPopup popup, Node content)
    {
        var plate = popup.AnswerPlate = new Node("Answer", content);
        // Centred at 40 + 60 = 100 from the bottom, the plate covers 40 to 160, the strip that the
        // list's padding leaves free.
        plate.Rect.Bottom(0, Margin + AnswerHeight / 2, CheatWidgets.RowWidth, AnswerHeight);
        Surfaces.On(plate, new FlatPart(Theme.Style.Colour.PlumDeep, 18) { Border = new Border(Theme.Style.Colour.Honey, 4) });
        popup.AnswerText = Texts.Centred(plate, "", Lettering.Label(34, Theme.Style.Colour.Porcelain), 0, AnswerHeight / 2, CheatWidgets.RowWidth - 60, lines: 2).Raw();
        // Hidden until the popup has something to answer.
        plate.SetActive(false);
    }

    private static void Cover(Node node, SKColor colour) => node.Add<Image>(image =>
    {
        image.Colour = colour;
        image.CoversSides = true;
    });
}
