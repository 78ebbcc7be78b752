using SkiaSharp;

namespace Engine.Drawing;

/// <summary>One graphic as it is drawn in a frame.</summary>
internal struct DrawItem
{
    public Graphic Graphic;

    /// <summary>From the graphic's local space (y down) to pixels.</summary>
    public SKMatrix Matrix;
    public SKRect Bounds;
    public float Alpha;
    public int Version;

    /// <summary>The innermost mask, an index into the frame's list of clips; -1 for none.</summary>
    public int Clip;

    /// <summary>Same number, same masks in the same places.</summary>
    public int ClipKey;

    /// <summary>All pixels that the graphic can touch.</summary>
    public SKRectI Area;

    public readonly bool LooksLike(in DrawItem other) =>
        Graphic == other.Graphic && Version == other.Version && Alpha == other.Alpha && ClipKey == other.ClipKey &&
        Bounds == other.Bounds && Matrix == other.Matrix && Area == other.Area;
}

/// <summary>A mask as it stands in a frame.</summary>
internal struct DrawClip
{
    public Mask Mask;
    public SKMatrix Matrix;
    public SKRect Bounds;
    public int Parent;
    public int Key;
    public SKRectI Area;
}
