/*
 * Builds the node trees of the board's cells, one template for each kind, and hands the finished
 * parts to the cell's view. The root node keeps the cell's place, while pulses and shakes move a
 * node inside it. Parts are anchored by Share as fractions of their parent, so resizing the root
 * resizes them too. Parts that depend on the cell's state are built at once but start inactive,
 * and the view holds references to them. BoardTemplate passes the templates on to the board.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;

namespace Numora.Board;

/// <summary>How the cells are built. Every part is a share of its cell, so that a cell can take any size.</summary>
internal static class CellTemplates
{
    private const float PulseScale = 1.12f;

    /// <summary>A link is this thick and reaches this far under both neighbours.</summary>
    private const float LinkThickness = 0.56f;
    private const float LinkReach = 0.12f;

    private const float ResultRise = 0.085f;
    private const float TickSize = 0.31f;

    private const float RingFade = 0.45f;
    private const float MarkFade = 0.25f;
    private const float MarkGrowth = 0.05f;

    /// <summary>
    /// Made anew on each read, so a plate takes its colours from the theme in use when its cell is
    /// built.
    /// </summary>
    private static FlatPart TotalPlate => new(Theme.Style.Colour.PlumDeep) { Border = new Border(Theme.Style.Colour.PlumLight, 3) };

    private static Motion Motion => Theme.Style.Motion;

    public static Template<EmptyCellView> Empty { get; } = new(() => new Node("Empty").Add<EmptyCellView>());

    public static Template<FixedCellView> Number { get; } = new(() =>
    {
        var node = new Node("Number");
        var face = Face(node);
        return node.Add(new FixedCellView
        {
            Face = face,
            ContentText = face.Text,
            ScaleAnimation = Pulse(node, face.Node),
            FadingAnimation = Fading(node),
        });
    });

    public static Template<FixedCellView> Sign { get; } = new(() =>
    {
        var node = new Node("Sign");
        var link = Surfaces.On(new Node("Link", node), Parts.Link).Node;
        // With these shares the link spans -0.12 to 1.12 across and 0.22 to 0.78 upwards, so it
        // sticks out of the cell on the left and right only.
        link.Rect.Share(-LinkReach, (1 - LinkThickness) / 2, 1 + LinkReach, (1 + LinkThickness) / 2);
        link.SetActive(false);
        var text = Text(node);
        text.Node.Rect.Share(0, 0, 1, 1);
        // The face has no picture, so CellFace.Show only recolours the sign and leaves its text
        // stretched over the whole cell. The pulse moves the text alone, and the link stays still.
        return node.Add(new FixedCellView
        {
            Link = link,
            Face = new CellFace(text.Node, null, text),
            ContentText = text,
            ScaleAnimation = Pulse(node, text.Node),
            FadingAnimation = Fading(node),
        });
    });

    public static Template<ResultCellView> Result { get; } = new(() =>
    {
        var node = new Node("Result");
        // The rise lifts both text anchors by 0.085 of the cell in CellFace, which leaves more
        // room for the plate at the foot.
        var face = Face(node, isRound: true, rise: ResultRise);
        var plate = Surfaces.On(new Node("Total", face.Node), TotalPlate).Node;
        // A negative bottom lets the plate hang 0.075 below the face. As a child of the face it
        // pulses along with it.
        plate.Rect.Share(0.2f, -0.075f, 0.8f, 0.275f);
        var total = Texts.Centred(plate, "", Lettering.Count(10), 0, 0, 10).Raw();
        total.MinFontSize = 8;
        total.Node.Rect.Share(0.08f, 0, 0.92f, 1);
        return node.Add(new ResultCellView
        {
            Face = face,
            ContentText = face.Text,
            TotalPlate = plate,
            TotalText = total,
            Tick = Tick(face.Node),
            ScaleAnimation = Pulse(node, face.Node),
            FadingAnimation = Fading(node),
        });
    });

    public static Template<InputCellView> Input { get; } = new(() =>
    {
        var node = new Node("Input");
        node.Add<HitArea>();
        // The hole is a sibling of the seat, so it remains when the seat is inactive and the face
        // with it.
        var hole = Whole(node, "Hole", Parts.Cell(CellLook.Empty)).Node;
        var seat = new Node("Seat", node);
        seat.Rect.Share(0, 0, 1, 1);
        var face = Face(seat);
        // The seat, not the face, is switched off: the face keeps its own state and stays the
        // target of the pulse and both shakes.
        seat.SetActive(false);
        var pickMark = Mark(node, "PickMark", Parts.PickCell, Motion.SelectedPulse, MarkFade, MarkGrowth);
        Surfaces.Art(pickMark, "sparkle", 0, 0, 1).Node.Rect.Share(0.22f, 0.22f, 0.78f, 0.78f);
        // Both shakes turn the same face by 8; the hint's has three swings instead of two and a
        // fixed duration, where the other follows the theme.
        return node.Add(new InputCellView
        {
            InputSource = hole,
            Seat = seat,
            Face = face,
            ContentText = face.Text,
            ScaleAnimation = Pulse(node, face.Node),
            FadingAnimation = Fading(node),
            ShakeAnim = Player(node).With(new ShakeStep { Target = face.Node, Turn = 8, Swings = 2, Duration = Motion.WrongShake }),
            HintPowerUpWrongCellAnim = Player(node).With(new ShakeStep { Target = face.Node, Turn = 8, Swings = 3, Duration = 0.6f }),
            SelectedCellBorder = Mark(node, "Ring", Parts.Cell(CellLook.Selected), Motion.SelectedPulse, RingFade),
            SelectedTileBorder = Mark(node, "Ring", Parts.CellRing, Motion.SelectedPulse, RingFade),
            PulsatingBorder = pickMark,
            W2EHighlight = Mark(node, "BubbleMark", Parts.BubbleCell, Motion.HintGlow, MarkFade, MarkGrowth),
        });
    });

    /// <summary>Places a part by its edges, as shares of the parent from the lower left corner.</summary>
    public static void Share(this Rect2D rect, float left, float bottom, float right, float top)
    {
        // The anchors are set after Fill, so that the given shares are what stands. Shares below 0
        // or above 1 reach outside the parent.
        rect.Fill();
        rect.AnchorMin = new Vector2(left, bottom);
        rect.AnchorMax = new Vector2(right, top);
    }

    public static CellText Text(Node parent) => new Node("Text", parent).Add<CellText>();

    private static CellFace Face(Node parent, bool isRound = false, float rise = 0)
    {
        // Given is only the starting look. CellFace.Show later replaces the part and the text's
        // anchors, which is why the round shape must be passed to the CellFace as well as to this
        // first part.
        var picture = Surfaces.On(new Node("Face", parent), Parts.Cell(CellLook.Given, isRound));
        picture.Node.Rect.Share(0, 0, 1, 1);
        var text = Text(picture.Node);
        text.Node.Rect.Share(0, 0, 1, 1);
        return new CellFace(picture.Node, picture, text, isRound) { TextRise = rise };
    }

    private static Graphic Tick(Node face)
    {
        var disc = Surfaces.On(new Node("Tick", face), new TickPart(Theme.Style.Colour.Jade, 2.4f));
        // Centred at half the width and a tenth of the height: 0.345 to 0.655 across and -0.055 to
        // 0.255 upwards, so the disc overlaps the lower edge.
        disc.Node.Rect.Share(0.5f - TickSize / 2, 0.1f - TickSize / 2, 0.5f + TickSize / 2, 0.1f + TickSize / 2);
        return disc;
    }

    /// <summary>Glows while it is shown.</summary>
    private static Node Mark(Node cell, string name, Part part, float seconds, float fade, float growth = 0)
    {
        var mark = Whole(cell, name, part);
        Breath.Glow(mark, seconds, fade, growth);
        // Inactive from the start; whoever holds the returned node switches it on.
        mark.Node.SetActive(false);
        return mark.Node;
    }

    private static PartView Whole(Node cell, string name, Part part)
    {
        var view = Surfaces.On(new Node(name, cell), part);
        view.Node.Rect.Share(0, 0, 1, 1);
        return view;
    }

    /// <summary>
    /// The course runs there and back, so the face grows from 1 to 1.12 and ends at its own size.
    /// BaseCellView sets the delay before each play.
    /// </summary>
    private static FeedbackPlayer Pulse(Node cell, Node face) => Player(cell).With(
        new ScaleStep { Target = face, RemapZero = 1, RemapOne = PulseScale, Course = Curve.ThereAndBack, Duration = Motion.CorrectPulse });

    /// <summary>
    /// Ends at 0 and does not come back; BaseCellView.HideCell plays it only if it has not played
    /// before.
    /// </summary>
    private static FeedbackPlayer Fading(Node cell) =>
        Player(cell).With(new GroupAlphaStep { RemapZero = 1, RemapOne = 0, Duration = Motion.FadeCell });

    /// <summary>
    /// Adds another player on each call, so one node carries several. Views must use the reference
    /// they were given instead of looking a player up by type.
    /// </summary>
    private static FeedbackPlayer Player(Node node) => node.Add<FeedbackPlayer>();
}
