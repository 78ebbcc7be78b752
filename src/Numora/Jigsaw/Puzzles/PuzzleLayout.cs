/*
 * Builds the nodes of a puzzle, with frame, picture, sparks and flying tiles under one parent, and
 * hands the parts that change later to a PuzzleView. The node itself has the size of the picture;
 * the frame reaches beyond it.
 */
using Engine.Drawing.Particles;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;

namespace Numora.Jigsaw.Puzzles;

/// <summary>A picture in a dark frame.</summary>
internal static class PuzzleLayout
{
    public const float Border = 22;

    private const float Foot = 13;
    private const float Radius = 24;

    /// <param name="y">The picture's middle.</param>
    /// <param name="size">Of the picture, without the frame.</param>
    public static PuzzleView Make(Node parent, float y, float size)
    {
        var node = new Node("Puzzle", parent);
        node.Rect.Top(0, y, size, size);
        // Adding the border keeps the frame's corners concentric with the picture's: 24 + 22 = 46.
        var frame = Parts.Rack with { FootHeight = Foot, Radius = Radius + Border };
        var rim = Node.Filling("Frame", node);
        // Negative insets push the rim outwards, by 22 and at the foot by 22 + 13 = 35.
        rim.Rect.Fill(-Border, -Border, -Border, -Border - Foot);
        Surfaces.On(rim, frame);
        var picture = Node.Filling("Picture", node).Add(new CoveredPicture { Radius = Radius, RaycastTarget = false });
        // Made before Flights, which has to stay above everything else.
        var sparks = Node.Point("Sparks", node);
        return node.Add(new PuzzleView
        {
            Picture = picture,
            Flights = Node.Filling("Flights", node),
            Sparks = sparks.Add<ParticleEmitter>(emitter =>
            {
                emitter.Sprite = Theme.Art("sparkle");
                emitter.Burst = 8;
                emitter.Duration = 0.1f;
                emitter.Life = new ValueRange(0.35f, 0.55f);
                emitter.Speed = new ValueRange(350, 620);
                emitter.Size = new ValueRange(34, 62);
            }),
        });
    }
}
