using System.Numerics;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Jigsaw.Pictures;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;

namespace Numora.Jigsaw.Screens;

/// <summary>The boxes of an event on a line that grows with each picture.</summary>
internal sealed class RewardBoxRow : Component
{
    private const float BoxSize = 160;
    private const float LabelY = 112;
    private const float LabelWidth = 190;
    private const float ClaimMargin = 14;
    private const float LineHeight = 14;
    private const float Hop = 12;
    private const float HopSeconds = 1.2f;

    private static readonly SKColor LineToCome = new(0xD9, 0xCD, 0xE6);
    private static readonly Curve HopCourse = new(new CurveKey(0, 0, 0, 9), new CurveKey(0.14f, 1), new CurveKey(0.28f, 0, -9, 0), new CurveKey(1, 0));

    private readonly List<JigsawRewardBox> _boxes = [];
    private Node _line = null!;
    private float _step;

    /// <param name="y">The middle of the boxes.</param>
    /// <param name="step">From one box to the next.</param>
    /// <param name="scale">Of the boxes; their labels stay readable.</param>
    public static RewardBoxRow Make(Node parent, float y, float step, float scale = 1)
    {
        var node = new Node("Boxes", parent);
        node.Rect.Top(0, y, 0, 0);
        var row = new RewardBoxRow { _step = step };
        Line(node, LineToCome, (JigsawCalendar.Puzzles - 1) * step);
        row._line = Line(node, Theme.Style.Colour.Jade, 0);
        for (var i = 0; i < JigsawCalendar.Puzzles; i++)
            row._boxes.Add(MakeBox(node, (i - (JigsawCalendar.Puzzles - 1) / 2f) * step, scale));
        return node.Add(row);

        Node Line(Node parent, SKColor colour, float width)
        {
            var line = Surfaces.Part(parent, new FlatPart(colour, 0), 0, 8, width, LineHeight * scale).Node;
            line.Rect.Pivot = new Vector2(0, 0.5f);
            line.Rect.AnchoredPosition = new Vector2(-(JigsawCalendar.Puzzles - 1) / 2f * step, -8);
            return line;
        }
    }

    /// <param name="report">Hears which box was opened.</param>
    public void Show(QivJigsawController jigsaw, Action<string> report)
    {
        for (var i = 0; i < _boxes.Count; i++)
        {
            _boxes[i].Node.SetActive(i < jigsaw.TotalPuzzles);
            _boxes[i].Initialize(jigsaw, i, report);
        }

        _line.Rect.SizeDelta = _line.Rect.SizeDelta with { X = Math.Min(jigsaw.CurrentPuzzleIndex, _boxes.Count - 1) * _step };
    }

    private static JigsawRewardBox MakeBox(Node parent, float x, float scale)
    {
        var size = BoxSize * scale;
        var node = new Node("Box", parent);
        node.Rect.Top(x, 0, size, size);
        var glow = Lights.Glow(node, 0, size / 2, size * 0.85f, Theme.Style.Colour.Honey, 0.55f).Node;
        var picture = Surfaces.Art(node, "box-orange", 0, size / 2, size);
        var tick = Surfaces.Part(node, new TickPart(Theme.Style.Colour.Jade, 5), size * 0.3f, size * 0.76f, 48 * scale, 48 * scale).Node;
        var middle = size + (LabelY - BoxSize / 2) * (1 + scale) / 2;
        var plate = Surfaces.Part(node, new FlatPart(Theme.Style.Colour.Plum), 0, middle, LabelWidth + 12 * scale, 64 * scale).Node;
        var label = Texts.Centred(node, "Puzzle {0}", Lettering.Label(34), 0, middle, LabelWidth - 16);
        var claim = Buttons.Raised(node, ButtonKind.Jade, "Claim", 0, middle + 2, LabelWidth, 88 * scale);
        claim.Label().Node.Rect.Fill(left: ClaimMargin, right: ClaimMargin);
        var box = node.Add(new JigsawRewardBox
        {
            BoxImage = picture,
            PuzzleText = label,
            PuzzleTextBox = plate,
            ClaimBtn = claim,
            TickObj = tick,
            Glow = glow,
            TextSizes = scale < 1 ? (32, 34) : (34, 40),
            ClaimAnimation = picture.Node.Add<FeedbackPlayer>().With(new PositionStep
            {
                Space = MoveSpace.Local,
                Relative = true,
                Duration = HopSeconds,
                Repeats = -1,
                Y = new AxisCourse { Course = HopCourse, RemapZero = 0, RemapOne = Hop },
            }),
        });
        claim.DoOnClick += box.OnClaimButtonClick;
        return box;
    }
}
