/*
 * Paints the typeset text: outlines first, then letters, then inline pictures. Draw paints whole
 * runs while no letter has been changed, and otherwise goes letter by letter with a moved canvas;
 * both ways end in DrawOutlines and DrawFaces. Positions count from the upper left corner of the
 * box with y down, whereas the values set on a letter count y up, so TryEnter turns their signs.
 * The paints are shared by all labels, so colours and stroke widths are set again before each use.
 */
using Engine.Drawing;
using Engine.Running;
using SkiaSharp;

namespace Engine.Typography;

public partial class TextLabel
{
    /// <summary>A broader stroke leaves pinholes in round letters, so it is drawn in three steps.</summary>
    private const float BroadOutline = 0.2f;

    /// <summary>Radius of the largest pinhole between two figures, as a share of the text size.</summary>
    private const float Pinhole = 0.07f;

    private static readonly float[] Once = [1];
    /// <summary>
    /// Shares of the full stroke width. An outline of 0.3 at size 40 is drawn 5.64, 8.4 and then 12
    /// wide.
    /// </summary>
    private static readonly float[] ThreeTimes = [0.47f, 0.7f, 1];
    private static readonly SKPaint Fill = new() { IsAntialias = true };
    private static readonly SKPaint Veil = new();
    /// <summary>
    /// Takes away from the layer what lies under the shape drawn with it.
    /// </summary>
    private static readonly SKPaint Cut = new() { IsAntialias = true, BlendMode = SKBlendMode.DstOut };

    private static readonly SKPaint Stroke = new()
    {
        IsAntialias = true,
        Style = SKPaintStyle.Stroke,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
    };

    /// <summary>Letters may stand beyond the rectangle, and the outline around them.</summary>
    public override float Overhang
    {
        get
        {
            var set = Set;
            var ink = set.Ink;
            if (ink.IsEmpty)
                return 0;

            // The furthest step of the ink over any of the four edges, negative while all ink is
            // inside. Half a stroke lies outside the letter, so ink ending at 105 in a box 100
            // wide, with an outline of 0.2 at size 40 and no drop, gives 5 + 4 + 1 = 10.
            var beyond = Math.Max(Math.Max(-ink.Left, ink.Right - _setBox.X), Math.Max(-ink.Top, ink.Bottom - _setBox.Y));
            return Math.Max(0, beyond) + (OutlineWidth / 2 + Math.Abs(OutlineDrop)) * set.Size + LetterReach(set) + 1;
        }
    }

    protected internal override void Draw(in DrawContext context)
    {
        var set = Set;
        var canvas = context.Canvas;
        var depth = canvas.Save();
        canvas.Translate(context.Bounds.Left, context.Bounds.Top);
        var alpha = context.Alpha;
        // The layer does the fading when it is restored, so what is drawn into it must have full
        // alpha or it would fade twice. RestoreToCount below closes the layer along with the
        // shift.
        if (OutlineWidth > 0 && alpha < 1)
            alpha = BeginVeil(canvas, alpha);

        if (HasChangedLetters(set))
            DrawLetters(canvas, set, alpha, context.PixelScale);
        else
            Draw(canvas, set, set.Runs, set.Glyphs, alpha, context.PixelScale);
        canvas.RestoreToCount(depth);
    }

    private bool HasChangedLetters(TypesetText set)
    {
        // Letters exist once someone has read Characters; until then the whole text is drawn in
        // one go.
        if (_characters.Length == 0)
            return false;
        // The same text was set anew, perhaps in another box: the letters are listed again, so
        // that they keep their changes and point at the new glyphs. After a change of text the old
        // letters no longer count.
        if (_charactersOf != set && _charactersOf?.Plain == set.Plain)
            ListCharacters(set);
        if (_charactersOf != set)
            return false;

        foreach (var letter in _characters)
            if (letter.IsChanged)
                return true;
        return false;
    }

    private float LetterReach(TypesetText set)
    {
        if (!HasChangedLetters(set))
            return 0;

        var reach = 0f;
        // A full text size is allowed even for an unscaled letter, as turning alone can carry it
        // out of its former place.
        foreach (var letter in _characters)
            reach = Math.Max(reach, letter.Offset.Length() + Math.Max(letter.Scale, 1) * set.Size);
        return reach;
    }

