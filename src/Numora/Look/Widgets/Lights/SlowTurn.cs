using Engine.Hosting;
using Engine.Scene;

namespace Numora.Look.Widgets;

/// <summary>Turns its node for ever.</summary>
internal sealed class SlowTurn : Component
{
    /// <summary>Degrees a second, clockwise.</summary>
    public required float Speed { get; init; }

    protected override void OnUpdate() =>
        Node.Rect.RotationZ = (Node.Rect.RotationZ - Speed * GameHost.Require().Clock.Delta) % 360;
}
