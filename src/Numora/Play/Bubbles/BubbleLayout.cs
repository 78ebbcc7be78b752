using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Board;
using Numora.Look;
using Numora.Look.Widgets;

namespace Numora.Play.Bubbles;

/// <summary>How a bubble looks, and where it floats: a cell above its own, on the side with more room.</summary>
internal static class BubbleLayout
{
    private const float Radius = 112;
    private const float Bob = 10;
    private const float BobSeconds = 3;

    /// <summary>Sideways and up from the cell, in cells.</summary>
    private static readonly Vector2 Drift = new(1.3f, 1.65f);

    private static readonly Curve Swing =
        new(new CurveKey(0, 0), new CurveKey(0.25f, 1), new CurveKey(0.5f, 0), new CurveKey(0.75f, -1), new CurveKey(1, 0));

    public static ITemplate Template { get; } = new Template<W2EBubble>(() =>
    {
        var node = new Node("Bubble");
        node.Rect.Centre(0, 0, 2 * Radius, 2 * Radius);
        var seen = Node.Filling("Seen", node);
        var way = new Node("Way", seen);
        way.Rect.Centre(0, 0, 0, 0);
        var ball = Surfaces.Part(seen, Parts.Bubble, 0, Radius, 2 * Radius, 2 * Radius, catches: true).Node;
        Surfaces.Art(ball, "hint", 0, Radius - 8, 130);
        var plate = Surfaces.Part(ball, Parts.Badge(Theme.Style.Colour.Jade), 0, 2 * Radius, 102, 62).Node;
        Surfaces.Art(plate, "video", 0, 31, 46, Theme.Style.Colour.Porcelain);
        var bubble = node.Add(new W2EBubble
        {
            CanvasGroup = seen.Add<CanvasGroup>(),
            BubbleFeedbackPlayer = ball.Add<FeedbackPlayer>().With(Bobbing()),
            ParticleSystem = Burst(node),
            Place = (bubble, cell, isRight) => Place(bubble, way, cell, isRight),
        });
        Buttons.On(ball).DoOnClick += bubble.OnBubbleClick;
        return bubble;
    });

    private static PositionStep Bobbing() => new()
    {
        Space = MoveSpace.Local,
        Relative = true,
        Duration = BobSeconds,
        Repeats = -1,
        Y = new AxisCourse { Course = Swing, RemapZero = 0, RemapOne = Bob },
    };

    private static ParticleEmitter Burst(Node node)
    {
        var sparkles = new Node("Sparkles", node);
        sparkles.Rect.Centre(0, 0, 0, 0);
        return sparkles.Add<ParticleEmitter>(emitter =>
        {
            emitter.Sprite = Theme.Art("sparkle");
            emitter.Burst = 8;
            emitter.Duration = 0.4f;
            emitter.Life = 0.4f;
            emitter.Speed = new ValueRange(350, 500);
            emitter.Size = new ValueRange(40, 64);
        });
    }

    private static void Place(W2EBubble bubble, Node way, InputCellView cell, bool isRight)
    {
        var size = cell.Node.Rect.Width;
        var from = new Vector2(cell.Node.Rect.Position.X, cell.Node.Rect.Position.Y);
        var board = bubble.Node.Parent!.Rect;
        var middle = new Vector2(board.WorldCentre.X, board.WorldCentre.Y);
        var room = board.Size / 2 - new Vector2(Radius + Bob);
        var place = from + size * Drift * new Vector2(isRight ? 1 : -1, 1);
        place = Vector2.Clamp(place, middle - room, middle + room);
        bubble.Node.Rect.Position = new Vector3(place, 0);
        // Two small ones lead from the cell to it.
        while (way.Children.Count > 0)
            way.Children[0].DestroyNow();
        var back = from - place;
        var (direction, gap) = (Vector2.Normalize(back), Math.Max(0, back.Length() - Radius - size / 4));
        Small(way, direction * (Radius + gap * 0.25f), 17);
        Small(way, direction * (Radius + gap * 0.7f), 11);
    }

    private static void Small(Node way, Vector2 place, float radius)
    {
        var node = Surfaces.On(new Node("Small", way), Parts.Bubble).Node;
        node.Rect.Centre(place.X, place.Y, 2 * radius, 2 * radius);
    }
}
