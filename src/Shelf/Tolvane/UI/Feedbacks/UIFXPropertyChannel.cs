using Engine.Motion;

namespace Tolvane.UI.Feedbacks;

/// <summary>One number that a step may move: only where it is enabled, along a curve, between two ends.</summary>
public sealed class UIFXPropertyChannel(float remapZero, float remapOne)
{
    public bool Enabled { get; set; }

    public Curve Curve { get; set; } = Curve.Smooth;

    /// <summary>The value at the curve's 0.</summary>
    public float RemapZero { get; set; } = remapZero;

    /// <summary>The value at the curve's 1.</summary>
    public float RemapOne { get; set; } = remapOne;
}
