using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;

namespace Engine.Typography;

/// <summary>One typeface, for drawing and for shaping. Advances and places are shares of the text size.</summary>
internal sealed class FontFace
{
    private readonly Font _shaping;
    private readonly SKFont _measuring;

    public FontFace(SKTypeface typeface)
    {
        Typeface = typeface;
        using var data = typeface.OpenStream(out var index);
        using var blob = ReadAll(data);
        using var face = new Face(blob, index);
        _shaping = new Font(face);
        _shaping.SetScale(Scale, Scale);
        _shaping.SetFunctionsOpenType();
        _measuring = new SKFont(typeface, Scale) { Hinting = SKFontHinting.None, LinearMetrics = true };
    }

    public const int Scale = 1000;

    public SKTypeface Typeface { get; }

    public bool Has(int codepoint) => _measuring.ContainsGlyph(codepoint);

    public void Shape(HarfBuzzSharp.Buffer buffer, Feature[] features) => _shaping.Shape(buffer, features);

    /// <summary>Where the glyph has ink, as shares of the size, y down from the baseline.</summary>
    public SKRect Ink(ushort glyph)
    {
        _measuring.MeasureText([glyph], out var bounds);
        return new SKRect(bounds.Left / Scale, bounds.Top / Scale, bounds.Right / Scale, bounds.Bottom / Scale);
    }

    private static Blob ReadAll(SKStreamAsset data)
    {
        var length = data.Length;
        var memory = Marshal.AllocHGlobal(length);
        data.Read(memory, length);
        return new Blob(memory, length, MemoryMode.ReadOnly, () => Marshal.FreeHGlobal(memory));
    }
}
