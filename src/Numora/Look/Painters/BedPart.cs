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

    /// <summary>Boards that open again bring strips of their own, and find the picture all the same.</summary>
    public bool Equals(BedPart? other) =>
        other != null && (Style, Colours, Shadow, Cell) == (other.Style, other.Colours, other.Shadow, other.Cell) && Strips.SequenceEqual(other.Strips);

    public override int GetHashCode() => HashCode.Combine(Cell, Strips.Count);

    public override float Reach(SKSize size) => Shadow.Reach + (Style.BedOut + RimWidth) * Cell;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        PaintShadow(canvas, bounds);
        Fill(canvas, bounds, Colours.PlumDeep, Style.Foot * Cell);
        Fill(canvas, bounds, Colours.PlumLight, grown: RimWidth * Cell);
        Fill(canvas, bounds, Colours.Plum);
    }

    /// <summary>Strip by strip: where they cross, the same colour covers itself.</summary>
    private void Fill(SKCanvas canvas, SKRect bounds, SKColor colour, float lower = 0, float grown = 0)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = colour };
        var radius = Style.BedRadius * Cell + grown;
        foreach (var strip in Strips)
        {
            var rect = SKRect.Create(
                bounds.Left + strip.Left * Cell, bounds.Top + strip.Top * Cell + lower, strip.Width * Cell, strip.Height * Cell);
            canvas.DrawRoundRect(rect.Grown(Style.BedOut * Cell + grown), radius, radius, paint);
        }
    }

    /// <summary>A blur of this shape costs half of a frame in full detail, which it does not have.</summary>
    private void PaintShadow(SKCanvas canvas, SKRect bounds)
    {
        var (down, blur, opacity) = Shadow.Shape;
        var area = bounds.Grown(Shapes.BlurReach * blur + Style.BedOut * Cell);
        var scale = canvas.TotalMatrix.ScaleX * ShadowDetail;
        using var surface = SKSurface.Create(new SKImageInfo(
            (int)MathF.Ceiling(area.Width * scale), (int)MathF.Ceiling(area.Height * scale), SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        surface.Canvas.Scale(scale);
        surface.Canvas.Translate(-area.Left, -area.Top);
        Fill(surface.Canvas, bounds, Shadow.Colour);
        using var shape = surface.Snapshot();
        using var soft = SKImageFilter.CreateBlur(blur * scale, blur * scale);
        using var paint = new SKPaint { ImageFilter = soft };
        surface.Canvas.ResetMatrix();
        surface.Canvas.Clear();
        surface.Canvas.DrawImage(shape, 0, 0, SKSamplingOptions.Default, paint);
        using var shadow = surface.Snapshot();
        using var faint = new SKPaint { Color = SKColors.White.WithAlpha((byte)MathF.Round(255 * opacity)) };
        canvas.DrawImage(
            shadow, SKRect.Create(area.Left, area.Top + down, shadow.Width / scale, shadow.Height / scale), new SKSamplingOptions(SKFilterMode.Linear), faint);
    }
}
