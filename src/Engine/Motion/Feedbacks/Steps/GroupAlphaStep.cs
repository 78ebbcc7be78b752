using System.Numerics;
using Engine.Drawing;

namespace Engine.Motion.Feedbacks;

/// <summary>Fades a canvas group: its own, or the one on its target.</summary>
public sealed class GroupAlphaStep : NumberStep
{
    private CanvasGroup? _group;

    public CanvasGroup Group
    {
        get => _group ??= TargetNode.GetOrAdd<CanvasGroup>();
        set => _group = value;
    }

    /// <summary>Makes the group interactable or not as the step begins.</summary>
    public bool? Interactable { get; set; }

    protected override float Value
    {
        get => Group.Alpha;
        set => Group.Alpha = value;
    }

    protected internal override void Begin(Vector3 position, float intensity)
    {
        base.Begin(position, intensity);
        if (Interactable is { } interactable)
            Group.Interactable = interactable;
    }
}
