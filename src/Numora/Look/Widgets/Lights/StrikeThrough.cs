/*
 * Draws a round-ended line across the middle of its bounds, tilted by seven degrees, with length
 * and thickness taken from the label's text and font size. While enabled it listens to the label,
 * so that a change of text asks for a new drawing.
 */
using Engine.Drawing;
using Engine.Typography;
using SkiaSharp;

namespace Numora.Look.Widgets;

/// <summary>Draws a slanting line over a text.</summary>
internal sealed class StrikeThrough : Graphic
{
    private const float Width = 0.075f;
    private const float Degrees = -7;

    private readonly SKPaint _line = new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round };

    public required TextLabel Label { get; init; }

    protected override void OnEnabled() => Label.Changed += Follow;

    protected override void OnDisabled() => Label.Changed -= Follow;

    protected override void Draw(in DrawContext context)
    {
        // Half the length: a text 200 wide at font size 50 gives 100 + 6, so the line juts out on
        // both sides. A text wider than the bounds counts only as wide as they are.
        var half = Math.Min(Label.PreferredSize().X, context.Bounds.Width) / 2 + Label.FontSize * 0.12f;
        _line.StrokeWidth = Label.FontSize * Width;
        _line.Color = Colour.WithAlpha((byte)(255 * context.Alpha));
        context.Canvas.RotateDegrees(Degrees, context.Bounds.MidX, context.Bounds.MidY);
        context.Canvas.DrawLine(context.Bounds.MidX - half, context.Bounds.MidY, context.Bounds.MidX + half, context.Bounds.MidY, _line);
    }

    protected override void OnDestroyed() => _line.Dispose();

    private void Follow(TextLabel label) => Redraw();
}
