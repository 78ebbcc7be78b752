using SkiaSharp;

namespace Engine.Drawing.Effects;

/// <summary>Cuts the graphic along a slanted line through its middle and keeps the part above it.</summary>
public sealed class DiagonalCut : GraphicEffect
{
    /// <summary>Degrees, counter-clockwise, as in a square; in other rectangles the line leans with their shape.</summary>
    public float Angle { get; set => Set(ref field, value); } = 45;

    /// <summary>Keeps the part below the line.</summary>
    public bool Inverted { get; set => Set(ref field, value); }

    /// <summary>The line's true turn in degrees, for what is to lie along it.</summary>
    public float LineAngle
    {
        get
        {
            var size = Node.Rect.Size;
            var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(Angle));
            return size.X <= 0 || size.Y <= 0 ? 0 : float.RadiansToDegrees(MathF.Atan2(sine * size.Y, cosine * size.X));
        }
    }

    protected internal override void Apply(SKCanvas canvas, SKImage picture, float scale)
    {
        var depth = canvas.Save();
        TryClip(canvas, SKRect.Create(picture.Width, picture.Height));
        canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, null);
        canvas.RestoreToCount(depth);
    }

    internal override bool TryClip(SKCanvas canvas, SKRect area)
    {
        var length = area.Width + area.Height;
        canvas.Translate(area.MidX, area.MidY);
        canvas.RotateDegrees(-LineAngle);
        canvas.ClipRect(
            Inverted ? new SKRect(-length, 0, length, length) : new SKRect(-length, -length, length, 0), antialias: true);
        canvas.RotateDegrees(LineAngle);
        canvas.Translate(-area.MidX, -area.MidY);
        return true;
    }
}
