namespace Engine.Drawing;

/// <summary>
/// Draws by code. The painter runs anew whenever <see cref="Graphic.Redraw"/> is called and the frame draws: keep
/// shadows, gradients and blurs in a <see cref="Sprite"/>.
/// </summary>
public sealed class Painting : Graphic
{
    /// <summary>Canvas as described in <see cref="DrawContext"/>.</summary>
    public Action<DrawContext>? Painter { get; set => Set(ref field, value); }

    /// <summary>How far the painter draws beyond the rectangle.</summary>
    public float Reach { get; set => Set(ref field, value); }

    public override float Overhang => Reach;

    protected internal override void Draw(in DrawContext context) => Painter?.Invoke(context);
}
