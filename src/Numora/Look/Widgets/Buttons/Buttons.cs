/*
 * Builds buttons as nodes with a look and a behaviour. The raised and square ones get a ButtonFace
 * from AddFace, then their label or picture on its Content; quiet and glass ones carry a lighter
 * look of their own. Finish then lets the look follow the behaviour and hangs the node under its
 * parent. Content has to be there before Finish, because following a button is what first gives
 * the ButtonInk parts on it their colour. Sizes and colours are read from the style sheet while a
 * button is built.
 */
using Engine.Drawing;
using Engine.Scene;
using Engine.Widgets;
using Numora.Look.Styles;
using Tolvane.Localisation;
using Tolvane.UI.Buttons;

namespace Numora.Look.Widgets;

/// <summary>
/// Makes the buttons of the game. <c>x</c> runs from the parent's middle, <c>y</c> down from its upper edge; both name the
/// button's middle. Every method takes the behaviour to use in place of a plain <see cref="VelkoButton"/>.
/// </summary>
internal static class Buttons
{
    private const float Large = 190;
    private const float Normal = 148;
    /// <summary>
    /// Matters only for heights above 124 and below 180, where a narrower button takes the small
    /// text.
    /// </summary>
    private const float Narrow = 480;
    private const float QuietHeight = 104;
    /// <summary>
    /// Foot and radius of a square are shares of its side: 104 gives a foot of 7.28 and a radius of
    /// 35.36.
    /// </summary>
    private const float SquareFoot = 0.07f;
    private const float SquareRadius = 0.34f;
    private const float SideMargin = 36;
    private const float IconGap = 0.25f;

    /// <summary>The one main action of a screen.</summary>
    public static VelkoButton Primary(
        Node parent, string text, float x, float y, float width = 780, float height = Large, string? icon = null, VelkoButton? button = null) =>
        Raised(parent, ButtonKind.Jade, text, x, y, width, height, icon, button);

    /// <summary>The second way to play.</summary>
    public static VelkoButton Expert(
        Node parent, string text, float x, float y, float width = 780, float height = Large, string? icon = null, VelkoButton? button = null) =>
        Raised(parent, ButtonKind.Honey, text, x, y, width, height, icon, button);

    /// <summary>Everything beside the main action.</summary>
    public static VelkoButton Second(
        Node parent, string text, float x, float y, float width, float height = Normal, string? icon = null, VelkoButton? button = null) =>
        Raised(parent, ButtonKind.Porcelain, text, x, y, width, height, icon, button);

    public static VelkoButton Raised(
        Node parent, ButtonKind kind, string text, float x, float y, float width, float height = Normal, string? icon = null, VelkoButton? button = null)
    {
        // Height picks radius and text size together, so a caller who changes the height may also
        // change the lettering.
        var (radius, size) = ShapeOf(width, height);
        var node = new Node(text);
        node.Rect.Top(x, y, width, height);
        var face = AddFace(node, kind, radius, Theme.Style.Button.Foot);
        AddLabel(face.Content, text, size);
        if (icon != null)
            AddIcon(face.Content, icon, size * 1.15f);
        // Comes after label and icon: Follow inks only what already stands on the face, and later
        // additions would wait for the next change of kind or off state.
        return Finish(node, face, parent, button);
    }

    /// <summary>A square with a picture: back, settings, undo. "back" and "close" are what Escape presses.</summary>
    public static VelkoButton Square(
        Node parent, string art, float x, float y, float size = 104, ButtonKind kind = ButtonKind.Porcelain, VelkoButton? button = null)
    {
        var node = new Node(art);
        node.Rect.Top(x, y, size, size);
        var face = AddFace(node, kind, size * SquareRadius, size * SquareFoot, light: 4, small: true);
        // A glyph takes half the side and a picture in its own colours 0.6 of it, so 52 or 62.4 on
        // a side of 104.
        AddPicture(face.Content, art, size * (Theme.IsGlyph(art) ? 0.5f : 0.6f)).Node.Name = "Icon";
        var square = Finish(node, face, parent, button);
        // Set for every square, so a behaviour passed in loses whatever value it had here.
        square.IsWayOut = art is "back" or "close";
        return square;
    }

    /// <summary>Stands on the upper right corner of a card.</summary>
    public static VelkoButton Close(Node card, VelkoButton? button = null)
    {
        var close = Square(card, "close", 0, 0, 104, ButtonKind.Coral, button);
        // Replaces the place that Square gave from 0, 0, which counts from the parent's middle and
        // not from its corner.
        close.Node.Rect.Place(new(1, 1), new(-22, -8), new(104, 104));
        return close;
    }

    /// <summary>An underlined text that only shows its shape under the pointer.</summary>
    public static VelkoButton Quiet(
        Node parent, string text, float x, float y, float width = 420, bool onDark = false, float size = 47, VelkoButton? button = null)
    {
        var node = new Node(text);
        node.Rect.Top(x, y, width, QuietHeight);
        var colour = onDark ? Theme.Style.Colour.Porcelain : Theme.Style.Button.Quiet.Text;
        // The margin goes off both sides, so a width of 420 leaves 348 for the text. The colour is
        // chosen here once, as this label carries no ButtonInk.
        var label = Texts.Centred(node, text, Lettering.Label(size, colour), 0, QuietHeight / 2, width - 2 * SideMargin);
        var look = node.Add(new QuietFace { Label = label });
        return Finish(node, look.Follow, parent, button);
    }

