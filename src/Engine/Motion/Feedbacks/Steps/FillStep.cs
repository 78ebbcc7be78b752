using Engine.Drawing;

namespace Engine.Motion.Feedbacks;

/// <summary>Fills an image of the filled kind.</summary>
public sealed class FillStep : NumberStep
{
    protected override float Value
    {
        get => Image.FillAmount;
        set => Image.FillAmount = value;
    }

    private Image Image => SpriteStep.ImageOf(TargetNode);
}
