using Engine.Scene;
using SkiaSharp;

namespace Engine.Drawing;

public enum ImageType
{
    Simple,

    /// <summary>Corners keep their size (<see cref="Image.Border"/>), edges and middle stretch.</summary>
    Sliced,
    Tiled,

    /// <summary>Only the part up to <see cref="Image.FillAmount"/> shows.</summary>
    Filled,
}

public enum FillMethod
{
    Horizontal,

    /// <summary>From the lower edge up.</summary>
    Vertical,
    Radial360,
}

/// <summary>A picture, or without one a plain coloured rectangle.</summary>
public sealed partial class Image : Graphic, ILayoutElement
{
    private Sprite? _sprite;
    private ImageType _type;
    private bool _preserveAspect;
    private SKRect _border;
    private FillMethod _fillMethod;
    private float _fillAmount = 1;

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            if (_sprite?.Size != value?.Size)
                LayoutManager.MarkDirty(Node);
            Set(ref _sprite, value);
        }
    }

    public ImageType Type
    {
        get => _type;
        set => Set(ref _type, value);
    }

    public bool PreserveAspect
    {
        get => _preserveAspect;
        set => Set(ref _preserveAspect, value);
    }

    /// <summary>Corner sizes of a sliced picture in canvas units: left, top, right, bottom.</summary>
    public SKRect Border
    {
        get => _border;
        set => Set(ref _border, value);
    }

    public FillMethod FillMethod
    {
        get => _fillMethod;
        set => Set(ref _fillMethod, value);
    }

    public float FillAmount
    {
        get => _fillAmount;
        set => Set(ref _fillAmount, Math.Clamp(value, 0, 1));
    }

    /// <summary>Behind a group or text on the same node, its size says nothing.</summary>
    int ILayoutElement.LayoutPriority => -1;

    float ILayoutElement.MinSize(Axis axis) => -1;

    float ILayoutElement.PreferredSize(Axis axis) => _sprite?.Size is { } size ? axis == Axis.Horizontal ? size.X : size.Y : -1;

    float ILayoutElement.FlexibleSize(Axis axis) => -1;
}
