using System.Numerics;
using Engine.Hosting.Headless;
using Engine.Scene;

namespace Gallery;

/// <summary>One widget, transition or effect on a page of its own.</summary>
/// <param name="Name">Also the name of its pictures.</param>
/// <param name="Build">Puts it on the page.</param>
internal sealed record GalleryScene(string Name, Action<Node> Build)
{
    /// <summary>Seconds after the start at which pictures are taken.</summary>
    public double[] Moments { get; init; } = [0.5];

    /// <summary>The page is that of a wide window; all others are tall in every window.</summary>
    public bool IsWide { get; init; }

    /// <summary>Its full size in pixels.</summary>
    public Vector2 Canvas => IsWide ? new(2304, 1440) : new(1179, 2556);

    /// <summary>What a player does before each picture; gets the number of the picture.</summary>
    public Action<HeadlessGame, int>? Play { get; init; }

    public override string ToString() => Name;
}