    /// <summary>A round see-through button over the landscape.</summary>
    public static VelkoButton Glass(Node parent, string glyph, float x, float y, float size = 84, VelkoButton? button = null)
    {
        var node = new Node(glyph);
        node.Rect.Top(x, y, size, size);
        // The surface has to catch the pointer, as nothing else here is asked to.
        Surfaces.On(node, Parts.Glass, catches: true);
        Surfaces.Art(node, glyph, 0, size / 2, size * 0.56f, Theme.Style.Colour.Porcelain).Node.Name = "Icon";
        return Finish(node, node.Add<PressScale>().Follow, parent, button);
    }

    /// <summary>Makes any node a button that yields a little when pressed; the node needs a graphic that catches the pointer.</summary>
    public static VelkoButton On(Node node, VelkoButton? button = null)
    {
        // A PressScale already on the node is used again, so that two of them do not both answer
        // the same press.
        var look = node.Get<PressScale>() ?? node.Add<PressScale>();
        button ??= new VelkoButton();
        // Follows before the button is added, since the node may already be in the tree and the
        // first state would otherwise be missed. Unlike Finish, this leaves the node where it is.
        look.Follow(button);
        return node.Add(button);
    }

    /// <summary>
    /// Finds a hidden text too. Throws for a button that shows only a picture, such as those from
    /// Square.
    /// </summary>
    public static VelkoText Label(this Button button) =>
        button.Node.GetInChildren<VelkoText>(inactive: true) ?? throw new InvalidOperationException($"'{button.Node.Name}' has no text.");

    /// <summary>
    /// Only for buttons whose node carries a ButtonFace; those from Quiet and Glass throw.
    /// </summary>
    public static ButtonFace Face(this Button button) =>
        button.Node.Get<ButtonFace>() ?? throw new InvalidOperationException($"'{button.Node.Name}' is not raised.");

    /// <summary>
    /// Keep Content ahead of Kind in the initialiser, which assigns in the order written: a changed
    /// Kind inks the content at once and needs the node to be there.
    /// </summary>
    internal static ButtonFace AddFace(Node node, ButtonKind kind, float radius, float foot, float light = 5, bool small = false, bool lightAllRound = false) =>
        node.Add(new ButtonFace
        {
            Content = new Node("Face", node),
            Radius = radius,
            Foot = foot,
            Light = light,
            IsSmall = small,
            LightAllRound = lightAllRound,
            Kind = kind,
        });

    internal static VelkoButton Finish(Node node, ButtonFace face, Node parent, VelkoButton? button) =>
        Finish(node, face.Follow, parent, button);

    // The node joins the tree last, so that the button's first state finds its look listening.
    internal static VelkoButton Finish(Node node, Action<Button> follow, Node parent, VelkoButton? button)
    {
        button ??= new VelkoButton();
        follow(button);
        node.Add(button);
        node.SetParent(parent);
        return button;
    }

    private static (float Radius, float TextSize) ShapeOf(float width, float height)
    {
        var (radius, size) = (Theme.Style.Radius, Theme.Style.Type.Size);
        // The first arm that fits wins. 190 takes the large shape; 148 takes the normal one, with
        // small text below a width of 480; 120 to 124 has the normal radius but small text at any
        // width; 104 falls through to the small shape.
        return height switch
        {
            >= 180 => (radius.BigButton, size.ButtonLarge),
            > 124 => (radius.Button, width < Narrow ? size.ButtonSmall : size.Button),
            >= 120 => (radius.Button, size.ButtonSmall),
            _ => (radius.SmallButton, size.ButtonSmall),
        };
    }

    private static void AddLabel(Node content, string text, float size)
    {
        var label = Texts.Centred(content, text, Lettering.Display(size), 0, 0, 0);
        // The label is made with no width and stretched here, so it follows the face: 780 leaves
        // 708 between the margins.
        label.Node.Rect.Fill(left: SideMargin, right: SideMargin);
        label.Node.Add<ButtonInk>();
    }

    private static void AddIcon(Node content, string art, float size)
    {
        var icon = AddPicture(content, art, size).Node;
        // The label was added before the icon, so the icon is moved ahead of it before the two are
        // set in a line.
        icon.SetFirst();
        Plates.Keep(icon, size);
        // The gap grows with the icon, not the text: text of 40 gives an icon of 46 and a gap of
        // 11.5.
        Plates.Line(content, SideMargin, size * IconGap);
    }

    private static Image AddPicture(Node content, string art, float size)
    {
        var picture = Surfaces.Art(content, art, 0, 0, size);
        picture.Node.Rect.Centre(0, 0, size, size);
        // The name is kept only for glyphs, which ButtonInk draws again in the ink of the state.
        // With null it leaves the colours alone and fades the picture when the button is off.
        picture.Node.Add(new ButtonInk { Glyph = Theme.IsGlyph(art) ? art : null });
        return picture;
    }
}
