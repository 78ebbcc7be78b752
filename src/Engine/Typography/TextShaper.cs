/*
 * Splits a label's text into spans and each span into stretches that one font face can show, then
 * has HarfBuzz shape each stretch into glyphs. Shape drives it: Add collects glyphs and plain text
 * side by side, and a glyph's Index points into that text. MarkBreaks runs only when both are
 * complete, because it compares neighbours across spans and faces. Advances and offsets are shares
 * of the text size, so the size itself plays no part here.
 */
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;

namespace Engine.Typography;

/// <summary>What of a label decides on its glyphs.</summary>
internal readonly record struct ShapeStyle(FontWeight Weight, bool ProportionalFigures, bool RichText);

/// <summary>Turns a text into glyphs.</summary>
internal sealed class TextShaper(Fonts fonts, ShapeStyle style)
{
    /// <summary>Width of an inline picture as a share of the text size.</summary>
    public const float PictureSize = 1.1f;

    private static readonly Feature[] Tabular = [new(Tag.Parse("tnum"), 1)];
    private static readonly Feature[] Proportional = [new(Tag.Parse("pnum"), 1)];

    private readonly List<ShapedGlyph> _glyphs = [];
    private readonly StringBuilder _plain = new();

    public static ShapedText Shape(string text, Fonts fonts, ShapeStyle style)
    {
        var shaper = new TextShaper(fonts, style);
        foreach (var span in style.RichText && text.Contains('<') ? RichText.Parse(text) : [new TextSpan(text)])
            shaper.Add(span);
        var glyphs = shaper._glyphs.ToArray();
        MarkBreaks(glyphs, shaper._plain.ToString());
        // The ellipsis needs a fresh shaper: it is taken from the front of the glyph list, where
        // the used one holds the label's own first glyph.
        return new ShapedText(shaper._plain.ToString(), glyphs, new TextShaper(fonts, style).Ellipsis());
    }

    private ShapedGlyph Ellipsis()
    {
        Add(new TextSpan("…"));
        return _glyphs[0];
    }

    private void Add(TextSpan span)
    {
        var start = _plain.Length;
        _plain.Append(span.Text);
        // Bold is one step above the label's weight; from ExtraBold on nothing is added.
        var weight = span.Bold && style.Weight < FontWeight.ExtraBold ? style.Weight + 1 : style.Weight;
        if (span.Sprite >= 0)
        {
            _glyphs.Add(new ShapedGlyph(0, fonts.Face(weight), span, GlyphKind.Picture, start) { Advance = PictureSize });
            return;
        }

        var from = 0;
        while (from < span.Text.Length)
        {
            // Gets at least one character further each time, since EndOfFace cannot stop before it
            // has chosen a face.
            var to = EndOfFace(span.Text, from, weight, out var face);
            AddRun(span, face, start, from, to);
            from = to;
        }
    }

    /// <summary>How far one face carries. Spaces and joining marks stay with what precedes them.</summary>
    private int EndOfFace(string text, int from, FontWeight weight, out FontFace face)
    {
        // Neutral characters in front take the face of the first character that needs one; a
        // stretch of nothing else keeps this one.
        face = fonts.Face(weight);
        var chosen = false;
        var i = from;
        while (i < text.Length)
        {
            Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out var length);
            if (!IsNeutral(rune))
            {
                var needed = fonts.FaceFor(rune.Value, weight);
                if (chosen && needed != face)
                    return i;

                face = needed;
                chosen = true;
            }

            i += length;
        }

        return i;
    }

    private static bool IsNeutral(Rune rune) =>
        Rune.IsWhiteSpace(rune) || Rune.IsControl(rune) || rune.Value is 0x200D or (>= 0xFE00 and <= 0xFE0F);

    private void AddRun(TextSpan span, FontFace face, int start, int from, int to)
    {
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16(span.Text.AsSpan(from, to - from));
        buffer.GuessSegmentProperties();
        face.Shape(buffer, style.ProportionalFigures ? Proportional : Tabular);
        // Read only after shaping, when Codepoint holds a glyph's number instead of a character,
        // and before the buffer that owns this memory is disposed.
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            // Clusters count from the start of the run. With start 10, from 3 and cluster 2, the
            // character is number 5 in the span and 15 in the plain text.
            var index = from + (int)infos[i].Cluster;
            var kind = KindOf(span.Text[index]);
            var id = (ushort)infos[i].Codepoint;
            // HarfBuzz measures y upwards and the label downwards, hence the minus.
            _glyphs.Add(new ShapedGlyph(id, face, span, kind, start + index)
            {
                Advance = kind == GlyphKind.LineEnd ? 0 : places[i].XAdvance / (float)FontFace.Scale,
                OffsetX = places[i].XOffset / (float)FontFace.Scale,
                OffsetY = -places[i].YOffset / (float)FontFace.Scale,
                Ink = kind == GlyphKind.Letter ? face.Ink(id) : SKRect.Empty,
            });
        }
    }

    /// <summary>
    /// The no-break spaces are picked out first because char.IsWhiteSpace holds for them too; as
    /// letters they open no break behind them.
    /// </summary>
    private static GlyphKind KindOf(char letter) => letter switch
    {
        '\n' => GlyphKind.LineEnd,
        '\u00A0' or '\u2007' or '\u202F' => GlyphKind.Letter,
        _ => char.IsWhiteSpace(letter) ? GlyphKind.Space : GlyphKind.Letter,
    };

    private static void MarkBreaks(ShapedGlyph[] glyphs, string plain)
    {
        for (var i = 1; i < glyphs.Length; i++)
        {
            var before = glyphs[i - 1];
            // A space is not marked itself, so in "a  b" only the b is. Glyphs with the same Index
            // come from one cluster and must stay together.
            var may = glyphs[i].Kind != GlyphKind.Space && before.Index != glyphs[i].Index &&
                (before.Kind == GlyphKind.Space || MayPart(plain[before.Index], plain[glyphs[i].Index]));
            if (may)
                glyphs[i] = glyphs[i] with { MayBreak = true };
        }
    }

    /// <summary>
    /// "well-known" may part before the k, "3-5" may not. Next to an ideograph a break is free
    /// unless punctuation follows.
    /// </summary>
    private static bool MayPart(char before, char after) =>
        before == '-' && char.IsLetter(after) || (IsIdeograph(before) || IsIdeograph(after)) && !char.IsPunctuation(after);

    /// <summary>
    /// Takes in kana and Hangul as well as Chinese characters.
    /// </summary>
    private static bool IsIdeograph(char letter) => letter is >= '\u2E80' and <= '\u9FFF' or >= '\uAC00' and <= '\uD7AF' or >= '\uF900' and <= '\uFAFF';
}
