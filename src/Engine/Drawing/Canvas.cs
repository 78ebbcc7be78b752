using Engine.Running;
using Engine.Scene;

namespace Engine.Drawing;

/// <summary>
/// Lifts its subtree in the drawing order: higher orders are drawn later and hit first. Layers of the game: 0 screens,
/// 1 tutorial overlay, 50 important popups, 100 splash, 1000 developer overlay.
/// </summary>
public sealed class Canvas : Component
{
    public int SortingOrder
    {
        get;
        set
        {
            field = value;
            Part<Stage>.Current?.RequestDraw();
        }
    }

    /// <summary>When true, the order counts only within the canvas above.</summary>
    public bool Local
    {
        get;
        set
        {
            field = value;
            Part<Stage>.Current?.RequestDraw();
        }
    }
}
