using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing.Particles;

internal struct Particle
{
    /// <summary>In the emitter's space, or on the stage; y up.</summary>
    public Vector2 Position;
    public Vector2 Velocity;
    public float Age;
    public float Life;
    public float Size;

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Turn;
    public float Spin;
    public SKColor Colour;

    public readonly float Share => Age / Life;
}
