using Engine.Scene;

namespace Engine.Layout;

/// <summary>Room between a rectangle's edges and its content.</summary>
public readonly record struct Margins(float Left, float Top, float Right, float Bottom)
{
    public Margins(float all) : this(all, all, all, all)
    {
    }

    public Margins(float horizontal, float vertical) : this(horizontal, vertical, horizontal, vertical)
    {
    }

    /// <summary>The left or the upper one.</summary>
    public float Before(Axis axis) => axis == Axis.Horizontal ? Left : Top;

    public float Sum(Axis axis) => axis == Axis.Horizontal ? Left + Right : Top + Bottom;
}
