/*
 * Builds the controls of the developer lists in code: buttons, text fields, switches, dropdowns
 * and plain lines of text. For wraps the four control builders as templates in a CheatWidgets for
 * one list. Each of those builders starts from MakeNode, which sets the row size and the face, and
 * then adds its labels and behaviour; Line makes its own node directly under the list. Colours
 * come from the theme's style.
 */
using Engine.Scene;
using Engine.Typography;
using Engine.Widgets;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.DeveloperTools;
using Tolvane.Localisation;
using Tolvane.UI.Buttons;
using Tolvane.UI.Widgets;

namespace Numora.DeveloperTools;

/// <summary>What the makers' lists consist of: flat and quick to read. A group gives each its width.</summary>
internal static class ToolWidgets
{
    private const float Height = CheatWidgets.RowHeight;
    private const float Radius = 18;
    private const float Margin = 26;
    private const float TextSize = 36;

    private static readonly SKColor Edge = new(0xB9, 0xAF, 0xC6);

    /// <summary>Buttons on the dark head.</summary>
    public static FlatPart Light => new(Theme.Style.Colour.PlumLight, Radius);

    /// <summary>
    /// Read from the style at each use, not kept, so a control takes the colours that hold when it
    /// is built.
    /// </summary>
    private static Colours Colour => Theme.Style.Colour;

    /// <param name="page">Lists of choices open over it.</param>
    public static CheatWidgets For(Node list, Node page) => new(
        list,
        new Template<VelkoButton>(() => Button("")),
        new Template<InputField>(InputField),
        new Template<CommonUiToggle>(Toggle),
        new Template<Dropdown>(() => Dropdown(page)));

    public static VelkoButton Button(string text, Part? face = null)
    {
        var node = MakeNode("Button", face ?? new FlatPart(Colour.Plum, Radius));
        var label = Texts.Centred(node, "", Lettering.Display(TextSize, Colour.Porcelain), 0, 0, 0).Raw();
        label.Node.Rect.Fill(left: 8, right: 8);
        label.Text = text;
        return Buttons.On(node);
    }

    public static InputField InputField()
    {
        var node = MakeNode("Field", Field(isInUse: false));
        // Hint and typed text get the same margins, so that what is typed begins where the hint
        // stood.
        var hint = Label(node, Colour.InkSoft, Margin);
        return node.Add<InputField>(field =>
        {
            field.Label = Label(node, Colour.Ink, Margin);
            field.Placeholder = hint.Node;
            node.Add(new FieldEdge(field));
        });
    }

    public static CommonUiToggle Toggle()
    {
        var node = MakeNode("Switch", new FlatPart(SKColors.White, Radius) { Border = new Border(new(0xD6, 0xCC, 0xE0), 4) });
        // The text stops 180 from the right edge. The switch is 148 wide around a point 100 from
        // that edge, so it reaches from 26, the usual margin, to 174.
        Label(node, Colour.Ink, 180);
        var toggle = Toggles.Make(node, 0, 0);
        toggle.Button.Node.Rect.Place(new(1, 0.5f), new(-100, 0), new(148, 84));
        return node.Add(new CommonUiToggle { ButtonToggle = toggle.Button, OnToggleObject = toggle.On, OffToggleObject = toggle.Off });
    }

    public static Dropdown Dropdown(Node page)
    {
        var node = MakeNode("Choice", new FlatPart(new SKColor(0xE4, 0xDC, 0xEE), Radius) { Border = new Border(Edge, 4) });
        // The arrow, 44 wide around a point 38 from the right edge, reaches 60 inwards, so the
        // caption stops at 66.
        var caption = Label(node, Colour.Ink, 66);
        var arrow = Surfaces.Art(node, "next", 0, 0, 44, Colour.Plum).Node.Rect;
        arrow.Place(new(1, 0.5f), new(-38, 0), new(44, 44));
        arrow.RotationZ = -90;
        var dropdown = node.Add(new Dropdown { Caption = caption });
        Buttons.On(node).DoOnClick += () => ChoiceList.Open(dropdown, page);
        return dropdown;
    }

    public static FlatPart Field(bool isInUse) =>
        new(SKColors.White, Radius) { Border = new Border(isInUse ? Colour.Plum : Edge, 4) };

    /// <summary>A line of text in a list.</summary>
    public static VelkoText Line(Node list, float size = TextSize)
    {
        var node = new Node("Line", list);
        // The row grows with the letters: at size 36 it is 61.2 high.
        node.Rect.Top(0, 0, CheatWidgets.RowWidth, size * 1.7f);
        return Label(node, Colour.Ink, 0, size);
    }

    private static Node MakeNode(string name, Part face)
    {
        var node = new Node(name);
        node.Rect.Top(0, 0, CheatWidgets.RowWidth, Height);
        Surfaces.On(node, face, catches: true);
        return node;
    }

    private static VelkoText Label(Node node, SKColor colour, float right, float size = TextSize)
    {
        var label = Texts.Centred(node, "", Lettering.Label(size, colour), 0, 0, 0).Raw();
        label.Align = HorizontalAlign.Left;
        // A right margin of 0 drops the left one too: the text of Line begins at the very edge,
        // while that of the controls is inset by 26.
        label.Node.Rect.Fill(left: right == 0 ? 0 : Margin, right: right);
        return label;
    }
}
