using Engine.Drawing;

namespace Engine.Motion.Feedbacks;

/// <summary>Fades one image or text, without what lies below it.</summary>
public sealed class AlphaStep : NumberStep
{
    private Graphic? _graphic;

    public Graphic Graphic
    {
        get => _graphic ??= ColourStep.GraphicOf(TargetNode);
        set => _graphic = value;
    }

    protected override float Value
    {
        get => Graphic.Alpha;
        set => Graphic.Alpha = value;
    }
}