    /// <summary>Outline and letters overlap: they fade as one picture, not each through the other.</summary>
    private float BeginVeil(SKCanvas canvas, float alpha)
    {
        var reach = Overhang;
        Veil.Color = SKColors.White.WithAlpha(ToByte(alpha));
        // Widened by the overhang on every side, so that outlines and moved letters beyond the box
        // still lie in the layer.
        canvas.SaveLayer(new SKRect(-reach, -reach, _setBox.X + reach, _setBox.Y + reach), Veil);
        return 1;
    }

    /// <summary>All outlines lie below all letters. One that fades does so as one picture, without its outline showing through.</summary>
    private void DrawLetters(SKCanvas canvas, TypesetText set, float alpha, float pixelScale)
    {
        if (OutlineWidth > 0)
            foreach (var letter in _characters)
                if (TryEnter(canvas, set, letter))
                {
                    DrawOutlineOf(canvas, set, letter, alpha);
                    canvas.Restore();
                }

        foreach (var letter in _characters)
            if (TryEnter(canvas, set, letter))
            {
                // The letter's opacity is multiplied in here, while DrawOutlineOf leaves it to a
                // layer.
                DrawFaces(canvas, letter.Runs(set, Stretch), GlyphsOf(set, letter), alpha * letter.Opacity, pixelScale);
                canvas.Restore();
            }
    }

    /// <summary>Moves the canvas to where the letter stands, until it is restored; answers false where nothing is to be seen.</summary>
    private bool TryEnter(SKCanvas canvas, TypesetText set, TextCharacter letter)
    {
        // Answers before the canvas is saved, so callers may restore only after true.
        if (!letter.IsVisible || letter.Opacity <= 0 || letter.Scale == 0)
            return false;

        var first = set.Glyphs[letter.Glyphs.Start];
        var middle = first.X + first.Glyph.Advance * first.Size * (first.Glyph.Kind == GlyphKind.Picture ? 1 : Stretch) / 2;
        canvas.Save();
        // Canvas steps act on a point in reverse: the letter is scaled about the middle of its
        // capital height, then turned about its baseline, then moved. The offset is thus neither
        // turned nor scaled.
        canvas.Translate(letter.Offset.X, -letter.Offset.Y);
        canvas.RotateDegrees(-letter.Turn, middle, first.Y);
        canvas.Scale(letter.Scale, letter.Scale, middle, first.Y - TextSetter.HalfCapital * first.Size);
        return true;
    }

    private void DrawOutlineOf(SKCanvas canvas, TypesetText set, TextCharacter letter, float alpha)
    {
        var runs = letter.Runs(set, Stretch);
        // An opaque letter covers the outline beneath it, so it needs no layer.
        if (letter.Opacity >= 1)
        {
            DrawOutlines(canvas, set, runs, GlyphsOf(set, letter), alpha);
            return;
        }

        Veil.Color = SKColors.White.WithAlpha(ToByte(letter.Opacity));
        canvas.SaveLayer(Veil);
        DrawOutlines(canvas, set, runs, GlyphsOf(set, letter), alpha);
        // The same blobs are cut out of the outline that DrawFaces fills later, so the faded
        // letter stands in a hole and not over its outline.
        foreach (var run in runs)
            canvas.DrawText(run.Blob, 0, 0, Cut);
        canvas.Restore();
    }

    private static ReadOnlySpan<PlacedGlyph> GlyphsOf(TypesetText set, TextCharacter letter) =>
        set.Glyphs.AsSpan(letter.Glyphs.Start, letter.Glyphs.End - letter.Glyphs.Start);

    private void Draw(
        SKCanvas canvas, TypesetText set, TextRun[] runs, ReadOnlySpan<PlacedGlyph> glyphs, float alpha, float pixelScale)
    {
        if (OutlineWidth > 0)
            DrawOutlines(canvas, set, runs, glyphs, alpha);
        DrawFaces(canvas, runs, glyphs, alpha, pixelScale);
    }

