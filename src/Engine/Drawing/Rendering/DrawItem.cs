using SkiaSharp;

namespace Engine.Drawing.Rendering;

/// <summary>One graphic as it is drawn in a frame.</summary>
internal struct DrawItem
{
    public Graphic Graphic;

    /// <summary>From the graphic's local space (y down) to pixels.</summary>
    public SKMatrix Matrix;
    public SKRect Bounds;

    /// <summary>Bounds without the strips beside the canvas.</summary>
    public SKRect Core;
    public float Alpha;
    public int Version;

    /// <summary>Scale for which pictures are kept.</summary>
    public float PictureScale;

    /// <summary>Hash of the effects on the graphic; 0 for none.</summary>
    public int Effects;

    /// <summary>The innermost mask, an index into the frame's list of clips; -1 for none.</summary>
    public int Clip;

    /// <summary>Same number, same masks in the same places.</summary>
    public int ClipKey;

    /// <summary>All pixels that the graphic can touch.</summary>
    public SKRectI Area;

    /// <summary>The former frame did not show the graphic, or showed it in another size.</summary>
    public bool IsNew;

    /// <summary>Set on an old item that the next frame still shows.</summary>
    public bool IsKept;

    /// <summary>Covers all of these pixels with opaque ones.</summary>
    public readonly bool Hides(SKRectI area) =>
        Alpha >= 1 && Clip < 0 && Effects == 0 && Matrix is { SkewX: 0, SkewY: 0 } && Area.Contains(area) &&
        Graphic.HidesWhatLiesBelow && SKRectI.Ceiling(Matrix.MapRect(Bounds)).Contains(area);

    public readonly bool LooksLike(in DrawItem other) =>
        Graphic == other.Graphic && Version == other.Version && Alpha == other.Alpha && ClipKey == other.ClipKey &&
        PictureScale == other.PictureScale && Effects == other.Effects && Area == other.Area && Bounds == other.Bounds &&
        Matrix.ScaleX == other.Matrix.ScaleX && Matrix.SkewX == other.Matrix.SkewX && Matrix.TransX == other.Matrix.TransX &&
        Matrix.SkewY == other.Matrix.SkewY && Matrix.ScaleY == other.Matrix.ScaleY && Matrix.TransY == other.Matrix.TransY;
}

/// <summary>A mask as it stands in a frame.</summary>
internal struct DrawClip
{
    public Mask Mask;
    public SKMatrix Matrix;
    public SKRect Bounds;
    public int Parent;
}
