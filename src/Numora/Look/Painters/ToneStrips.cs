using System.Runtime.InteropServices;
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>
/// Fills shapes with a tone. A tone is the same all the way across, so a narrow strip of it is computed and copied
/// sideways: a button costs a tenth of what the drawing library's gradient takes.
/// </summary>
internal static class ToneStrips
{
    /// <summary>In smaller shapes the strip saves nothing.</summary>
    private const float FromPixels = 2_000;

    /// <summary>Wide enough for one turn of the dither pattern.</summary>
    private const int StripWidth = 8;

    /// <summary>Whole turns of the strip. Fresh memory for a picture as wide as a card would cost more than painting it.</summary>
    private const int PieceWidth = 64;

    public static bool IsWorthwhile(SKCanvas canvas, SKRect rect, Tone tone)
    {
        var matrix = canvas.TotalMatrix;
        return tone.Top != tone.Bottom && matrix is { SkewX: 0, SkewY: 0, ScaleX: > 0, ScaleY: > 0 }
            && rect.Width * rect.Height * matrix.ScaleX * matrix.ScaleY > FromPixels;
    }

    public static void FillRound(SKCanvas canvas, SKRect rect, float radius, Tone tone)
    {
        var pixels = SKRectI.Ceiling(canvas.TotalMatrix.MapRect(rect), true);
        using var piece = Paint(pixels, canvas.TotalMatrix.MapRect(rect), tone);
        using var shape = new SKRoundRect(rect, radius);
        canvas.Save();
        canvas.ClipRoundRect(shape, SKClipOperation.Intersect, true);
        canvas.ResetMatrix();
        for (var x = pixels.Left; x < pixels.Right; x += PieceWidth)
            canvas.DrawImage(piece, x, pixels.Top, SKSamplingOptions.Default);
        canvas.Restore();
    }

    private static SKImage Paint(SKRectI pixels, SKRect exact, Tone tone)
    {
        using var strip = PaintStrip(pixels, exact, tone);
        using var piece = new SKBitmap(new SKImageInfo(PieceWidth, pixels.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        var source = MemoryMarshal.Cast<byte, uint>(strip.GetPixelSpan());
        var target = MemoryMarshal.Cast<byte, uint>(piece.GetPixelSpan());
        for (var y = 0; y < pixels.Height; y++)
            Spread(source.Slice(y * StripWidth, StripWidth), target.Slice(y * PieceWidth, PieceWidth));

        piece.SetImmutable();
        return SKImage.FromBitmap(piece);
    }

    private static SKBitmap PaintStrip(SKRectI pixels, SKRect exact, Tone tone)
    {
        var strip = new SKBitmap(new SKImageInfo(StripWidth, pixels.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        using var canvas = new SKCanvas(strip);
        using var shader = Shapes.Downwards(exact.Top - pixels.Top, exact.Bottom - pixels.Top, tone);
        using var paint = new SKPaint { IsDither = true, Shader = shader, BlendMode = SKBlendMode.Src };
        canvas.DrawPaint(paint);
        return strip;
    }

    private static void Spread(ReadOnlySpan<uint> pattern, Span<uint> row)
    {
        var done = Math.Min(pattern.Length, row.Length);
        pattern[..done].CopyTo(row);
        for (int more; done < row.Length; done += more)
        {
            more = Math.Min(done, row.Length - done);
            row[..more].CopyTo(row[done..]);
        }
    }
}
