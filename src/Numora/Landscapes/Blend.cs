/*
 * Holds colour stops and turns them into SkiaSharp gradient shaders on demand, fitted to the
 * bounds or circle passed in, so one blend serves shapes of any size.
 */
using SkiaSharp;

namespace Numora.Landscapes;

/// <summary>A gradient that spans whatever shape it fills.</summary>
internal sealed class Blend
{
    private readonly SKColor[] _colours;
    private readonly float[] _stops;

    private Blend(IReadOnlyList<(double At, SKColor Colour)> stops)
    {
        _colours = [.. stops.Select(stop => stop.Colour)];
        _stops = [.. stops.Select(stop => (float)stop.At)];
    }

    public static Blend Of(params (double At, SKColor Colour)[] stops) => new(stops);

    public static Blend Of(SKColor from, SKColor to) => Of((0, from), (1, to));

    public SKShader Downwards(SKRect bounds) => Linear(new SKPoint(0, bounds.Top), new SKPoint(0, bounds.Bottom));

    public SKShader Rightwards(SKRect bounds) => Linear(new SKPoint(bounds.Left, 0), new SKPoint(bounds.Right, 0));

    /// <summary>
    /// Stop 0 lies at the centre and stop 1 at the radius; Clamp continues the last colour beyond
    /// it. The caller disposes the shader.
    /// </summary>
    public SKShader Outwards(SKPoint centre, float radius) =>
        SKShader.CreateRadialGradient(centre, radius, _colours, _stops, SKShaderTileMode.Clamp);

    private SKShader Linear(SKPoint from, SKPoint to) =>
        SKShader.CreateLinearGradient(from, to, _colours, _stops, SKShaderTileMode.Clamp);
}
