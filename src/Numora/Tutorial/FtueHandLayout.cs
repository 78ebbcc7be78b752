using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Effects;
using Engine.Motion;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.Sequences.Hands;

namespace Numora.Tutorial;

/// <summary>The pointing hand. It comes from the lower right, so that what it points at stays free.</summary>
internal static class FtueHandLayout
{
    private const float Size = 330;
    private const float FeatureSize = 290;
    private const float Turn = 46;
    private const float PressDepth = 14;
    private const float FadeSeconds = 0.25f;

    /// <summary>The fingertip, as a share of the drawing from its lower left corner.</summary>
    private static readonly Vector2 Fingertip = new(38 / 128f, 1 - 12 / 128f);

    /// <summary>From the middle of what it points at to the fingertip.</summary>
    public static Vector3 Offset { get; } = new(40, -26, 0);

    /// <param name="overlay">Carries it.</param>
    /// <param name="target">On the stage.</param>
    public static QuorrelHandAnim Tapping(Node overlay, Vector3 target)
    {
        var circles = MakeCircles(overlay, target);
        var hand = Place(overlay, target + Offset);
        circles.Node.SetParent(hand, keepWorld: true);
        var picture = MakePicture(hand).Node;
        return hand.Add(new QuorrelHandAnim
        {
            Picture = picture,
            Circles = circles,
            Press = PressDepth * Vector2.Normalize(new Vector2(-Offset.X, -Offset.Y)),
        });
    }

    /// <summary>A smaller one for the button of a feature. It taps from the beginning.</summary>
    /// <param name="place">Where the fingertip rests.</param>
    public static void Pointing(Node place)
    {
        var circles = new Node("Circles", place);
        circles.Rect.Centre(-PressDepth, PressDepth, 0, 0);
        var hand = Node.Point("Finger", place);
        hand.Rect.Scale = FeatureSize / Size;
        hand.Add(new QuorrelHandAnim
        {
            Picture = MakePicture(hand, turn: 0).Node,
            Circles = circles.Add<FtueHand>(),
            Press = PressDepth * Vector2.Normalize(new Vector2(-1, 1)),
        }).PlayAnim();
    }

    /// <summary>Takes hold, glides to the cell in one sweep, lets go and fades.</summary>
    public static DragHandAnim Dragging(Node overlay)
    {
        var hand = Place(overlay, Vector3.Zero);
        var picture = MakePicture(hand);
        var drag = hand.Add(new DragHandAnim
        {
            MaxRotation = new Vector3(18, 18, 0),
            RotateForwardTime = 0.25f,
            DragDuration = 1.2f,
            RotateBackTime = 0.35f,
            GapBetweenDrags = 0.6f,
            FadeTime = FadeSeconds,
            Glide = Theme.Style.Motion.Ease.InOut,
        });
        drag.Initialize(picture);
        return drag;
    }

    public static FtueHand MakeCircles(Node overlay, Vector3 place)
    {
        var node = Place(overlay, place);
        node.Name = "Circles";
        return node.Add<FtueHand>();
    }

    /// <summary>Stands with the fingertip on the parent's place.</summary>
    public static Image MakePicture(Node hand, float turn = Turn)
    {
        var picture = Surfaces.Art(hand, "hand", 0, 0, Size);
        picture.Node.Rect.Place(new Vector2(0.5f, 0.5f), Vector2.Zero, new Vector2(Size, Size));
        picture.Node.Rect.Pivot = Fingertip;
        picture.Node.Rect.RotationZ = turn;
        // The effect turns with the picture, the light does not.
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(turn));
        picture.Node.Add<DropShadow>(shadow =>
        {
            shadow.Offset = 16 * new Vector2(-sin, cos);
            shadow.Blur = 12;
            shadow.Colour = Theme.Style.Colour.PlumDeep.WithAlpha(102);
        });
        picture.Alpha = 0;
        Tween.Alpha(picture, 1, FadeSeconds);
        return picture;
    }

    private static Node Place(Node overlay, Vector3 place)
    {
        var node = Node.Point("Hand", overlay);
        node.Rect.Position = place;
        return node;
    }
}
