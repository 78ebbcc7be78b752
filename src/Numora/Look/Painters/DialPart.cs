using Numora.Landscapes;
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>The chapter ring at rest: rim, empty track and the empty basin for the water.</summary>
internal sealed record DialPart(Colours Colours, Cast Shadow) : Part
{
    /// <summary>Radii and widths are given for a dial of this radius and grow with it.</summary>
    public const float DesignRadius = 280;
    public const float TrackRadius = 246;
    public const float BasinRadius = 206;
    private const float RimWidth = 6;
    private const float TrackWidth = 44;

    public override float Reach(SKSize size) => Shadow.Reach;

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        var middle = new SKPoint(bounds.MidX, bounds.MidY);
        var scale = bounds.Width / 2 / DesignRadius;
        canvas.DropShadow(bounds, bounds.Width / 2, Shadow.Shape, Shadow.Colour);
        canvas.FillDisc(middle, DesignRadius * scale, Colours.Porcelain);
        canvas.FillDisc(middle, (DesignRadius - RimWidth) * scale, Colours.PlumDeep);
        using (var track = Shapes.Line(Colours.Plum, TrackWidth * scale))
            canvas.DrawCircle(middle, TrackRadius * scale, track);
        canvas.FillDisc(middle, BasinRadius * scale, new Tone(Colours.Plum, Colours.Plum.Mix(Colours.Sky, 0.3)));
    }
}
