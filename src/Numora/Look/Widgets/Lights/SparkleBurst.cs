using Engine.Drawing.Particles;
using Engine.Scene;

namespace Numora.Look.Widgets;

/// <summary>Sparkles that fly off to all sides, when told to play.</summary>
internal static class SparkleBurst
{
    /// <summary>From the middle of the parent.</summary>
    public static ParticleEmitter Large(Node parent) => Make(parent, 26, new(0.7f, 1.2f), new(420, 900), new(36, 84));

    /// <inheritdoc cref="Large"/>
    public static ParticleEmitter Small(Node parent) => Make(parent, 14, new(0.5f, 0.9f), new(160, 420), new(22, 50));

    private static ParticleEmitter Make(Node parent, int count, ValueRange life, ValueRange speed, ValueRange size)
    {
        var node = Node.Point("Sparkles", parent);
        return node.Add(new ParticleEmitter
        {
            Sprite = Theme.Art("sparkle"),
            Burst = count,
            Duration = 0.1f,
            Life = life,
            Speed = speed,
            Size = size,
            SizeOverLife = share => MathF.Sin(share * MathF.PI),
        });
    }
}
