/*
 * Builds the button together with its shine, a slanting strip inside a masked window over the
 * face. The strip rests to the left of the face until the player is started, then crosses to the
 * other side.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Numora.Look.Painters;
using Numora.Look.Widgets;
using Numora.Screens.Features;
using SkiaSharp;

namespace Numora.Leaderboard;

internal sealed partial class LeaderBoardButton
{
    private const float ShineReach = 170;

    public static LeaderBoardButton Make(Node parent, float x = 0, float y = 0) =>
        FeatureButton.Make(parent, "leaderboard", x, y, look => new LeaderBoardButton
        {
            Look = look,
            ShinePlayer = AddShine(look.Button.Face().Content),
        });

    /// <summary>A slanting strip of light that waits beside the face.</summary>
    private static FeedbackPlayer AddShine(Node face)
    {
        var window = new Node("Shine", face);
        window.Rect.Fill(6, 6, 6, 6);
        // Cuts the strip off at the rounded edge, so that it does not show while it waits outside.
        window.Add<RectMask>(mask => mask.Radius = 44);
        var strip = Surfaces.Part(window, new FlatPart(SKColors.White.WithAlpha(130), 0), -ShineReach, 70, 34, 260).Node;
        strip.Rect.RotationZ = -24;
        // The course begins at -170, where the strip was placed, so it starts without a jump and
        // ends as far out on the right.
        return window.Add<FeedbackPlayer>().With(new PositionStep
        {
            Target = strip,
            Space = MoveSpace.Anchored,
            Duration = 0.7f,
            X = new AxisCourse { Course = Curve.Smooth, RemapZero = -ShineReach, RemapOne = ShineReach },
        });
    }
}