    private void DrawOutlines(SKCanvas canvas, TypesetText set, TextRun[] runs, ReadOnlySpan<PlacedGlyph> glyphs, float alpha)
    {
        // The dropped outline comes first and lies under the other; a positive drop moves it down.
        if (OutlineDrop != 0)
            DrawOutline(canvas, runs, alpha, set.Size, OutlineDrop * set.Size);
        DrawOutline(canvas, runs, alpha, set.Size, 0);
        if (OutlineWidth > BroadOutline)
            CloseFigures(canvas, set, glyphs, alpha);
    }

    private void DrawFaces(SKCanvas canvas, TextRun[] runs, ReadOnlySpan<PlacedGlyph> glyphs, float alpha, float pixelScale)
    {
        foreach (var run in runs)
        {
            // A run without its own colour takes the label's at this moment, which is why a new
            // label colour needs no new runs.
            Fill.Color = Fade(run.Colour ?? Colour, alpha);
            canvas.DrawText(run.Blob, 0, 0, Fill);
        }

        foreach (var glyph in glyphs)
            if (glyph.Glyph.Kind == GlyphKind.Picture)
                DrawPicture(canvas, glyph, alpha, pixelScale);
    }

    private void DrawOutline(SKCanvas canvas, TextRun[] runs, float alpha, float size, float drop)
    {
        Stroke.Color = Fade(OutlineColour, alpha * OutlineColour.Alpha / 255f);
        // From narrow to broad, each stroke covers what the one before left open.
        foreach (var share in OutlineWidth > BroadOutline ? ThreeTimes : Once)
        {
            Stroke.StrokeWidth = OutlineWidth * share * size;
            foreach (var run in runs)
                canvas.DrawText(run.Blob, 0, drop, Stroke);
        }
    }

    /// <summary>The slope of a 7 leaves a pinhole in the outline behind the figure before it.</summary>
    private void CloseFigures(SKCanvas canvas, TypesetText set, ReadOnlySpan<PlacedGlyph> glyphs, float alpha)
    {
        Fill.Color = Fade(OutlineColour, alpha * OutlineColour.Alpha / 255f);
        for (var i = 1; i < glyphs.Length; i++)
        {
            var (before, figure) = (glyphs[i - 1], glyphs[i]);
            // Equal heights mean that both figures stand on one line. At size 40 the dot has a
            // radius of 2.8 and its centre 2.8 right of the 7's origin and 14 above the baseline.
            if (set.Plain[figure.Glyph.Index] == '7' && char.IsAsciiDigit(set.Plain[before.Glyph.Index]) && figure.Y == before.Y)
                canvas.DrawCircle(figure.X + Pinhole * figure.Size, figure.Y - TextSetter.HalfCapital * figure.Size, Pinhole * figure.Size, Fill);
        }
    }

    /// <summary>Inline pictures stand centred on the capitals.</summary>
    private void DrawPicture(SKCanvas canvas, in PlacedGlyph glyph, float alpha, float pixelScale)
    {
        // A picture is a square as wide as its advance; Stretch does not widen it.
        var side = glyph.Glyph.Advance * glyph.Size;
        var middle = glyph.Y - TextSetter.HalfCapital * glyph.Size;
        // Where no picture is found, its room stays empty.
        var picture = Part<Fonts>.Require().Pictures.Find(glyph.Glyph.Span.Sprite, glyph.Glyph.Span.Colour ?? Colour);
        picture?.Draw(
            canvas, SKRect.Create(glyph.X, middle - side / 2, side, side), SKColors.White.WithAlpha(ToByte(alpha)), pixelScale);
    }

    /// <summary>
    /// Replaces the colour's own alpha. Callers that want to keep that one multiply it in first, as
    /// the outlines do.
    /// </summary>
    private static SKColor Fade(SKColor colour, float alpha) => colour.WithAlpha(ToByte(alpha));

    /// <summary>
    /// Clamped before the cast, which could otherwise wrap round: 1.2 gives 255, and 0.5 gives 128.
    /// </summary>
    private static byte ToByte(float alpha) => (byte)MathF.Round(Math.Clamp(alpha, 0, 1) * 255);
}
