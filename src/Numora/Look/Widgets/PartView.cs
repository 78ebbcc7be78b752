/*
 * Puts a PartLayer on a node: the layer keeps part and picture, while this graphic supplies
 * bounds, tint and redraws.
 */
using Engine.Drawing;
using Numora.Look.Painters;
using SkiaSharp;

namespace Numora.Look.Widgets;

/// <summary>Shows a part in the node's rectangle, from its kept picture.</summary>
internal sealed class PartView : Graphic
{
    private readonly PartLayer _layer = new();

    public Part? Part
    {
        get => _layer.Part;
        set
        {
            // An equal part leaves the kept picture in place, so callers such as WaitingDots may
            // set one at every update.
            if (Equals(_layer.Part, value))
                return;

            _layer.Part = value;
            Redraw();
        }
    }

    public override float Overhang => _layer.Reach(new SKSize(Node.Rect.Width, Node.Rect.Height));

    protected override void Draw(in DrawContext context) =>
        _layer.Draw(context, context.Bounds, Colour.WithAlpha((byte)MathF.Round(context.Alpha * 255)));
}
