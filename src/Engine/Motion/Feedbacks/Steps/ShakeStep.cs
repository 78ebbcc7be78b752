using System.Numerics;

namespace Engine.Motion.Feedbacks;

/// <summary>Shakes its target and brings it to rest where it was.</summary>
public sealed class ShakeStep : FeedbackStep
{
    private Vector2 _place;
    private float _turn;
    private float _intensity;

    /// <summary>Farthest way from rest.</summary>
    public Vector2 Way { get; set; }

    /// <summary>Farthest turn from rest in degrees.</summary>
    public float Turn { get; set; }

    /// <summary>Swings there and back over the whole duration.</summary>
    public float Swings { get; set; } = 3;

    /// <summary>Grows weaker towards the end; false for a steady wiggle.</summary>
    public bool Fades { get; set; } = true;

    protected internal override void Initialize(FeedbackPlayer player)
    {
        base.Initialize(player);
        NoteRest();
    }

    protected internal override void Begin(Vector3 position, float intensity)
    {
        _intensity = intensity;
        if (!IsRepeat)
            NoteRest();
    }

    protected internal override void Apply(float share)
    {
        var swing = MathF.Sin(share * Swings * MathF.Tau) * _intensity * (Fades ? 1 - share : 1);
        Place(share is <= 0 or >= 1 ? 0 : swing);
    }

    protected internal override void Stop() => Place(0);

    protected internal override void RestoreInitialValues() => Place(0);

    private void NoteRest() => (_place, _turn) = (TargetNode.Rect.AnchoredPosition, TargetNode.Rect.RotationZ);

    private void Place(float swing)
    {
        if (Way != Vector2.Zero)
            TargetNode.Rect.AnchoredPosition = _place + Way * swing;
        if (Turn != 0)
            TargetNode.Rect.RotationZ = _turn + Turn * swing;
    }
}
