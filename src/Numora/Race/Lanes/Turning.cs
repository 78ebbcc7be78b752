using Engine.Hosting;
using Engine.Scene;

namespace Numora.Race.Lanes;

/// <summary>Turns its node: something is on its way.</summary>
internal sealed class Turning : Component
{
    private const float DegreesPerSecond = 300;

    protected override void OnUpdate() => Node.Rect.RotationZ -= DegreesPerSecond * GameHost.Require().Clock.Delta;
}
