using SkiaSharp;

namespace Gallery;

/// <summary>Tells whether two pictures look the same.</summary>
internal static class Comparison
{
    /// <summary>A part of a colour may differ by this much, for other processors round differently.</summary>
    private const int SameColour = 16;

    /// <summary>Share of the pixels that may differ by more.</summary>
    private const double AllowedShare = 0.0005;

    /// <summary>Null, or what is wrong.</summary>
    public static string? Difference(SKImage expected, SKImage actual)
    {
        if ((expected.Width, expected.Height) != (actual.Width, actual.Height))
            return $"{expected.Width}x{expected.Height} became {actual.Width}x{actual.Height}";

        using var before = Pixels(expected);
        using var after = Pixels(actual);
        var old = before.GetPixelSpan();
        var now = after.GetPixelSpan();
        var different = 0;
        for (var i = 0; i < old.Length; i += 4)
            if (IsDifferent(old.Slice(i, 4), now.Slice(i, 4)))
                different++;

        var share = different / (old.Length / 4.0);
        return share <= AllowedShare ? null : $"{share:P2} of the pixels differ";
    }

    private static bool IsDifferent(ReadOnlySpan<byte> before, ReadOnlySpan<byte> after)
    {
        for (var i = 0; i < 4; i++)
            if (Math.Abs(before[i] - after[i]) > SameColour)
                return true;

        return false;
    }

    private static SKBitmap Pixels(SKImage image)
    {
        var bitmap = new SKBitmap(new SKImageInfo(image.Width, image.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        image.ReadPixels(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes, 0, 0);
        return bitmap;
    }
}
