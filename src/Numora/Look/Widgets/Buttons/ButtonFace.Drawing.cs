/*
 * Draws a raised button from the press, hover and off values that the rest of the class keeps.
 * Draw takes the pictures when there are none, then shows one finished picture at rest or when
 * off, and a stack of layers while press or hover is not zero. A change of Kind clears _parts, so
 * the next drawing takes the pictures anew.
 */
using Engine.Drawing;
using SkiaSharp;

namespace Numora.Look.Widgets;

internal sealed partial class ButtonFace
{
    private static readonly SKPaint FootPaint = new() { IsAntialias = true };

    private readonly PartLayer _whole = new(), _face = new(), _pressed = new(), _edge = new();
    private readonly PartLayer _restShadow = new(), _pressedShadow = new(), _glow = new();
    private ButtonParts? _parts;

    protected override void Draw(in DrawContext context)
    {
        if (_parts == null)
            TakeParts();
        if (_off || (_press == 0 && _hover == 0))
            DrawAtRest(context);
        else
            DrawInMotion(context);
    }

    private void DrawAtRest(in DrawContext context)
    {
        _whole.Part = _off ? _parts!.Off : _parts!.Rest;
        _whole.Draw(context, context.Bounds, Tint(context, 1));
    }

    private void DrawInMotion(in DrawContext context)
    {
        var whole = context.Bounds;
        var press = Math.Clamp(_press, 0, 1);
        var depth = Foot * PressDepth;
        // With a foot of 14 the depth is 10, so half a press lowers the face by 5. The raw _press
        // is used, as in PlaceContent, so face and content move together even if an easing
        // overshoots; only the opacities need the clamped value.
        var down = _press * depth;
        var face = SKRect.Create(whole.Left, whole.Top + down, whole.Width, whole.Height - Foot);
        _restShadow.Draw(context, whole, Tint(context, 1 - press));
        _pressedShadow.Draw(context, SKRect.Create(whole.Left, whole.Top + depth, whole.Width, whole.Height - depth), Tint(context, press));
        _glow.Draw(context, whole, Tint(context, _hover));

        FootPaint.Color = Tint(context, 1, _parts!.Foot);
        // Reaches up behind the face to its top, so the face's rounded lower corners show foot and
        // not a gap.
        context.Canvas.DrawRoundRect(new SKRect(whole.Left, face.Top, whole.Right, whole.Bottom), Radius, Radius, FootPaint);
        _face.Draw(context, face, Tint(context, 1));
        _pressed.Draw(context, face, Tint(context, press));
        _edge.Draw(context, face, Tint(context, _hover));
    }

    private void TakeParts()
    {
        _parts = new ButtonParts(Theme.Style.Button[Kind], this);
        _face.Part = _parts.Face;
        _pressed.Part = _parts.Pressed;
        _edge.Part = _parts.Edge;
        _restShadow.Part = _parts.RestShadow;
        _pressedShadow.Part = _parts.PressedShadow;
        _glow.Part = _parts.Glow;
    }

    /// <summary>
    /// Replaces the colour's own alpha: 0.5 in the context and a share of 0.5 give 63.75, rounded
    /// to 64.
    /// </summary>
    private SKColor Tint(in DrawContext context, float share, SKColor? colour = null) =>
        (colour ?? Colour).WithAlpha((byte)MathF.Round(context.Alpha * Math.Clamp(share, 0, 1) * 255));
}
