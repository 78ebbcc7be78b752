using Engine.Drawing;
using Engine.Scene;
using Numora.Look.Painters;
using SkiaSharp;
using Tolvane.Localisation;
using Tolvane.UI.Buttons;

namespace Numora.Look.Widgets;

/// <summary>Cards of popups and speech. <c>top</c> is the card's upper edge; places on the card count from there.</summary>
internal static class Cards
{
    public const float Width = 940;

    private const float PlaqueHeight = 124;

    /// <summary>The card's middle below that of its room, since its title stands on its upper edge.</summary>
    public const float BelowMiddle = 28;
    private const float PlaqueFoot = 10;

    private const float PlaqueMargin = 2 * 70;

    // The close button must stay 40 away.
    private const float PlaqueMarginWithClose = 2 * 114;
    private const float SharedSize = 400;
    private const float SharedCorner = 110;
    private static readonly float[] TitleSizes = [68, 60, 56];

    /// <summary>A popup's card before a darkened background.</summary>
    public static Card Popup(Node background, Node content, string title, float top, float height, float width = Width)
    {
        Dim(background);
        return Popup(content, title, top, height, width);
    }

    /// <summary>A popup's card with a title plaque and a close button.</summary>
    public static Card Popup(Node content, string title, float top, float height, float width = Width)
    {
        var card = Plain(content, top, height, width);
        return new Card(card, Plaque(card, title, width, hasClose: true), Buttons.Close(card));
    }

    /// <summary>A card that is closed by a button or tap of its own.</summary>
    public static Node Plain(Node content, float top, float height, float width = Width)
    {
        Centre(content, top + height / 2);
        return OnScreen(content, top, height, width);
    }

    /// <summary>A card among other parts of a screen.</summary>
    public static Node OnScreen(Node content, float top, float height, float width = Width)
    {
        var card = Surfaces.Part(content, Parts.Card(), 0, top + height / 2, width, height, catches: true).Node;
        card.Add<CardEntrance>();
        return card;
    }

    /// <summary>
    /// In a wide window the card stands in the middle of the room above the banner, and takes everything on the content along.
    /// </summary>
    /// <param name="middle">Of the card, from the content's upper edge.</param>
    public static void Centre(Node content, float middle) => content.Rect.Wide((rect, _) =>
    {
        // Half of the room's height lower, and so much higher.
        (rect.AnchorMin, rect.AnchorMax) = (new(0, -0.5f), new(1, 0.5f));
        rect.AnchoredPosition = new(0, middle - BelowMiddle);
    });

    /// <summary>
    /// A card that lies on a screen. However large it is, it is there at once: all of them share one small picture, stretched
    /// between its corners. Low ones are better painted: their colours would jump in the middle.
    /// </summary>
    public static Node Long(Node parent, float top, float width, float height)
    {
        var card = new Node("Card", parent);
        card.Rect.Top(0, top + height / 2, width, height);
        var (part, size) = (Parts.Card(), new SKSize(SharedSize, SharedSize));
        var edge = part.Reach(size);
        var face = new Node("Face", card);
        face.Rect.Fill(-edge, -edge, -edge, -edge);
        face.Add<Image>(image =>
        {
            image.Sprite = Theme.Current.Pictures.Find(part, size);
            image.Type = ImageType.Sliced;
            image.Border = new SKRect(edge + SharedCorner, edge + SharedCorner, edge + SharedCorner, edge + SharedCorner);
            image.RaycastTarget = false;
        });
        return card;
    }

    /// <summary>Titles a card on its upper edge.</summary>
    public static VelkoText Plaque(Node card, string title, float cardWidth, bool hasClose = false)
    {
        var plaque = Surfaces.Part(card, Parts.Plaque, 0, 0, 400, PlaqueHeight).Node;
        plaque.Name = "Plaque";
        var label = Texts.Centred(plaque, title, Lettering.Display(TitleSizes[0], Theme.Style.Colour.Porcelain), 0, 0, 0);
        label.Node.Rect.Fill(left: 70, right: 70, bottom: PlaqueFoot);
        plaque.Add(new HugText { Label = label, Padding = 70, MaxWidth = cardWidth - (hasClose ? PlaqueMarginWithClose : PlaqueMargin), Sizes = TitleSizes });
        return label;
    }

    /// <summary>The card in which the game speaks to the player.</summary>
    public static Node Speech(Node parent, float y, float height = 190)
    {
        var card = Surfaces.Part(parent, Parts.Card(60) with { Shadow = Parts.Cast(Theme.Style.Shadow.Board) }, 0, y, Width, height).Node;
        card.Name = "Speech";
        return card;
    }

    /// <summary>
    /// A sheet that rises from the lower edge. One that can be put away has a handle. In a wide window it is a card in the
    /// middle, as all others are.
    /// </summary>
    public static Node Sheet(Node content, float height, bool handle)
    {
        var sheet = new Node("Sheet", content);
        sheet.Rect.Bottom(0, height / 2, Theme.Style.Canvas.Width, height)
            .Wide((rect, _) => rect.Centre(0, -BelowMiddle, Theme.Style.Canvas.Width, height));
        var face = Surfaces.On(sheet, Parts.Sheet, catches: true);
        var grip = Surfaces.Part(sheet, new FlatPart(Theme.Style.Colour.Biscuit), 0, 26, 112, 12).Node;
        sheet.Add(new ShapeFollower
        {
            Follow = stage =>
            {
                face.Part = stage.IsWide ? Parts.Card() : Parts.Sheet;
                grip.SetActive(handle && !stage.IsWide);
            },
        });
        sheet.Add<SheetEntrance>();
        return sheet;
    }

    /// <summary>Darkens everything behind a popup and keeps the pointer from it.</summary>
    public static Image Dim(Node background, float? opacity = null)
    {
        var node = Node.Filling("Dim", background);
        var dim = node.Add<Image>(image =>
        {
            image.Colour = Theme.Style.Colour.PlumDeep.WithAlpha((byte)(255 * (opacity ?? Theme.Style.Scene.Dim)));
            image.CoversSides = true;
        });
        node.Add(new DarkLayer { Image = dim });
        return dim;
    }
}

/// <summary>A popup's card: its node carries the content.</summary>
internal sealed record Card(Node Node, VelkoText Title, VelkoButton Close);
