/*
 * Builds the node tree of a draggable tile: a root with the enlarged hit area, a smaller face
 * inside it, the text on the face and two feedback players on the root. The appear animation
 * targets the face alone. The hint flight names no target or end point here, only labels defined
 * by DraggableTileView. Sizes and durations are read from Theme.Style inside the factory.
 */
using System.Numerics;
using Engine.Input;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;

namespace Numora.Board;

internal static class TileTemplate
{
    private const float StartRise = 30;

    /// <summary>Tiles are easier to catch than to see: this much around them still counts.</summary>
    private const float Around = 8;

    /// <summary>Share of a hint's flight until the turning point.</summary>
    private const float HintTurn = 0.4f;

    public static Template<DraggableTileView> Tile { get; } = new(() =>
    {
        var style = Theme.Style;
        var node = new Node("Tile");
        node.Add<HitArea>(area => area.HitPadding = Around);
        var face = Surfaces.On(new Node("Face", node), Parts.Tile(1)).Node;
        // The margin on each side as a share of the tile. A face of 0.9 gives 0.05, so it spans
        // 0.05 to 0.95.
        var edge = (1 - style.Tile.Face) / 2;
        face.Rect.Share(edge, edge, 1 - edge, 1 - edge);
        var text = CellTemplates.Text(face);
        text.Node.Rect.Share(0.05f, style.Tile.Foot, 0.95f, 1);
        return node.Add(new DraggableTileView
        {
            UiParent = face,
            ContentText = text,
            LoadAnimPlayer = StartAnimation(node, face),
            HintPowerUpAnimPlayer = HintFlight(node),
        });
    });

    /// <summary>
    /// Both steps have the same duration and no delay, so the face fades in while it moves.
    /// </summary>
    private static FeedbackPlayer StartAnimation(Node tile, Node face)
    {
        var seconds = Theme.Style.Motion.TileAppear;
        return tile.Add<FeedbackPlayer>()
            .With(new GroupAlphaStep { Target = face, RemapZero = 0, RemapOne = 1, Duration = seconds })
            .With(new PositionStep
            {
                Target = face,
                Space = MoveSpace.Anchored,
                Origin = new Vector3(0, -StartRise, 0),
                Duration = seconds,
            });
    }

    private static FeedbackPlayer HintFlight(Node tile)
    {
        var seconds = Theme.Style.Motion.HintFlight;
        // A flight of 1 second splits into 0.4 and 0.6. Both later steps wait for the first, so X
        // and Y run side by side and end with the full time.
        var (up, down) = (seconds * HintTurn, seconds * (1 - HintTurn));
        var early = new Curve(new CurveKey(0, 0, 0, 2), new CurveKey(1, 1));
        return tile.Add<FeedbackPlayer>()
            .With(new PositionStep { Label = DraggableTileView.StartAnimPosition, Duration = up })
            .With(new PositionStep
            {
                Label = DraggableTileView.EndAnimPositionX,
                Delay = up,
                Duration = down,
                X = new AxisCourse { Course = early },
            })
            .With(new PositionStep { Label = DraggableTileView.EndAnimPositionY, Delay = up, Duration = down, Y = new AxisCourse() });
    }
}
