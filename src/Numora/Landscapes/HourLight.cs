using SkiaSharp;

namespace Numora.Landscapes;

/// <summary>The light of an hour. <paramref name="Sky"/> runs from top to horizon, <paramref name="Light"/> is a factor
/// for red, green and blue, <paramref name="DiscAt"/> the place of sun or moon as a share of the phone's width and height.</summary>
internal sealed record HourLight(
    IReadOnlyList<SKColor> Sky,
    SKColor Fog,
    SKColor Shade,
    SKColor Rim,
    IReadOnlyList<double> Light,
    SKColor Disc,
    SKColor Halo,
    IReadOnlyList<double> DiscAt,
    double DiscRadius,
    SKColor Cloud,
    double Stars,
    bool Moon);
