using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>
/// The plum tray under a whole board: one rounded strip for each equation, merged where they cross.
/// </summary>
/// <param name="Strips">The cells that each equation covers, in cells from the upper left corner of the bounds.</param>
/// <param name="Cell">Size of a cell in canvas units.</param>
internal sealed record BedPart(
    CellStyle Style, Colours Colours, Cast Shadow, IReadOnlyList<SKRect> Strips, float Cell) : Part
{
    private const float RimWidth = 0.02f;
    private const float ShadowDetail = 0.25f;

    public override float Reach(SKSize size) => Shadow.Reach + (Style.BedOut + RimWidth) * Cell;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        using var bed = Outline(bounds, 0);
        using var rim = Outline(bounds, RimWidth * Cell);
        PaintShadow(canvas, bed);
        Fill(canvas, bed, Colours.PlumDeep, Style.Foot * Cell);
        Fill(canvas, rim, Colours.PlumLight, 0);
        Fill(canvas, bed, Colours.Plum, 0);
    }

    private SKPath Outline(SKRect bounds, float grown)
    {
        var radius = Style.BedRadius * Cell + grown;
        var merged = new SKPath();
        foreach (var strip in Strips)
        {
            var rect = SKRect.Create(
                bounds.Left + strip.Left * Cell, bounds.Top + strip.Top * Cell, strip.Width * Cell, strip.Height * Cell);
            using var builder = new SKPathBuilder();
            builder.AddRoundRect(rect.Grown(Style.BedOut * Cell + grown), radius, radius, SKPathDirection.Clockwise);
            using var one = builder.Detach();
            using var former = merged;
            merged = former.Op(one, SKPathOp.Union);
        }
        return merged;
    }

    /// <summary>A blur of this shape costs half of a frame in full detail, which it does not have.</summary>
    private void PaintShadow(SKCanvas canvas, SKPath bed)
    {
        var (down, blur, opacity) = Shadow.Shape;
        var area = bed.Bounds.Grown(Shapes.BlurReach * blur);
        var scale = canvas.TotalMatrix.ScaleX * ShadowDetail;
        using var surface = SKSurface.Create(new SKImageInfo(
            (int)MathF.Ceiling(area.Width * scale), (int)MathF.Ceiling(area.Height * scale), SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        surface.Canvas.Scale(scale);
        surface.Canvas.Translate(-area.Left, -area.Top);
        using var filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            MaskFilter = filter,
            Color = Shadow.Colour.WithAlpha((byte)MathF.Round(255 * opacity)),
        };
        surface.Canvas.DrawPath(bed, paint);
        using var shadow = surface.Snapshot();
        canvas.DrawImage(shadow, SKRect.Create(area.Left, area.Top + down, shadow.Width / scale, shadow.Height / scale), new SKSamplingOptions(SKFilterMode.Linear));
    }

    private static void Fill(SKCanvas canvas, SKPath path, SKColor colour, float lower)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = colour };
        canvas.Translate(0, lower);
        canvas.DrawPath(path, paint);
        canvas.Translate(0, -lower);
    }
}
