/*
 * Wraps a function that turns progress into eased progress; At passes its argument on without
 * clamping it. The ready-made shapes are shared instances, while Bezier and From build a new one
 * on each call.
 */
namespace Engine.Motion;

/// <summary>The course of a movement: maps 0..1 to 0..1, overshooting where it springs.</summary>
public sealed class Ease(Func<float, float> shape)
{
    public static Ease Linear { get; } = new(t => t);

    public static Ease InQuad { get; } = new(t => t * t);

    /// <summary>The default.</summary>
    public static Ease OutQuad { get; } = new(t => t * (2 - t));

    public static Ease InOutQuad { get; } = new(t => t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t));

    public static Ease InCubic { get; } = new(t => t * t * t);

    public static Ease OutCubic { get; } = new(t => 1 - (1 - t) * (1 - t) * (1 - t));

    public static Ease OutBack { get; } = new(t => 1 + 2.70158f * MathF.Pow(t - 1, 3) + 1.70158f * (t - 1) * (t - 1));

    public static Ease OutBounce { get; } = new(Bounce);

    public static Ease InBounce { get; } = new(t => 1 - Bounce(1 - t));

    public float At(float t) => shape(t);

    /// <summary>As in style sheets: two control points between (0, 0) and (1, 1).</summary>
    public static Ease Bezier(float x1, float y1, float x2, float y2) => new(t =>
    {
        // Sixteen halvings find the curve parameter at which x equals t, and the result is y at
        // that parameter. The search relies on x rising with the parameter, as it does for x1 and
        // x2 within 0 to 1.
        var (low, high) = (0f, 1f);
        for (var i = 0; i < 16; i++)
        {
            var middle = (low + high) / 2;
            if (Cubic(x1, x2, middle) < t)
                low = middle;
            else
                high = middle;
        }

        return Cubic(y1, y2, (low + high) / 2);
    });

    public static Ease From(Curve curve) => new(curve.At);

    private static float Cubic(float a, float b, float t) =>
        3 * a * t * (1 - t) * (1 - t) + 3 * b * t * t * (1 - t) + t * t * t;

    /// <summary>
    /// The assignment shifts t to its parabola's centre before the second factor reads it. At t = 2
    /// / 2.75 the third arm gives 0.0625 + 0.9375 = 1, so the arms meet there.
    /// </summary>
    private static float Bounce(float t) => t switch
    {
        < 1 / 2.75f => 7.5625f * t * t,
        < 2 / 2.75f => 7.5625f * (t -= 1.5f / 2.75f) * t + 0.75f,
        < 2.5f / 2.75f => 7.5625f * (t -= 2.25f / 2.75f) * t + 0.9375f,
        _ => 7.5625f * (t -= 2.625f / 2.75f) * t + 0.984375f,
    };
}
