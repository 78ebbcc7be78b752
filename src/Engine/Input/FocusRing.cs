/*
 * Draws a two-coloured outline around one target node and keeps it there while the target moves,
 * turns or changes size. Create hangs a single hidden node under the stage root; Show gives it a
 * target and style, and Hide drops the target. Follow copies the target's world corners into the
 * ring's own rectangle, at Show and again at each late update, and Draw strokes around that
 * rectangle.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using SkiaSharp;

namespace Engine.Input;

/// <param name="Rim">Along both edges, for where the colour is that of the ground.</param>
public sealed record FocusRingStyle(SKColor Colour, SKColor Rim);

/// <summary>The mark around what the keyboard would press; follows it above everything else, and stays on the stage.</summary>
internal sealed class FocusRing(Stage stage) : Graphic
{
    private const int AboveScreens = 900;
    private const float Gap = 3;
    private const float Width = 7;
    private const float WidthWithRims = 13;

    /// <summary>Of the corners, as a share of the shorter side; larger elements are no rounder.</summary>
    private const float Rounding = 0.34f;
    private const float LargestRadius = 64;

    private readonly SKPaint _paint = new() { IsAntialias = true, IsStroke = true };
    private FocusRingStyle? _style;
    private Node? _target;

    public bool IsShown => Node.ActiveSelf;

    /// <summary>
    /// The outer edge of the rim: Draw's middle line lies 3 + 6.5 = 9.5 outside the bounds, and
    /// half the stroke adds 6.5, which makes 16.
    /// </summary>
    public override float Overhang => Gap + WidthWithRims;

    public static FocusRing Create(Stage stage)
    {
        var node = new Node("Focus ring");
        node.SetActive(false);
        node.Rect.AnchorMin = node.Rect.AnchorMax = Vector2.Zero;
        node.Add<Canvas>(canvas => canvas.SortingOrder = AboveScreens);
        // The hit test counts only graphics with RaycastTarget set, so the ring leaves the pointer
        // to what it surrounds.
        var ring = node.Add(new FocusRing(stage) { RaycastTarget = false });
        node.SetParent(stage.Root);
        return ring;
    }

    public void Show(Node target, FocusRingStyle style)
    {
        _target = target;
        _style = style;
        // Placed before it is activated, so that it does not appear at the previous target first.
        Follow();
        Node.SetActive(true);
        Redraw();
    }

    public void Hide()
    {
        _target = null;
        Node.SetActive(false);
    }

    protected internal override void OnLateUpdate() => Follow();

    protected override void OnDestroyed() => _paint.Dispose();

    protected internal override void Draw(in DrawContext context)
    {
        var shape = SKRect.Inflate(context.Bounds, Gap + WidthWithRims / 2, Gap + WidthWithRims / 2);
        var radius = Math.Min(Math.Min(shape.Width, shape.Height) * Rounding, LargestRadius);
        // The wide rim goes first; the narrower colour covers its middle and leaves (13 - 7) / 2 =
        // 3 on either side.
        DrawLine(context, _style!.Rim, WidthWithRims);
        DrawLine(context, _style.Colour, Width);

        void DrawLine(in DrawContext context, SKColor colour, float width)
        {
            _paint.StrokeWidth = width;
            // Replaces the alpha of the style's colour with the inherited one.
            _paint.Color = colour.WithAlpha((byte)MathF.Round(context.Alpha * 255));
            context.Canvas.DrawRoundRect(shape, radius, radius, _paint);
        }
    }

    private void Follow()
    {
        if (!_target.Alive())
            return;

        Span<Vector3> corners = stackalloc Vector3[4];
        _target.Rect.GetWorldCorners(corners);
        var side = corners[3] - corners[0];
        var size = new Vector2(side.Length(), (corners[1] - corners[0]).Length());
        var middle = new Vector2(corners[0].X + corners[2].X, corners[0].Y + corners[2].Y) / 2;
        // Only an upright target is held on the stage, since low and high describe a box without
        // rotation. A target from x = -10 to 100 gives 16 to 100, so the rim ends at 0. One wholly
        // outside would give a negative size, hence the zero.
        if (side is { X: > 0, Y: 0 })
        {
            var (low, high) = (Vector2.Max(middle - size / 2, new(Overhang)), Vector2.Min(middle + size / 2, stage.Size - new Vector2(Overhang)));
            (size, middle) = (Vector2.Max(high - low, Vector2.Zero), (low + high) / 2);
        }

        Node.Rect.SizeDelta = size;
        Node.Rect.RotationZ = float.RadiansToDegrees(MathF.Atan2(side.Y, side.X));
        Node.Rect.Position = new Vector3(middle, corners[0].Z);
    }
}
