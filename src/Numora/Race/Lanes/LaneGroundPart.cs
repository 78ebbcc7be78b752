/*
 * Paints the ground of a lane from back to front: shadow, foot, land, finish line, plate and edge.
 * Land and finish are drawn in a space 222 high that is squeezed to the height of the face, so one
 * set of heights serves lanes of different height. Widths are not scaled: a longer lane stretches
 * the dunes, while plate and finish keep their size.
 */
using Numora.Look.Painters;
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Race.Lanes;

/// <summary>The ground of one lane: the runner's plate on the left, dunes, and the finish line.</summary>
/// <param name="Plate">Carries name and score.</param>
/// <param name="Edge">All round.</param>
/// <param name="Shadow">Cast on the landscape.</param>
internal sealed record LaneGroundPart(Tone Plate, Border Edge, Cast Shadow) : Part
{
    /// <summary>
    /// Height of the strip below the face. LaneLayout adds it to the lane's height, and Paint takes
    /// it off again.
    /// </summary>
    public const float Foot = 10;

    private const float Radius = 46;
    private const float PlateWidth = 196;
    /// <summary>
    /// Two columns of 8 reach from 160 to 144 before the right end; there the chest of the tall
    /// layout begins, 128 wide around 80.
    /// </summary>
    private const float FinishFromRight = 160;
    private const float Check = 8;
    private const float CheckHeight = 27.6f;

    /// <summary>The height for which the land is drawn; in a lower lane it is flatter.</summary>
    private const float DrawnHeight = 222;

    private static readonly Tone Sky = new(new(0xFB, 0xE3, 0xB1), new(0xFC, 0xE8, 0xBA));
    private static readonly SKColor Far = new(0xF6, 0xD4, 0x9A);
    private static readonly SKColor Near = new(0xEF, 0xC0, 0x83);
    private static readonly Tone Sand = new(new(0xE2, 0xA4, 0x64), new(0xDC, 0x9C, 0x5D));
    private static readonly SKColor FootColour = new(0x8A, 0x4F, 0x26);
    private static readonly SKColor Dark = new(0x5F, 0x4C, 0x55);
    private static readonly SKColor Light = new(0xFF, 0xFA, 0xF0);

    public override float Reach(SKSize size) => Shadow.Reach;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        canvas.DropShadow(bounds, Radius, Shadow.Shape, Shadow.Colour);
        // Fills the whole shape; the face then covers all but the strip at the bottom.
        canvas.FillRound(bounds, Radius, FootColour);
        var face = bounds.Above(Foot);
        using var shape = new SKRoundRect(face, Radius);
        canvas.Save();
        canvas.ClipRoundRect(shape, SKClipOperation.Intersect, true);
        canvas.Translate(face.Left, face.Top);
        canvas.Save();
        // Heights alone shrink: for a face of 174 the factor is 174 / 222, about 0.78.
        canvas.Scale(1, face.Height / DrawnHeight);
        PaintLand(canvas, face.Width, DrawnHeight);
        PaintFinish(canvas, face.Width - FinishFromRight);
        canvas.Restore();
        canvas.FillRound(new SKRect(0, 0, PlateWidth, face.Height), 0, Plate);
        canvas.Restore();
        // Comes after the clip is lifted and after the plate, so that neither cuts or covers it.
        canvas.EdgeRound(face, Radius, Edge.Colour, Edge.Width, Edge.Width / 2);
    }

    private static void PaintLand(SKCanvas canvas, float width, float height)
    {
        canvas.FillRound(new SKRect(0, 0, width, height), 0, Sky);
        PaintDune(canvas, width, height, Far, 86, 118, 60, 72);
        PaintDune(canvas, width, height, Near, 126, 92, 100, 122);
        // Both dunes reach down to the bottom, so the sand has to follow them to cover their lower
        // part.
        canvas.FillRound(new SKRect(0, 156, width, height), 0, Sand);
    }

    /// <summary>Heights of its edge from left to right.</summary>
    private static void PaintDune(SKCanvas canvas, float width, float height, SKColor colour, float left, float second, float third, float right)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(PlateWidth, left);
        builder.CubicTo(width * 0.42f, second, width * 0.7f, third, width, right);
        builder.LineTo(width, height);
        builder.LineTo(PlateWidth, height);
        builder.Close();
        using var outline = builder.Detach();
        using var paint = new SKPaint { IsAntialias = true, Color = colour };
        canvas.DrawPath(outline, paint);
    }

    private static void PaintFinish(SKCanvas canvas, float left)
    {
        // Makes nine rows: the last starts at 220.8, and the clip cuts off what hangs below 222.
        for (var row = 0; row * CheckHeight < DrawnHeight; row++)
            for (var column = 0; column < 2; column++)
                canvas.FillRound(
                    SKRect.Create(left + column * Check, row * CheckHeight, Check, CheckHeight), 0, (row + column) % 2 == 0 ? Dark : Light);
    }
}
