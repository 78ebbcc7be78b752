/*
 * Splits glyphs into lines by index ranges, without copying them. Add asks FindEnd for the end of
 * each line, has Measure work out its width and size, and goes on at the next start. FindEnd and
 * Measure share Advance and both leave out the spacing after the last glyph, so that a measured
 * width fits when it is given back as room.
 */
using System.Numerics;

namespace Engine.Typography;

/// <summary>Parts a shaped text into lines.</summary>
internal static class LineBreaker
{
    /// <summary>Lines may be wider by so much: a width that was measured must fit itself.</summary>
    private const float Tolerance = 0.05f;

    /// <summary>Words are never cut: one that is too long stands out.</summary>
    public static void Break(ShapedText text, in TextStyle style, float room, List<TextLine> lines)
    {
        lines.Clear();
        Add(text, 0, text.Glyphs.Length, style, room, lines);
    }

    /// <summary>Adds the lines of one or more whole paragraphs.</summary>
    public static void Add(ShapedText text, int start, int stop, in TextStyle style, float room, List<TextLine> lines)
    {
        // FindEnd does not know stop, so stop must be the end of a paragraph; otherwise the last
        // line runs past it.
        var glyphs = text.Glyphs;
        while (start < stop)
        {
            var (end, next) = FindEnd(glyphs, start, style, style.Wrap ? room : float.PositiveInfinity);
            lines.Add(Measure(glyphs, start, end, style));
            start = next;
            // A line end that closes the text opens one more, empty line: a letter and a line end
            // give two lines.
            if (start == glyphs.Length && next > end && glyphs[next - 1].Kind == GlyphKind.LineEnd)
                lines.Add(new TextLine(start, start, 0, style.Size));
        }
    }

    public static Vector2 Extent(List<TextLine> lines, in TextStyle style)
    {
        var extent = Vector2.Zero;
        foreach (var line in lines)
            extent = new Vector2(Math.Max(extent.X, line.Width), extent.Y + line.Size * style.LineSpacing);
        return extent;
    }

    /// <summary>
    /// Spacing is a share of the glyph's size and is not stretched: size 20, advance 0.5, stretch 1
    /// and spacing 0.1 give 12.
    /// </summary>
    public static float Advance(in ShapedGlyph glyph, in TextStyle style) =>
        glyph.Kind == GlyphKind.LineEnd
            ? 0
            : glyph.Span.SizeAt(style.Size) * (glyph.Advance * (glyph.Kind == GlyphKind.Picture ? 1 : style.Stretch) + style.Spacing);

    public static TextLine Measure(ShapedGlyph[] glyphs, int start, int end, in TextStyle style)
    {
        // Spaces and the line end at the close stay in the line's range but add nothing to its
        // width or size.
        var visible = end;
        while (visible > start && glyphs[visible - 1].Kind is GlyphKind.Space or GlyphKind.LineEnd)
            visible--;
        float width = 0, size = 0;
        for (var i = start; i < visible; i++)
        {
            width += Advance(glyphs[i], style);
            size = Math.Max(size, glyphs[i].Span.SizeAt(style.Size));
        }

        if (visible > start)
            width -= glyphs[visible - 1].Span.SizeAt(style.Size) * style.Spacing;
        // A line without visible glyphs takes the style's size, so that it still has height in
        // Extent.
        return new TextLine(start, end, Math.Max(0, width), size > 0 ? size : style.Size);
    }

    private static (int End, int Next) FindEnd(ShapedGlyph[] glyphs, int start, in TextStyle style, float room)
    {
        var width = 0f;
        var opportunity = -1;
        for (var i = start; i < glyphs.Length; i++)
        {
            if (glyphs[i].Kind == GlyphKind.LineEnd)
                return (i, i + 1);
            // Never at the first glyph: a break there would give an empty line and Add would not
            // move on.
            if (i > start && glyphs[i].MayBreak)
                opportunity = i;

            width += Advance(glyphs[i], style);
            var needed = width - glyphs[i].Span.SizeAt(style.Size) * style.Spacing;
            // A space may hang over the edge; the glyph after it decides whether the line is full.
            if (needed <= room + Tolerance || glyphs[i].Kind == GlyphKind.Space)
                continue;
            // With room 50 and glyphs of 10, two words of three letters break before the second
            // one, if it may break there. Without an opportunity the loop runs on to the next one,
            // past the room.
            if (opportunity > 0)
                return (opportunity, opportunity);
        }

        return (glyphs.Length, glyphs.Length);
    }
}
