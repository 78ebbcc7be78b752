using SkiaSharp;

namespace Numora.Look;

/// <summary>A painted landscape.</summary>
/// <param name="Side">What it shows on the left and right of the usual picture in canvas units; below 0, how much it lacks there.</param>
internal sealed record LandscapePicture(SKImage Image, float Side);
