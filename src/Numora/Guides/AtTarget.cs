using System.Numerics;
using Engine.Scene;

namespace Numora.Guides;

/// <summary>Stays at what a guide points at, also while that moves or the window changes its size.</summary>
internal sealed class AtTarget : Component
{
    public required GuideTarget Target { get; init; }

    /// <summary>From the target's middle.</summary>
    public Vector2 Offset { get; init; }

    /// <summary>As large as the target.</summary>
    public bool TakesSize { get; init; }

    protected override void OnEnabled() => Place();

    protected override void OnLateUpdate() => Place();

    private void Place()
    {
        if (!Target.Node.Alive())
            return;

        if (TakesSize)
            Node.Rect.SizeDelta = Target.Size;
        Node.Rect.Position = new Vector3(Target.Centre + Offset, 0);
    }
}
