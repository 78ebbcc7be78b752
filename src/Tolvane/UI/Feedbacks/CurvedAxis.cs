using System.Numerics;
using Engine.Motion;

namespace Tolvane.UI.Feedbacks;

/// <summary>How a <see cref="CurvedPositionFeedback"/> moves along one axis.</summary>
public sealed class CurvedAxis
{
    private static readonly Curve ThereAndBack =
        new(new CurveKey(0, 0), new CurveKey(0.3f, 1), new CurveKey(0.6f, -1), new CurveKey(1, 0));

    /// <summary>What the curve's 0 and its 1 stand for.</summary>
    public Vector2 RemapCurve { get; set; }

    /// <summary>The other choice, where the remap is drawn at random.</summary>
    public Vector2 RemapCurveAlt { get; set; }

    public Curve Course { get; set; } = ThereAndBack;

    /// <summary>The other choice, where the curve is drawn at random; null where it is not.</summary>
    public Curve? AlternateCourse { get; set; }
}
