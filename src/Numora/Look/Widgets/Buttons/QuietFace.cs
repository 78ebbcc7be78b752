/*
 * Paints a text button from the last state it was told. Follow keeps the label's colour and
 * subscribes Show, which stores the state, recolours the label and asks for a redraw; Draw then
 * derives pill and line from both. The label needs its final colour before Follow, since every
 * state but Disabled returns to that.
 */
using Engine.Drawing;
using Engine.Typography;
using Engine.Widgets;
using SkiaSharp;

namespace Numora.Look.Widgets;

/// <summary>A button that is only an underlined text; a plum pill appears behind it under the pointer.</summary>
internal sealed class QuietFace : Graphic
{
    private const float LineWidth = 4;

    private readonly SKPaint _pill = new() { IsAntialias = true };
    private readonly SKPaint _line = new() { IsAntialias = true, StrokeWidth = LineWidth, StrokeCap = SKStrokeCap.Round };
    private ButtonState _state;
    private SKColor _ink;

    public required TextLabel Label { get; init; }

    public void Follow(Button button)
    {
        _ink = Label.Colour;
        button.StateChanged += Show;
    }

    protected override void Draw(in DrawContext context)
    {
        var bounds = context.Bounds;
        // Both opacities multiply: highlighted at a context alpha of 0.5 gives 255 * 0.5 * 0.14 =
        // 17.85, cut to 17.
        _pill.Color = Theme.Style.Colour.Plum.WithAlpha((byte)(255 * context.Alpha * PillOpacity));
        if (_pill.Color.Alpha > 0)
            context.Canvas.DrawRoundRect(bounds, bounds.Height / 2, bounds.Height / 2, _pill);

        _line.Color = Label.Colour.WithAlpha((byte)(140 * context.Alpha));
        // As wide as the text, but kept within the bounds: a text of 300 in a width of 240 gets a
        // half of 120.
        var half = Math.Min(Label.PreferredSize().X, bounds.Width) / 2;
        var y = bounds.MidY + Label.FontSize * 0.62f;
        context.Canvas.DrawLine(bounds.MidX - half, y, bounds.MidX + half, y, _line);
    }

    protected override void OnDestroyed()
    {
        _pill.Dispose();
        _line.Dispose();
    }

    private float PillOpacity => _state switch
    {
        ButtonState.Highlighted or ButtonState.Selected => 0.14f,
        ButtonState.Pressed => 0.18f,
        _ => 0,
    };

    private void Show(ButtonState state, bool instant)
    {
        _state = state;
        Label.Colour = state == ButtonState.Disabled ? Theme.Style.Colour.InkSoft : _ink;
        Redraw();
    }
}
