/*
 * Gives its base class access to the colour of a Graphic and leaves the arithmetic to Colours. The
 * graphic is set by the caller or found on the target node.
 */
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Motion.Feedbacks;

/// <summary>Moves the colour of an image or a text.</summary>
public sealed class ColourStep : ValueStep<SKColor>
{
    private Graphic? _graphic;

    public Graphic Graphic
    {
        // Looked up once and then kept, so a Target changed afterwards does not change the
        // graphic.
        get => _graphic ??= GraphicOf(TargetNode);
        set => _graphic = value;
    }

    protected override SKColor Value
    {
        get => Graphic.Colour;
        set => Graphic.Colour = value;
    }

    protected override SKColor Mix(SKColor from, SKColor to, float share) => Colours.Mix(from, to, share);

    protected override SKColor Add(SKColor value, SKColor more) => Colours.Add(value, more);

    internal static Graphic GraphicOf(Scene.Node node) =>
        node.Get<Graphic>() ?? throw new InvalidOperationException($"'{node.Path}' has nothing to colour.");
}
