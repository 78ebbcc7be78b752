using System.Numerics;
using Engine.Scene;

namespace Engine.Widgets;

/// <summary>Shows a value as the filled part of a bar.</summary>
public sealed class Slider : Component
{
    /// <summary>The value was set to another one.</summary>
    public event Action<float>? ValueChanged;

    /// <summary>Kept as it is set; what lies outside of 0 to 1 shows as empty or full.</summary>
    public float Value
    {
        get;
        set
        {
            if (!Change(ref field, value))
                return;

            Show();
            ValueChanged?.Invoke(value);
        }
    }

    /// <summary>Widens with the value.</summary>
    public Node? Fill
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>The filled part, 0 to 1.</summary>
    public float Share => Math.Clamp(Value, 0, 1);

    private void Show() => Fill?.Rect.AnchorMax = new Vector2(Share, Fill.Rect.AnchorMax.Y);
}
