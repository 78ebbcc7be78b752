using System.Numerics;
using Engine.Motion;
using Engine.Scene;

namespace Tolvane.Grants.Flights;

/// <summary>Several pictures of an item fly to its counter, each bending to one side.</summary>
public class ItemFlyCollectAnimation : ItemAnim
{
    /// <summary>Of two pictures, the later one lets the end wait this much longer.</summary>
    private const float PauseForEach = 0.075f;

    /// <summary>Share of the way across over the share of the time; both bend, one to each side.</summary>
    public Curve XLeftCurve { get; init; } = new(new CurveKey(0, 0, 0, -1), new CurveKey(0.5f, 0.25f, 1, 1), new CurveKey(1, 1, 2, 0));

    public Curve XRightCurve { get; init; } = new(new CurveKey(0, 0, 0, 2), new CurveKey(0.5f, 0.75f, 1, 1), new CurveKey(1, 1, 0, 0));

    public Curve YCurve { get; init; } = Curve.Smooth;

    public float InitialScale { get; init; } = 1;

    public float TargetScale { get; init; } = 0.5f;

    public required Template<ParticleForCollectAnimation> Particle { get; init; }

    public int Quantity { get; set; } = 5;

    /// <summary>Seconds.</summary>
    public float FlyTime { get; set; } = 1;

    /// <summary>The pictures of the running flight.</summary>
    protected List<ParticleForCollectAnimation> Particles { get; } = [];

    public override void Animate(Vector3 from, Vector3 to, Action? onComplete)
    {
        for (var i = 0; i < Quantity; i++)
            Fly(Launch(GetNewParticle(), from, Particles), to);
        Tween.Wait(this, FlyTime + PauseForEach * (Quantity - 1)).OnComplete(() =>
        {
            DestroyAllParticles();
            onComplete?.Invoke();
        });
    }

    protected virtual void DestroyAllParticles() => DestroyAllParticles(Particles);

    protected virtual void DestroyAllParticles(List<ParticleForCollectAnimation> particles)
    {
        for (var i = particles.Count - 1; i >= 0; i--)
            particles[i].DestroyNode();
        particles.Clear();
    }

    protected virtual ParticleForCollectAnimation GetNewParticle() => Particle.Create(Node);

    protected Curve DrawSide() => Random.Shared.Next(2) == 0 ? XLeftCurve : XRightCurve;

    /// <summary>Puts a picture at the start, behind those that fly already.</summary>
    protected ParticleForCollectAnimation Launch(
        ParticleForCollectAnimation particle, Vector3 from, List<ParticleForCollectAnimation> particles)
    {
        particles.Add(particle);
        particle.Node.SetParent(Node);
        particle.Node.SetFirst();
        particle.Rect.Scale = InitialScale;
        particle.Rect.Position = from;
        particle.Node.SetActive(true);
        return particle;
    }

    private void Fly(ParticleForCollectAnimation particle, Vector3 to)
    {
        Tween.PositionX(particle.Rect, to.X, FlyTime, Ease.From(DrawSide()));
        Tween.PositionY(particle.Rect, to.Y, FlyTime, Ease.From(YCurve));
        Tween.Scale(particle.Rect, TargetScale, FlyTime, Ease.Linear).OnComplete(() => particle.Node.SetActive(false));
    }
}
