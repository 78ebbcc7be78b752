using Engine.Scene;
using Numora.Jigsaw.Pictures;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using Numora.Look.Widgets;
using SkiaSharp;

namespace Numora.Jigsaw.Screens;

/// <summary>
/// The boxes of an event on a line that grows with each picture. In a wide window they stand one below the other, with their
/// words beside them.
/// </summary>
internal sealed class RewardBoxRow : Component
{
    private const float BoxSize = 160;
    private const float LabelY = 112;
    private const float LabelWidth = 190;
    private const float ClaimMargin = 14;
    private const float LineHeight = 14;
    private const float BelowMiddle = 8;
    private const float Half = (JigsawCalendar.Puzzles - 1) / 2f;
    private const float WideLabelX = 246;
    private const float WideLabelWidth = 300;
    private const float WidePlateHeight = 84;
    private const float WideClaimHeight = 100;

    private static readonly SKColor LineToCome = new(0xD9, 0xCD, 0xE6);

    private readonly List<JigsawRewardBox> _boxes = [];
    private Node _line = null!;
    private float _step;
    private float _thickness;
    private BoxColumn _wide;

    /// <param name="y">The middle of the boxes.</param>
    /// <param name="step">From one box to the next.</param>
    /// <param name="scale">Of the boxes; their labels stay readable.</param>
    public static RewardBoxRow Make(Node parent, float y, float step, BoxColumn wide, float scale = 1)
    {
        var node = new Node("Boxes", parent);
        node.Rect.Top(0, y, 0, 0).Wide(wide.X, wide.Y);
        var row = new RewardBoxRow { _step = step, _thickness = LineHeight * scale, _wide = wide };
        row.PlaceLine(AddLine(LineToCome), JigsawCalendar.Puzzles - 1);
        row._line = AddLine(Theme.Style.Colour.Jade);
        for (var i = 0; i < JigsawCalendar.Puzzles; i++)
            row._boxes.Add(MakeBox(node, i - Half, step, wide, scale));
        return node.Add(row);

        Node AddLine(SKColor colour) => Surfaces.Part(node, new FlatPart(colour, 0), 0, 0, 0, row._thickness).Node;
    }

    /// <param name="report">Hears which box was opened.</param>
    public void Show(QivJigsawController jigsaw, Action<string> report)
    {
        for (var i = 0; i < _boxes.Count; i++)
        {
            _boxes[i].Node.SetActive(i < jigsaw.TotalPuzzles);
            _boxes[i].Initialize(jigsaw, i, report);
        }

        PlaceLine(_line, Math.Min(jigsaw.CurrentPuzzleIndex, _boxes.Count - 1));
    }

    /// <summary>From the first box to the one so many further on.</summary>
    private void PlaceLine(Node line, int boxes)
    {
        var middle = boxes / 2f - Half;
        line.Rect.Top(middle * _step, BelowMiddle, boxes * _step, _thickness)
            .Wide(0, middle * _wide.Step, _thickness, boxes * _wide.Step);
    }

    /// <param name="place">In steps from the middle box.</param>
    private static JigsawRewardBox MakeBox(Node parent, float place, float step, BoxColumn wide, float scale)
    {
        var size = BoxSize * scale;
        var node = new Node("Box", parent);
        node.Rect.Top(place * step, 0, size, size).Wide(0, place * wide.Step, wide.Size, wide.Size);
        var look = new Node("Look", node);
        look.Rect.Centre(0, 0, size, size).Wide((rect, _) => rect.Scale = wide.Size / size);
        var glow = Lights.Glow(look, 0, size / 2, size * 0.85f, Theme.Style.Colour.Honey, 0.55f).Node;
        var picture = Surfaces.Art(look, "box-orange", 0, size / 2, size);
        var tick = Surfaces.Part(look, new TickPart(Theme.Style.Colour.Jade, 5), size * 0.3f, size * 0.76f, 48 * scale, 48 * scale).Node;
        var middle = size + (LabelY - BoxSize / 2) * (1 + scale) / 2;
        var plate = Surfaces.Part(node, new FlatPart(Theme.Style.Colour.Plum), 0, middle, LabelWidth + 12 * scale, 64 * scale)
            .Wide(WideLabelX, wide.Size / 2, WideLabelWidth, WidePlateHeight).Node;
        var label = Texts.Centred(node, "Puzzle {0}", Lettering.Label(34), 0, middle, LabelWidth - 16)
            .Wide(WideLabelX, wide.Size / 2, WideLabelWidth - 40, WidePlateHeight);
        var claim = Buttons.Raised(node, ButtonKind.Jade, "Claim", 0, middle + 2, LabelWidth, 88 * scale)
            .Wide(WideLabelX, wide.Size / 2, WideLabelWidth, WideClaimHeight);
        claim.Label().Node.Rect.Fill(left: ClaimMargin, right: ClaimMargin);
        var box = node.Add(new JigsawRewardBox
        {
            BoxImage = picture,
            PuzzleText = label,
            PuzzleTextBox = plate,
            ClaimBtn = claim,
            TickObj = tick,
            Glow = glow,
            Hop = Breath.Hop(picture.Node),
        });
        node.Add(new ShapeFollower { Follow = stage => SetTextSizes(box, stage.IsWide, scale < 1) });
        claim.DoOnClick += box.OnClaimButtonClick;
        return box;
    }

    private static void SetTextSizes(JigsawRewardBox box, bool isWide, bool isSmall)
    {
        var (usual, current) = (isWide, isSmall) switch
        {
            (true, _) => (42, 46),
            (_, true) => (32, 34),
            _ => (34, 40),
        };
        box.SetTextSizes(usual, current);
    }
}

/// <summary>Boxes one below the other.</summary>
/// <param name="X">Of their middle, from that of the card.</param>
/// <param name="Y">Of the middle one, from the card's upper edge.</param>
internal readonly record struct BoxColumn(float X, float Y, float Step, float Size);
