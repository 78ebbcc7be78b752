using System.Numerics;
using Engine.Running;
using Engine.Scene;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>The finished frame as a picture. Wait for the end of the frame before taking one.</summary>
public static class ScreenCapture
{
    private const float Softening = 1.2f;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    public static SKImage Take() => Part<Renderer>.Require().Capture();

    /// <summary>A blurred picture: halved so many times, which is most of the blur, and doubled once, softly.</summary>
    public static SKImage TakeBlurred(int halvings = 4)
    {
        var picture = Part<Renderer>.Require().Borrow();
        for (var i = 0; i < halvings; i++)
            picture = Resize(picture, Math.Max(1, picture.Width / 2), Math.Max(1, picture.Height / 2));
        // Without it the large pixels would show.
        using var softener = SKImageFilter.CreateBlur(Softening, Softening);
        using var paint = new SKPaint { ImageFilter = softener };
        return Resize(picture, picture.Width * 2, picture.Height * 2, paint);
    }

    /// <summary>The rectangle's place in a capture, in shares from its upper left corner; for <see cref="RawImage.TextureArea"/>.</summary>
    public static SKRect AreaOf(Rect2D rect)
    {
        var stage = Part<Stage>.Require();
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.GetWorldCorners(corners);
        var upperLeft = stage.ToPixel(corners[1].AsVector2()) / stage.PixelSize;
        var lowerRight = stage.ToPixel(corners[3].AsVector2()) / stage.PixelSize;
        return new SKRect(upperLeft.X, upperLeft.Y, lowerRight.X, lowerRight.Y);
    }

    private static SKImage Resize(SKImage picture, int width, int height, SKPaint? paint = null)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        using (picture)
            surface.Canvas.DrawImage(picture, SKRect.Create(width, height), Smooth, paint);
        return surface.Snapshot();
    }
}
