/*
 * Colour arithmetic on single channels, rounded and clamped by Channel.
 */
using SkiaSharp;

namespace Numora.Landscapes;

internal static class Tint
{
    public static readonly SKColor White = SKColors.White;

    /// <summary>
    /// The result is opaque whatever alpha went in, as with Under, so call Fade last.
    /// </summary>
    public static SKColor Mix(this SKColor from, SKColor to, double share) => new(
        Channel(from.Red + (to.Red - from.Red) * share),
        Channel(from.Green + (to.Green - from.Green) * share),
        Channel(from.Blue + (to.Blue - from.Blue) * share));

    /// <summary>The colour under a light given as factors for red, green and blue.</summary>
    public static SKColor Under(this SKColor colour, IReadOnlyList<double> light) => new(
        Channel(colour.Red * light[0]), Channel(colour.Green * light[1]), Channel(colour.Blue * light[2]));

    /// <summary>
    /// Replaces the alpha instead of multiplying it; 0.5 gives 128.
    /// </summary>
    public static SKColor Fade(this SKColor colour, double opacity) =>
        colour.WithAlpha(Channel(opacity * 255));

    /// <summary>
    /// Clamps before the cast, so a light factor above 1 stops at 255 instead of wrapping round.
    /// </summary>
    private static byte Channel(double value) => (byte)Math.Clamp(Math.Floor(value + 0.5), 0, 255);
}
