/*
 * Swaps the sprite of the target's image when the step begins, and puts back the earlier one on
 * restore.
 */
using System.Numerics;
using Engine.Drawing;

namespace Engine.Motion.Feedbacks;

/// <summary>Shows another picture.</summary>
public sealed class SpriteStep : FeedbackStep
{
    private Sprite? _initial;

    public SpriteStep() => Duration = 0;

    public Sprite? Sprite { get; set; }

    protected internal override void Initialize(FeedbackPlayer player)
    {
        base.Initialize(player);
        // Noted at initialization and not in Begin, so playing the step again does not replace it
        // with the swapped-in picture.
        _initial = ImageOf(TargetNode).Sprite;
    }

    protected internal override void Begin(Vector3 position, float intensity) => ImageOf(TargetNode).Sprite = Sprite;

    protected internal override void RestoreInitialValues() => ImageOf(TargetNode).Sprite = _initial;

    internal static Image ImageOf(Scene.Node node) =>
        node.Get<Image>() ?? throw new InvalidOperationException($"'{node.Path}' has no image.");
}
