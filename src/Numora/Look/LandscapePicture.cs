using Numora.Landscapes;
using SkiaSharp;

namespace Numora.Look;

/// <summary>A painted landscape.</summary>
/// <param name="Side">What it shows on the left and right of the usual picture in canvas units; below 0, how much it lacks there.</param>
/// <param name="Section">The heights that it shows.</param>
internal sealed record LandscapePicture(SKImage Image, float Side, Section Section);

/// <summary>Heights of a landscape, from its upper edge.</summary>
internal readonly record struct Section(int Top, int Height)
{
    public static Section Whole => new(0, Scenery.Height);

    /// <summary>What a wide window shows: sky behind the name of the game, ground under the buttons.</summary>
    public static Section Wide => new(540, 1800);
}
