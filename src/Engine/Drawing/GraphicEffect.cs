using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Changes how the graphics on its node look: shadows, glows, blur. Several work one after the other, in the order of
/// the components. The result is kept as a picture until the graphic or an effect changes.
/// </summary>
public abstract class GraphicEffect : DrawnComponent
{
    /// <summary>How far the effect reaches beyond the graphic, in canvas units.</summary>
    public virtual float Reach => 0;

    /// <summary>Draws the changed picture.</summary>
    /// <param name="canvas">Pixels, with the picture's origin.</param>
    /// <param name="picture">What the graphic and the effects before drew.</param>
    /// <param name="scale">Pixels for one canvas unit.</param>
    protected internal abstract void Apply(SKCanvas canvas, SKImage picture, float scale);

    /// <summary>An effect that only cuts the graphic does it here, and needs no picture where it stands alone.</summary>
    internal virtual bool TryClip(SKCanvas canvas, SKRect area) => false;
}
