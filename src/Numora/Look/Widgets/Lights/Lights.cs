using Engine.Scene;
using Numora.Look.Painters;
using SkiaSharp;

namespace Numora.Look.Widgets;

/// <summary>Light behind rewards.</summary>
internal static class Lights
{
    /// <summary>Of a light that is warm all the same.</summary>
    public static SKColor White { get; } = new(0xFF, 0xF6, 0xD2);

    public static PartView Glow(Node parent, float x, float y, float radius, SKColor colour, float opacity = 0.8f) =>
        Surfaces.Part(parent, new GlowPart(colour.WithAlpha((byte)(255 * opacity))), x, y, 2 * radius, 2 * radius);

    /// <summary>Rays and their glow behind a whole screen. They stand still: a turn would draw all of it anew.</summary>
    /// <param name="core">Reach of the white heart of the light.</param>
    /// <param name="stretch">Makes a light larger that is too large to be painted in one frame.</param>
    public static Node Halo(Node background, float y, float radius, SKColor colour, float core, float opacity = 1, float stretch = 1)
    {
        var node = new Node("Halo", background);
        node.Rect.Top(0, y, 2 * radius, 2 * radius);
        node.Rect.Scale = stretch;
        node.Add(new WideLight { Light = HaloOf(radius, colour, core), Alpha = opacity, RaycastTarget = false });
        return node;
    }

    /// <summary>Has a <see cref="Halo"/> painted that will shine soon.</summary>
    public static void PrepareHalo(float radius, SKColor colour, float core) =>
        Theme.Current.Lights.PaintAhead(HaloOf(radius, colour, core), new SKSize(2 * radius, 2 * radius));

    private static HaloPart HaloOf(float radius, SKColor colour, float core) => new(colour, White, core / radius);
}
