using System.Numerics;
using Engine.Scene;

namespace Engine.Widgets;

/// <summary>Shows a value as the filled part of a bar.</summary>
public sealed class Slider : Component
{
    private float _value;
    private Node? _fill;

    /// <summary>The value was set to another one.</summary>
    public event Action<float>? ValueChanged;

    /// <summary>Kept as it is set; what lies outside of 0 to 1 shows as empty or full.</summary>
    public float Value
    {
        get => _value;
        set
        {
            if (_value == value)
                return;

            _value = value;
            Show();
            ValueChanged?.Invoke(value);
        }
    }

    /// <summary>Widens with the value.</summary>
    public Node? Fill
    {
        get => _fill;
        set
        {
            _fill = value;
            Show();
        }
    }

    /// <summary>The filled part, 0 to 1.</summary>
    public float Share => Math.Clamp(_value, 0, 1);

    private void Show() => _fill?.Rect.AnchorMax = new Vector2(Share, _fill.Rect.AnchorMax.Y);
}
