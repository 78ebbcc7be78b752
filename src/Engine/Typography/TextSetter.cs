/*
 * Turns shaped text into placed glyphs, runs to draw and the ink's bounds. Set takes one
 * short-lived setter through a fixed order: choose the size, even out the lines, cut what
 * overflows, place the glyphs. The steps hand on their results in _style, _lines and _placed, so
 * each needs those before it. Widths come from LineBreaker throughout, so glyphs are placed with
 * the same advances by which lines were broken. Positions count from the upper left corner of the
 * box, y down.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Typography;

/// <summary>Places the glyphs of a shaped text in a box and readies them for drawing.</summary>
internal sealed class TextSetter
{
    /// <summary>Baseline below the middle of the capitals, as a share of the size.</summary>
    public const float HalfCapital = 0.35f;

    /// <summary>
    /// Negative leans to the right: a point one unit above the baseline moves 0.2 units.
    /// </summary>
    private const float Slant = -0.2f;
    private const float SizeStep = 0.5f;

    private readonly ShapedText _text;
    private readonly Vector2 _box;
    private readonly List<TextLine> _lines = [];
    private readonly List<PlacedGlyph> _placed = [];
    private TextStyle _style;

    private TextSetter(ShapedText text, in TextStyle style, Vector2 box)
    {
        _text = text;
        _style = style;
        _box = box;
    }

    /// <param name="smallest">The text shrinks down to this size to fit the box; the style's own size for none.</param>
    public static TypesetText Set(ShapedText text, in TextStyle style, Vector2 box, float smallest)
    {
        var setter = new TextSetter(text, style, box);
        // A smallest size above the style's own must not enlarge the text.
        setter.ChooseSize(Math.Min(smallest, style.Size));
        if (style.Even)
            setter.EvenOut();
        setter.CutOverflow();
        setter.Place();
        return new TypesetText
        {
            Plain = text.Plain,
            Size = setter._style.Size,
            Lines = setter._lines,
            Glyphs = [.. setter._placed],
            Runs = MakeRuns(setter._placed, style.Stretch),
            Ink = FindInk(setter._placed, style.Stretch),
        };
    }

    /// <summary>
    /// Without hinting and with linear metrics, widths grow evenly with the size, as advances kept
    /// in shares of it require.
    /// </summary>
    public static SKFont MakeFont(in PlacedGlyph glyph, float stretch) =>
        new(glyph.Glyph.Face.Typeface, glyph.Size, stretch, glyph.Glyph.Span.Italic ? Slant : 0)
        {
            Subpixel = true,
            Hinting = SKFontHinting.None,
            LinearMetrics = true,
            Edging = SKFontEdging.Antialias,
        };

    public static TextRun[] MakeRuns(IReadOnlyList<PlacedGlyph> placed, float stretch)
    {
        var runs = new List<TextRun>();
        // A blob is drawn in one colour, so each distinct colour gets one run: red, plain, red
        // makes two. Null counts as a colour and becomes the label's when drawn. Spaces and
        // pictures are left out.
        foreach (var colour in placed.Where(IsLetter).Select(glyph => glyph.Glyph.Span.Colour).Distinct())
        {
            using var builder = new SKTextBlobBuilder();
            var letters = placed.Where(glyph => IsLetter(glyph) && glyph.Glyph.Span.Colour == colour).ToArray();
            for (var i = 0; i < letters.Length;)
                i = AddRun(builder, letters, i, stretch);
            if (builder.Build() is { } blob)
                runs.Add(new TextRun(blob, colour));
        }

        return [.. runs];
    }

    private void ChooseSize(float smallest)
    {
        if (Fits() || smallest >= _style.Size)
            return;

        var largest = _style.Size;
        // Searches by halves in steps of 0.5 above the smallest size. From 40 down to 32 there are
        // 16 steps; the first try is step 8, size 36, and if that fits, step 12, size 38. Rounding
        // the middle up makes low advance each time; rounded down, the loop would hang at high =
        // low + 1.
        var (low, high) = (0, (int)((largest - smallest) / SizeStep));
        while (low < high)
        {
            var middle = (low + high + 1) / 2;
            _style = _style with { Size = smallest + middle * SizeStep };
            if (Fits())
                low = middle;
            else
                high = middle - 1;
        }

        // The last try may have been a size that failed, so the chosen one is set and its lines
        // are broken again. The answer is dropped: at the smallest size the text may still be too
        // large.
        _style = _style with { Size = smallest + low * SizeStep };
        Fits();
    }

    private bool Fits()
    {
        // Leaves the lines of this try in _lines, where the later steps find them.
        LineBreaker.Break(_text, _style, _box.X, _lines);
        var extent = LineBreaker.Extent(_lines, _style);
        // The spacing beyond the size is needed between lines, not at the outer edges: two lines
        // of 40 at 1.3 take 104, of which 92 must fit. The 0.1 below forgives rounding.
        var height = extent.Y - (_style.LineSpacing - 1) * _style.Size;
        return extent.X <= _box.X + 0.1f && height <= _box.Y + 0.1f;
    }

    private void EvenOut()
    {
        _lines.Clear();
        for (int start = 0, stop; start < _text.Glyphs.Length; start = stop)
        {
            // A paragraph includes its line end. Where none follows, -1 + 1 gives 0, and the rest
            // of the text is the last paragraph.
            stop = Array.FindIndex(_text.Glyphs, start, glyph => glyph.Kind == GlyphKind.LineEnd) + 1;
            if (stop == 0)
                stop = _text.Glyphs.Length;
            _lines.AddRange(EvenOut(start, stop));
        }
    }

    /// <summary>A paragraph in the narrowest room in which it needs no further line.</summary>
    private List<TextLine> EvenOut(int start, int stop)
    {
        // Halves the room until it is known to within one unit: 300, then 150, then 75 or 225. A
        // try counts only with the same number of lines and none wider than its room, because a
        // long word can stick out without adding a line. Single lines return at once.
        var (low, high) = (0f, _box.X);
        var lines = Break(high);
        while (lines.Count > 1 && high - low > 1)
        {
            var middle = (low + high) / 2;
            var narrower = Break(middle);
            if (narrower.Count == lines.Count && LineBreaker.Extent(narrower, _style).X <= middle + 0.1f)
                (lines, high) = (narrower, middle);
            else
                low = middle;
        }

        return lines;

        List<TextLine> Break(float room)
        {
            var broken = new List<TextLine>();
            LineBreaker.Add(_text, start, stop, _style, room, broken);
            return broken;
        }
    }

    private void CutOverflow()
    {
        if (_style.Overflow != Overflow.Ellipsis || _lines.Count == 0)
            return;

        // The same outer spacing is given back: a height of 92 at size 40 makes (92 + 12) / 52 = 2
        // lines. The 0.01 keeps a rounding error from losing a line that just fits. One line
        // stays, however low the box.
        var room = (int)((_box.Y + (_style.LineSpacing - 1) * _style.Size) / (_style.Size * _style.LineSpacing) + 0.01f);
        var cut = _lines.Count > Math.Max(1, room);
        if (cut)
            _lines.RemoveRange(Math.Max(1, room), _lines.Count - Math.Max(1, room));
        var last = _lines.Count - 1;
        if (cut || _lines[last].Width > _box.X + 0.1f)
            _lines[last] = Shorten(_lines[last]);
    }

    private TextLine Shorten(TextLine line)
    {
        // What is left beside the ellipsis. Glyphs are taken off the end until the line fits; an
        // empty line is accepted even if the room is negative, so the loop ends.
        var room = _box.X - LineBreaker.Advance(_text.Ellipsis, _style);
        for (var end = line.End; ; end--)
        {
            var shorter = LineBreaker.Measure(_text.Glyphs, line.Start, end, _style);
            if (shorter.Width > room && end > line.Start)
                continue;
            // The ellipsis closes up to the last word.
            while (end > line.Start && _text.Glyphs[end - 1].Kind is GlyphKind.Space or GlyphKind.LineEnd)
                end--;
            // Adds the ellipsis' advance back: box 200 and ellipsis 30 leave 170, and glyphs 165
            // wide give a line of 195.
            return new TextLine(line.Start, end, shorter.Width + _box.X - room, line.Size, Ellipsis: true);
        }
    }

    private void Place()
    {
        var height = LineBreaker.Extent(_lines, _style).Y;
        var share = _style.VerticalAlign switch { VerticalAlign.Top => 0, VerticalAlign.Bottom => 1, _ => 0.5f };
        // Negative when the text is taller than the box; it then stands out below, above or on
        // both sides, according to the alignment.
        var top = (_box.Y - height) * share;
        foreach (var line in _lines)
        {
            var lineHeight = line.Size * _style.LineSpacing;
            // With top 24 and size 40 the baseline is at 24 + 26 + 14 = 64; capitals 28 high then
            // reach from 36 to 64, around the line's middle at 50.
            Place(line, top + lineHeight / 2 + HalfCapital * line.Size);
            top += lineHeight;
        }
    }

    private void Place(TextLine line, float baseline)
    {
        var x = StartOf(line);
        for (var i = line.Start; i < line.End; i++)
            x = Place(_text.Glyphs[i], x, baseline);
        if (line.Ellipsis)
            Place(_text.Ellipsis, x, baseline);
    }

    private float Place(in ShapedGlyph glyph, float x, float baseline)
    {
        var size = glyph.Span.SizeAt(_style.Size);
        // The offset moves this glyph alone, not the ones after it. Stretch acts on x only.
        _placed.Add(new PlacedGlyph(glyph, x + glyph.OffsetX * size * _style.Stretch, baseline + glyph.OffsetY * size, size));
        return x + LineBreaker.Advance(glyph, _style);
    }

    private float StartOf(TextLine line)
    {
        // Negative for a line wider than the box, which then stands out on the left or on both
        // sides.
        var free = _box.X - line.Width;
        return _style.Align switch
        {
            HorizontalAlign.Left => 0,
            HorizontalAlign.Right => free,
            HorizontalAlign.InkCentre => free / 2 + InkShift(line),
            _ => free / 2,
        };
    }

    /// <summary>How far the middle of the ink lies left of the middle of the advance.</summary>
    private float InkShift(TextLine line)
    {
        var glyphs = _text.Glyphs.AsSpan(line.Start, line.End - line.Start);
        // With a space or picture at either end the line is centred by its advance.
        if (glyphs.Length == 0 || glyphs[0].Kind != GlyphKind.Letter || glyphs[^1].Kind != GlyphKind.Letter)
            return 0;

        var left = glyphs[0].Ink.Left * glyphs[0].Span.SizeAt(_style.Size);
        var right = (glyphs[^1].Advance - glyphs[^1].Ink.Right) * glyphs[^1].Span.SizeAt(_style.Size);
        // With 4 units free on the left and 2 on the right the line moves by -1, which brings the
        // ink to the middle.
        return (right - left) / 2 * _style.Stretch;
    }

    /// <summary>Adds the glyphs that share one font with the first, and answers where they end.</summary>
    private static int AddRun(SKTextBlobBuilder builder, PlacedGlyph[] letters, int start, float stretch)
    {
        var first = letters[start];
        var end = start + 1;
        // Letters of other colours are already filtered out, so neighbours here may stand apart in
        // the text; each has its own position, so gaps do no harm.
        while (end < letters.Length && letters[end].Glyph.Face == first.Glyph.Face && letters[end].Size == first.Size &&
               letters[end].Glyph.Span.Italic == first.Glyph.Span.Italic)
            end++;

        var glyphs = letters[start..end];
        using var font = MakeFont(first, stretch);
        builder.AddPositionedRun(
            Array.ConvertAll(glyphs, glyph => glyph.Glyph.Id), font, Array.ConvertAll(glyphs, glyph => new SKPoint(glyph.X, glyph.Y)));
        return end;
    }

    private static bool IsLetter(PlacedGlyph glyph) => glyph.Glyph.Kind == GlyphKind.Letter;

    private static SKRect FindInk(List<PlacedGlyph> placed, float stretch)
    {
        var all = SKRect.Empty;
        foreach (var (glyph, x, y, size) in placed)
        {
            // Pictures have no ink of their own here; their square is centred on the capitals, as
            // DrawPicture does: an advance of 1 reaches from -0.85 to 0.15.
            var ink = glyph.Kind == GlyphKind.Picture
                ? new SKRect(0, -HalfCapital - glyph.Advance / 2, glyph.Advance, glyph.Advance / 2 - HalfCapital)
                : glyph.Ink;
            if (ink.IsEmpty)
                continue;

            var area = new SKRect(x + ink.Left * size * stretch, y + ink.Top * size, x + ink.Right * size * stretch, y + ink.Bottom * size);
            // The first area replaces the empty rectangle, since a union with it would pull in the
            // corner at 0, 0.
            all = all.IsEmpty ? area : SKRect.Union(all, area);
        }

        return all;
    }
}
