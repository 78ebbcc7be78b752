using SkiaSharp;

namespace Engine.Typography;

/// <summary>A glyph in its place: x and y of its origin on the baseline, from the upper left corner of the label.</summary>
internal readonly record struct PlacedGlyph(ShapedGlyph Glyph, float X, float Y, float Size);

/// <summary>Letters of one colour, ready to draw; null takes the label's colour.</summary>
internal readonly record struct TextRun(SKTextBlob Blob, SKColor? Colour);

/// <summary>A text set into its box, kept until text, font or box change.</summary>
internal sealed class TypesetText
{
    /// <summary>The text without tags.</summary>
    public required string Plain { get; init; }

    public required float Size { get; init; }

    public required List<TextLine> Lines { get; init; }

    public required PlacedGlyph[] Glyphs { get; init; }

    public required TextRun[] Runs { get; init; }

    /// <summary>Where there is ink, from the upper left corner of the label.</summary>
    public required SKRect Ink { get; init; }
}
