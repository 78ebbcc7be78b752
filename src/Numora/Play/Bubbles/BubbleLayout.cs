using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Particles;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Board;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Widgets;

namespace Numora.Play.Bubbles;

/// <summary>
/// How a bubble looks, and where it floats: a cell above its own, on the side with more room, or as near to that as it hides
/// nothing of the board.
/// </summary>
internal static class BubbleLayout
{
    private const float Radius = 112;
    private const float Bob = 10;
    private const float BobSeconds = 3;
    private const float PlateHeight = 62;

    /// <summary>With its plate and its bobbing, the bubble reaches this much further up and down than a still ball.</summary>
    private const float Rise = Bob + PlateHeight / 4;

    /// <summary>Between the ball and the cells around it.</summary>
    private const float Air = 4;

    /// <summary>Those on the way to the cell, and how far they are apart.</summary>
    private const float LargestSmall = 17;
    private const float SmallestSmall = 11;
    private const float SmallStep = 64;

    /// <summary>Sideways and up from the cell, in cells.</summary>
    private static readonly Vector2 Drift = new(1.3f, 1.65f);

    /// <summary>On full boards a smaller one finds a nearer place.</summary>
    private static readonly float[] Sizes = [1, 0.9f, 0.8f, 0.7f, 0.6f];

    /// <summary>This many cells nearer make up for losing all of its size.</summary>
    private const float Shrinking = 8;

    private static readonly Curve Swing =
        new(new CurveKey(0, 0), new CurveKey(0.25f, 1), new CurveKey(0.5f, 0), new CurveKey(0.75f, -1), new CurveKey(1, 0));

    public static ITemplate Template { get; } = new Template<W2EBubble>(() =>
    {
        var node = new Node("Bubble");
        node.Rect.Centre(0, 0, 2 * Radius, 2 * Radius);
        var seen = Node.Filling("Seen", node);
        var way = Node.Point("Way", seen);
        var ball = Surfaces.Part(seen, Parts.Bubble, 0, Radius, 2 * Radius, 2 * Radius, catches: true).Node;
        Surfaces.Art(ball, "hint", 0, Radius - 8, 130);
        ball.Add<BallShape>();
        var plate = Surfaces.Part(ball, Parts.Badge(Theme.Style.Colour.Jade), 0, 2 * Radius, 102, PlateHeight, catches: true).Node;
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
        var sparkles = Node.Point("Sparkles", node);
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

    /// <summary>At the place it likes best, or at the nearest that is free; smaller only where the board is too full.</summary>
    private static void Place(W2EBubble bubble, Node way, InputCellView cell, bool isRight)
    {
        var room = new BubbleRoom(cell.Node.Parent!);
        var from = BubbleRoom.Middle(cell.Node);
        var wanted = from + cell.Node.Rect.Width * Drift * new Vector2(isRight ? 1 : -1, 1);
        var (place, size) = Sizes
            .Select(size => (Place: room.FindNearest(wanted, size * (Radius + Air), size * Rise), Size: size))
            .Where(found => found.Place != null)
            .OrderBy(found => Vector2.Distance(found.Place!.Value, wanted) + (1 - found.Size) * Shrinking * cell.Node.Rect.Width)
            .FirstOrDefault((from, Sizes[^1]));
        bubble.Node.Rect.Scale = size;
        bubble.Node.Rect.Position = new Vector3(place!.Value + new Vector2(0, size * PlateHeight / 4), 0);
        LeadBack(way, size, room, from, cell.Node.Rect.Width / 2);
    }

    /// <summary>Small ones lead from the bubble to its cell, and leave out what they would hide.</summary>
    private static void LeadBack(Node way, float size, BubbleRoom room, Vector2 cell, float cellRadius)
    {
        while (way.Children.Count > 0)
            way.Children[0].DestroyNow();
        var start = BubbleRoom.Middle(way);
        var back = cell - start;
        var (direction, gap) = (Vector2.Normalize(back), back.Length() - size * Radius - cellRadius);
        var count = Math.Max(2, (int)(gap / SmallStep));
        for (var i = 0; i < count; i++)
        {
            var share = (i + 0.5f) / count;
            var place = direction * (size * Radius + gap * share);
            var radius = float.Lerp(LargestSmall, SmallestSmall, share);
            if (room.IsFree(start + place, radius))
                Small(way, place / size, radius);
        }
    }

    private static void Small(Node way, Vector2 place, float radius)
    {
        var colour = Theme.Style.Colour;
        var ball = new FlatPart(colour.Porcelain.WithAlpha(225), radius) { Border = new Border(colour.Lilac, 2) };
        Surfaces.On(new Node("Small", way), ball).Node.Rect.Centre(place.X, place.Y, 2 * radius, 2 * radius);
    }
}
