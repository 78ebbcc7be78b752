using SkiaSharp;

namespace Engine.Motion;

internal static class Colours
{
    /// <summary>Each part on its own; shares beyond 0 and 1 stay within the colours there are.</summary>
    public static SKColor Mix(SKColor from, SKColor to, float share) => new(
        Part(from.Red, to.Red, share), Part(from.Green, to.Green, share),
        Part(from.Blue, to.Blue, share), Part(from.Alpha, to.Alpha, share));

    private static byte Part(byte from, byte to, float share) =>
        (byte)Math.Clamp(MathF.Round(float.Lerp(from, to, share)), 0, 255);
}
