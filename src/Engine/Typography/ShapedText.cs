using SkiaSharp;

namespace Engine.Typography;

internal enum GlyphKind
{
    Letter,
    Space,
    LineEnd,
    Picture,
}

/// <summary>One glyph; advance and offset are shares of its span's size.</summary>
internal readonly record struct ShapedGlyph(ushort Id, FontFace Face, TextSpan Span, GlyphKind Kind, int Index)
{
    public float Advance { get; init; }

    public float OffsetX { get; init; }

    /// <summary>Down.</summary>
    public float OffsetY { get; init; }

    /// <summary>A line may end before this glyph.</summary>
    public bool MayBreak { get; init; }

    public SKRect Ink { get; init; }
}

/// <summary>What the font makes of a text, whatever its size and width: kept until the text or the font changes.</summary>
/// <param name="Plain">The text without its tags; glyphs point into it.</param>
internal sealed record ShapedText(string Plain, ShapedGlyph[] Glyphs, ShapedGlyph Ellipsis);
