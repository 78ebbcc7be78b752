using System.Numerics;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;

namespace Numora.Tutorial;

/// <summary>A hand that taps one place until it is stopped, or nobody is there to see it.</summary>
internal sealed class QuorrelHandAnim : Component
{
    private const float Down = 0.25f;
    private const float Up = 0.35f;
    private const float Rest = 0.6f;

    private float _time;

    /// <summary>Moves; its place of rest is the node's.</summary>
    public required Node Picture { get; init; }

    public required FtueHand Circles { get; init; }

    /// <summary>How far it moves to press.</summary>
    public required Vector2 Press { get; init; }

    public void PlayAnim() => Node.Add(new Breath { Every = Down + Up + Rest, Move = Tap });

    public void StopAnim() => Node.Get<Breath>()?.Destroy();

    private void Tap(float share)
    {
        var time = share * (Down + Up + Rest);
        var depth = time < Down ? time / Down : Math.Max(0, 1 - (time - Down) / Up);
        Picture.Rect.AnchoredPosition = Press * Theme.Style.Motion.Ease.InOut.At(depth);
        if (_time < Down && time >= Down)
            Circles.PlayParticleSystem();
        _time = time;
    }
}
