using Engine.Drawing.Particles;
using Engine.Motion;
using Engine.Scene;

namespace Numora.BonusPuzzle.Effects;

/// <summary>One burst of sparks. It goes by itself.</summary>
internal sealed class BonusPuzzleParticleEffect : Component
{
    private const float LifeSeconds = 1.5f;

    public required ParticleEmitter Emitter { get; init; }

    public void Play()
    {
        Emitter.Play();
        Tween.Wait(Node, LifeSeconds).OnComplete(() => Node.Destroy());
    }
}
