using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using SkiaSharp;

namespace Engine.Input;

/// <param name="Gap">Between the element and the ring.</param>
/// <param name="Rounding">Corner radius as a share of the shorter side.</param>
/// <param name="LargestRadius">Larger elements are no rounder.</param>
public sealed record FocusRingStyle(float Width = 7, float Gap = 5, float Rounding = 0.34f, float LargestRadius = 64)
{
    public SKColor Colour { get; init; } = new(0xFF, 0xC2, 0x4B);
}

/// <summary>The mark around what the keyboard would press; follows it above everything else.</summary>
internal sealed class FocusRing : Graphic
{
    private const int AboveScreens = 900;

    private readonly SKPaint _paint = new() { IsAntialias = true, IsStroke = true };
    private FocusRingStyle _style = new();
    private Node? _target;

    public bool IsShown => Node.ActiveSelf;

    public override float Overhang => _style.Gap + _style.Width;

    public static FocusRing Create(Stage stage)
    {
        var node = new Node("Focus ring");
        node.SetActive(false);
        node.Rect.AnchorMin = node.Rect.AnchorMax = Vector2.Zero;
        node.Add<Canvas>(canvas => canvas.SortingOrder = AboveScreens);
        var ring = node.Add<FocusRing>(ring => ring.RaycastTarget = false);
        node.SetParent(stage.Root);
        return ring;
    }

    public void Show(Node target, FocusRingStyle style)
    {
        _target = target;
        _style = style;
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
        var shape = SKRect.Inflate(context.Bounds, _style.Gap + _style.Width / 2, _style.Gap + _style.Width / 2);
        var radius = Math.Min(Math.Min(shape.Width, shape.Height) * _style.Rounding, _style.LargestRadius);
        _paint.StrokeWidth = _style.Width;
        _paint.Color = _style.Colour.WithAlpha((byte)MathF.Round(context.Alpha * 255));
        context.Canvas.DrawRoundRect(shape, radius, radius, _paint);
    }

    private void Follow()
    {
        if (!_target.Alive())
            return;

        Span<Vector3> corners = stackalloc Vector3[4];
        _target.Rect.GetWorldCorners(corners);
        var side = corners[3] - corners[0];
        Node.Rect.SizeDelta = new Vector2(side.Length(), (corners[1] - corners[0]).Length());
        Node.Rect.RotationZ = float.RadiansToDegrees(MathF.Atan2(side.Y, side.X));
        Node.Rect.Position = (corners[0] + corners[2]) / 2;
    }
}
