using System.Numerics;
using Engine.Scene;

namespace Numora.Grants.Flights;

/// <summary>Stretches its node from something that flies back over the way it came.</summary>
internal sealed class FlightTail : Component
{
    private readonly List<Vector2> _way = [];

    /// <summary>Canvas units.</summary>
    public required float Length { get; init; }

    /// <summary>What it belongs to: gives its place and scale.</summary>
    public required Node Flyer { get; init; }

    protected override void OnEnabled()
    {
        _way.Clear();
        Node.Rect.LocalScale = new Vector3(1, 0, 1);
    }

    protected override void OnLateUpdate()
    {
        var place = Flyer.Rect.Position;
        var now = place.AsVector2();
        _way.Add(now);
        var back = FindBack(now) - now;
        var scale = Math.Max(0.01f, Flyer.Rect.Scale);
        Node.Rect.LocalScale = new Vector3(1, back.Length() / Node.Rect.Height / scale, 1);
        if (back != Vector2.Zero)
            Node.Rect.RotationZ = MathF.Atan2(back.Y, back.X) * 180 / MathF.PI + 90;
    }

    /// <summary>The point of the way that lies a tail's length behind; its start while that is nearer.</summary>
    private Vector2 FindBack(Vector2 now)
    {
        for (var i = _way.Count - 1; i >= 0; i--)
            if (Vector2.Distance(_way[i], now) >= Length)
                return now + Vector2.Normalize(_way[i] - now) * Length;
        return _way[0];
    }
}
