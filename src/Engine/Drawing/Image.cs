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
    public Sprite? Sprite
    {
        get;
        set
        {
            if (field?.Size != value?.Size)
                LayoutManager.MarkDirty(Node);
            Set(ref field, value);
        }
    }

    public ImageType Type { get; set => Set(ref field, value); }

    public bool PreserveAspect { get; set => Set(ref field, value); }

    /// <summary>Corner sizes of a sliced picture in canvas units: left, top, right, bottom.</summary>
    public SKRect Border { get; set => Set(ref field, value); }

    public FillMethod FillMethod { get; set => Set(ref field, value); }

    public float FillAmount { get; set => Set(ref field, Math.Clamp(value, 0, 1)); } = 1;

    /// <summary>Behind a group or text on the same node, its size says nothing.</summary>
    int ILayoutElement.LayoutPriority => -1;

    float ILayoutElement.MinSize(Axis axis) => -1;

    float ILayoutElement.PreferredSize(Axis axis) => Sprite?.Size is { } size ? axis == Axis.Horizontal ? size.X : size.Y : -1;

    float ILayoutElement.FlexibleSize(Axis axis) => -1;
}
