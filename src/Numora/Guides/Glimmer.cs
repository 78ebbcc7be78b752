/*
 * Fades a ring to 0.55 and back, 0.9 seconds each way, while the component is enabled; the loop
 * has no end, so OnDisabled must stop it.
 */
using Engine.Motion;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;

namespace Numora.Guides;

/// <summary>Lets a ring of light breathe.</summary>
internal sealed class Glimmer : Component
{
    private const float Faintest = 0.55f;
    private const float Seconds = 0.9f;

    public required PartView Ring { get; init; }

    protected override void OnEnabled() => Tween.Alpha(Ring, Faintest, Seconds, Theme.Style.Motion.Ease.InOut).Loop(-1, yoyo: true);

    protected override void OnDisabled() => Tween.StopAll(Ring);
}
