/*
 * Paints a toggle's track as a pill, with fill, edge and mark chosen by its state. The marks are
 * measured in shares of the height, so they keep their proportions at any size. As the state is
 * part of the record's value, on and off are different parts with a picture each.
 */
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Painters;

/// <summary>The track of a toggle without its knob: a tick on the left when on, a short dash on the right when off.</summary>
internal sealed record SwitchPart(Colours Colours, bool On) : Part
{
    private const float EdgeWidth = 5;
    private static readonly SKColor OffTrack = new(0xB9, 0xAF, 0xC6);

    public override void Paint(SKCanvas canvas, SKRect bounds)
    {
        var radius = bounds.Height / 2;
        canvas.FillRound(bounds, radius, On ? Colours.Jade : OffTrack);
        var edge = On ? Colours.JadeDeep.WithAlpha(90) : Colours.PlumLight.WithAlpha(90);
        // An inset of half the line's width puts its outer side exactly on the track's edge.
        canvas.EdgeRound(bounds, radius, edge, EdgeWidth, EdgeWidth / 2);
        if (On)
            PaintTick(canvas, new SKPoint(bounds.Left + bounds.Height * 0.52f, bounds.MidY), bounds.Height);
        else
            PaintDash(canvas, new SKPoint(bounds.Right - bounds.Height * 0.53f, bounds.MidY), bounds.Height);
    }

    private static void PaintTick(SKCanvas canvas, SKPoint middle, float height) =>
        Glyphs.PaintTick(canvas, middle, height * 0.3f, SKColors.White, height * 0.075f);

    private void PaintDash(SKCanvas canvas, SKPoint middle, float height)
    {
        // The line is 0.2 of the height long and its round caps add 0.05 at each end: at height 60
        // that is 12 + 6 = 18.
        using var paint = Shapes.Line(Colours.Plum, height * 0.1f);
        canvas.DrawLine(middle.X - height * 0.1f, middle.Y, middle.X + height * 0.1f, middle.Y, paint);
    }
}
