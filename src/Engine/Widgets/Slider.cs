using System.Numerics;
using Engine.Drawing;
using Engine.Scene;

namespace Engine.Widgets;

/// <summary>Shows a value as the filled part of a bar.</summary>
public class Slider : Component
{
    private float _value;
    private float _min;
    private float _max = 1;
    private Node? _fill;
    private Node? _handle;

    /// <summary>The value was set to another one.</summary>
    public event Action<float>? ValueChanged;

    /// <summary>Kept as it is set; what lies outside the limits shows as empty or full.</summary>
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

    public float Min
    {
        get => _min;
        set
        {
            _min = value;
            Show();
        }
    }

    public float Max
    {
        get => _max;
        set
        {
            _max = value;
            Show();
        }
    }

    /// <summary>Widens with the value, or is filled by it when its image has that type.</summary>
    public Node? Fill
    {
        get => _fill;
        set
        {
            _fill = value;
            Show();
        }
    }

    /// <summary>Stands at the end of the filled part.</summary>
    public Node? Handle
    {
        get => _handle;
        set
        {
            _handle = value;
            Show();
        }
    }

    /// <summary>The filled part, 0 to 1.</summary>
    public float Share => _max > _min ? Math.Clamp((_value - _min) / (_max - _min), 0, 1) : 0;

    private void Show()
    {
        if (_fill?.Get<Image>() is { Type: ImageType.Filled } image)
            image.FillAmount = Share;
        else if (_fill != null)
            _fill.Rect.AnchorMax = new Vector2(Share, _fill.Rect.AnchorMax.Y);

        if (_handle == null)
            return;

        _handle.Rect.AnchorMin = new Vector2(Share, _handle.Rect.AnchorMin.Y);
        _handle.Rect.AnchorMax = new Vector2(Share, _handle.Rect.AnchorMax.Y);
    }
}
