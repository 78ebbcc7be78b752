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

    /// <summary>What a player does before each picture; gets the number of the picture.</summary>
    public Action<HeadlessGame, int>? Play { get; init; }

    public override string ToString() => Name;
}
