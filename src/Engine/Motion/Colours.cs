/*
 * Blends and adds colours channel by channel, alpha included, with each result kept within a byte.
 */
using SkiaSharp;

namespace Engine.Motion;

internal static class Colours
{
    /// <summary>Each part on its own; shares beyond 0 and 1 stay within the colours there are.</summary>
    public static SKColor Mix(SKColor from, SKColor to, float share) => new(
        Part(from.Red, to.Red, share), Part(from.Green, to.Green, share),
        Part(from.Blue, to.Blue, share), Part(from.Alpha, to.Alpha, share));

    public static SKColor Add(SKColor colour, SKColor more) => new(
        Sum(colour.Red, more.Red), Sum(colour.Green, more.Green), Sum(colour.Blue, more.Blue), Sum(colour.Alpha, more.Alpha));

    /// <summary>
    /// Bytes add up as int, so 200 + 100 gives 300 and is capped at 255 instead of wrapping to 44.
    /// </summary>
    private static byte Sum(byte part, byte more) => (byte)Math.Min(255, part + more);

    private static byte Part(byte from, byte to, float share) =>
        (byte)Math.Clamp(MathF.Round(float.Lerp(from, to, share)), 0, 255);
}
