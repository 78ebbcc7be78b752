/*
 * Draws the background of one board cell from the colours that the style keeps for its look. Paint
 * shrinks the square by the style's inset, picks the corner radius and then goes one of two ways:
 * a look without a foot colour becomes a hole with a dot, any other a raised tile. The way taken
 * decides which of the optional colours must be set. Lengths are shares of the cell's width, so
 * the picture keeps its proportions at every size.
 */
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>
/// A cell of the board without its number, painted into the square of the cell. Every state has a second cue beside
/// its colour: a dashed or solid border, a folded corner, a ring, a hole.
/// </summary>
/// <param name="Round">Results of the daily board are circles.</param>
internal sealed record CellPart(CellStyle Style, CellLook Look, bool Round = false) : Part
{
    private const float BorderWidth = 0.045f;
    private const float RingWidth = 0.06f;
    private const float GlowBlur = 0.13f;
    private const float LitBlur = 0.1f;
    private const float LowFoot = 0.0385f;
    private const float LightWidth = 0.027f;

    private CellColours Colours => Style.States[Look];

    /// <summary>
    /// PaintTile reads the foot colour without a check and relies on this test in Paint.
    /// </summary>
    private bool IsHole => Colours.Foot == null;

    /// <summary>
    /// The selected glow sets the room for both cases: a lit tile's blur of 0.1 is narrower than
    /// 0.13 and has no ring to add.
    /// </summary>
    public override float Reach(SKSize size) =>
        Look == CellLook.Selected || Colours.Glow != null ? size.Width * (RingWidth + GlowBlur * Shapes.BlurReach) : 0;

    /// <summary>How high the foot is, as a share of the cell: numbers stand in the middle of what lies above it.</summary>
    public static float FootOf(CellStyle style, CellLook look) =>
        look == CellLook.Given ? LowFoot : style.States[look].Foot == null ? 0 : style.Foot;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        var cell = bounds.Width;
        var whole = bounds.Grown(-Style.Inset * cell);
        var radius = Round ? whole.Width / 2 : Style.Radius * cell;
        if (IsHole)
            PaintHole(canvas, whole, radius, cell);
        else
            PaintTile(canvas, whole, radius, cell);
    }

    /// <summary>
    /// Needs a face, and a border when selected or a rim when not: reading a missing one throws.
    /// </summary>
    private void PaintHole(SKCanvas canvas, SKRect whole, float radius, float cell)
    {
        var selected = Look == CellLook.Selected;
        // Comes before the face, which would otherwise lie under the light.
        if (selected)
            canvas.GlowRound(whole.Grown(RingWidth * cell / 2), radius, Colours.Border!.Value, GlowBlur * cell, 0.75f);
        canvas.FillRound(whole, radius, Colours.Face!.Value);
        if (selected)
            canvas.EdgeRound(whole, radius, Colours.Border!.Value, RingWidth * cell, 0);
        else
            canvas.EdgeRoundFading(whole, radius, Colours.Rim!.Value.WithAlpha(225), 0.025f * cell, 0.02f * cell, 1, 0.35f);
        var dot = selected ? 0.085f : 0.055f;
        canvas.FillDisc(Middle(whole), dot * cell, selected ? Colours.Border!.Value : Colours.Rim!.Value);
    }

    private void PaintTile(SKCanvas canvas, SKRect whole, float radius, float cell)
    {
        if (Colours.Glow is { } glow)
            canvas.GlowRound(whole, radius, glow, LitBlur * cell, 1);
        // The foot fills the whole shape and the face then covers it except for a strip at the
        // bottom: in a given cell 100 wide, that strip is 3.85 high.
        canvas.FillRound(whole, radius, Colours.Foot!.Value);
        var face = whole.Above(FootOf(Style, Look) * cell);
        canvas.FillRound(face, radius, Colours.Face!.Value);
        if (Colours.Border is { } border)
            PaintBorder(canvas, face, radius, cell, border);
        else
            canvas.EdgeRoundFading(face, radius, SKColors.White, LightWidth * cell, LightWidth * cell / 2, 0, 0.4f);
        if (Colours.Mark is { } mark)
            PaintFoldedCorner(canvas, face, radius, cell, mark);
    }

    private void PaintBorder(SKCanvas canvas, SKRect face, float radius, float cell, SKColor colour)
    {
        var width = BorderWidth * cell;
        if (!Colours.Dash)
        {
            canvas.EdgeRound(face, radius, colour, width, width / 2);
            return;
        }

        canvas.EdgeRoundDashed(face, radius, colour, width, 0.115f * cell, 0.085f * cell);
    }

    private static void PaintFoldedCorner(SKCanvas canvas, SKRect face, float radius, float cell, SKColor colour)
    {
        using var shape = new SKRoundRect(face, radius, radius);
        using var corner = new SKPathBuilder();
        corner.AddPoly(
            [new(face.Right - 0.32f * cell, face.Top), new(face.Right, face.Top), new(face.Right, face.Top + 0.32f * cell)],
            true);
        using var triangle = corner.Detach();
        using var paint = new SKPaint { IsAntialias = true, Color = colour };
        canvas.Save();
        // Cuts the triangle's outer corner to the rounding of the face; without it the tip would
        // stick out of the tile.
        canvas.ClipRoundRect(shape, SKClipOperation.Intersect, true);
        canvas.DrawPath(triangle, paint);
        canvas.Restore();
        // Painted after the clip is lifted, yet inside the fold: its middle is about 0.07 of a
        // cell from the slanting side, more than its radius of 0.04.
        canvas.FillDisc(new SKPoint(face.Right - 0.11f * cell, face.Top + 0.11f * cell), 0.04f * cell, SKColors.White);
    }

    private static SKPoint Middle(SKRect rect) => new(rect.MidX, rect.MidY);
}
