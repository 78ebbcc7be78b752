/*
 * Holds the factories for the blocks of an equation (number, sign, place of the result) and for an
 * answer button. Each one makes a node, lays surfaces and text on it and hands them to its
 * component through required properties. The components then only set texts, switch nodes and run
 * animations. Equation blocks share one square size and the cell looks of the theme, while answers
 * have measures of their own.
 */
using Engine.Drawing;
using Engine.Drawing.Effects;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;
using Tolvane.Localisation;

namespace Numora.BonusPuzzle.Blocks;

/// <summary>The parts of an equation as on the boards of the levels, and the answers below it.</summary>
internal static class BlockTemplates
{
    public const float AnswerWidth = 510;
    public const float AnswerHeight = 350;

    private const float Size = EquationBlock.Size;
    private const float NumberSize = 0.56f;
    private const float LongNumberWidth = 0.8f;
    /// <summary>
    /// 1.8 * 170 = 306, so at full scale the circles reach well past the block. ExpandingCircle
    /// starts them at 0.55 of that, about 168, which is just within it.
    /// </summary>
    private const float CirclesSize = 1.8f * Size;
    private const float AnswerFoot = 16;
    private const float AnswerRadius = 64;
    private const float AnswerSize = 150;
    private const float AnswerBorder = 11;
    private const float TickSize = 68;

    private static StyleSheet Style => Theme.Style;

    /// <summary>
    /// The property makes a new Template at each read, unlike one held in an initialised property.
    /// The circle is added before the cell, and the number last.
    /// </summary>
    public static Template<BonusPuzzleEquationValueBlock> Value => new(() =>
    {
        var node = MakeNode("Number");
        var circle = AddCircle(node);
        AddCell(node, CellLook.Given);
        return node.Add(new BonusPuzzleEquationValueBlock
        {
            CanvasGroup = node.Add<CanvasGroup>(),
            Circle = circle,
            EquationText = AddNumber(node, CellLook.Given),
        });
    });

    public static Template<BonusPuzzleEquationSymbolBlock> Symbol => new(() =>
    {
        var node = MakeNode("Sign");
        return node.Add(new BonusPuzzleEquationSymbolBlock
        {
            CanvasGroup = node.Add<CanvasGroup>(),
            Text = Texts.Centred(node, "", Lettering.Number(0.66f * Size, Style.Cell.States[CellLook.Symbol].Text), 0, Size / 2, Size).Raw(),
        });
    });

    public static Template<BonusPuzzleEquationEmptyBlock> Empty => new(() =>
    {
        var node = MakeNode("Result");
        var circle = AddCircle(node);
        // Waiting and Found each gather their surfaces under one node, so the block can swap the
        // two states with one SetActive each.
        var waiting = Node.Filling("Waiting", node);
        // The blur sits on the cell's own node and not on Waiting, so the pane and the ring, its
        // siblings, are left out of it.
        AddCell(waiting, CellLook.Selected).Node.Add<Blur>(blur => blur.Radius = 8);
        // Alpha 51 of 255 is a fifth, and 0.88 * 170 is about 150, which leaves a rim of some 10
        // on each side.
        Surfaces.Part(waiting, new FlatPart(SKColors.White.WithAlpha(51), Style.Cell.Radius * Size), 0, Size / 2, 0.88f * Size, 0.88f * Size);
        Surfaces.Part(waiting, Parts.CellRing with { Ring = Style.Colour.Honey }, 0, Size / 2, Size, Size);
        var found = Node.Filling("Found", node);
        AddCell(found, CellLook.Correct);
        return node.Add(new BonusPuzzleEquationEmptyBlock
        {
            CanvasGroup = node.Add<CanvasGroup>(),
            Circle = circle,
            EmptyBlockBg = waiting,
            CorrectAnswerBg = found,
            AnswerText = AddNumber(node, CellLook.Correct),
        });
    });

    public static Template<BonusPuzzleEquationOptionBlock> Option => new(() =>
    {
        var node = new Node("Answer");
        node.Rect.Centre(0, 0, AnswerWidth, AnswerHeight);
        var face = Buttons.AddFace(node, ButtonKind.Porcelain, AnswerRadius, AnswerFoot, lightAllRound: true);
        var right = AddAnswer(face.Content, CellLook.Correct, isDashed: false);
        // A child of the right answer's surface, so it is switched on and off with it. Its middle
        // lies 510 / 2 - 66 = 189 right of the centre, so it ends at 223, inside the half width of
        // 255.
        Surfaces.Part(right, new TickPart(Style.Colour.Jade, 5), AnswerWidth / 2 - 66, 62, TickSize, TickSize);
        var wrong = AddAnswer(face.Content, CellLook.Wrong, isDashed: true);
        // The text is centred on the face without its foot: (350 - 16) / 2 = 167.
        var text = Texts.Centred(face.Content, "", Lettering.Number(AnswerSize), 0, (AnswerHeight - AnswerFoot) / 2, 400).Raw();
        var button = new AnswerButton { PlayTapAudio = false };
        var block = new BonusPuzzleEquationOptionBlock
        {
            OptionText = text,
            OptionButton = button,
            CorrectAnswerBg = right,
            IncorrectAnswerBg = wrong,
        };
        face.Follow(button);
        node.Add(button);
        // AnswerButton drops clicks while it is locked, and OnClick checks a flag of its own
        // besides.
        button.DoOnClick += block.OnClick;
        return node.Add(block);
    });

    /// <summary>A given answer lies over the face of its button.</summary>
    private static Node AddAnswer(Node face, CellLook look, bool isDashed)
    {
        // The looks passed in need a face, a foot and a border colour in the style: reading Value
        // throws where one is missing.
        var colours = Style.Cell.States[look];
        var part = new AnswerPart(colours.Face!.Value, colours.Foot!.Value, AnswerFoot, AnswerRadius, new Border(colours.Border!.Value, AnswerBorder), isDashed);
        return Surfaces.Part(face, part, 0, AnswerHeight / 2, AnswerWidth, AnswerHeight).Node;
    }

    private static Node MakeNode(string name)
    {
        var node = new Node(name);
        node.Rect.Centre(0, 0, Size, Size);
        return node;
    }

    private static PartView AddCell(Node block, CellLook look) => Surfaces.Part(block, Parts.Cell(look), 0, Size / 2, Size, Size);

    private static VelkoText AddNumber(Node block, CellLook look)
    {
        // The middle of the part above the foot. A foot share of 0.1 gives 85 - 8.5 = 76.5, half
        // of the 153 that remain of 170.
        var middle = Size / 2 - CellPart.FootOf(Style.Cell, look) * Size / 2;
        return Texts.Centred(block, "", Lettering.Number(NumberSize * Size, Style.Cell.States[look].Text), 0, middle, LongNumberWidth * Size).Raw();
    }

    private static ExpandingCircle AddCircle(Node block)
    {
        // Alpha starts at 0, so the circles stay unseen until Play. They have a CanvasGroup of
        // their own, apart from the one that fades the block.
        var view = Surfaces.Part(block, new CirclesPart(Style.Colour.HoneyLight), 0, Size / 2, CirclesSize, CirclesSize);
        return view.Node.Add(new ExpandingCircle { CanvasGroup = view.Node.Add<CanvasGroup>(group => group.Alpha = 0) });
    }
}
