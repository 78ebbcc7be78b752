using System.Numerics;
using Engine.Timing;
using SkiaSharp;

namespace Engine.Drawing.Rendering;

/// <summary>
/// A screen that opens shows many pictures for the first time. They are listed by a drawing that paints nothing, and all
/// cores make them together.
/// </summary>
internal sealed class MissingPictures
{
    [ThreadStatic]
    private static MissingPictures? _listing;

    private readonly List<Missing> _missing = [];
    private readonly SKNoDrawCanvas _nowhere = new(8192, 8192);

    /// <summary>While pictures are being listed, nothing is drawn.</summary>
    public static bool Lists(KeptPictures pictures, Vector2 size, float pixelScale)
    {
        if (_listing == null)
            return false;

        _listing._missing.Add(new Missing(pictures, size, pixelScale));
        return true;
    }

    public void Make(DrawList list, Action<SKCanvas, DrawItem> draw)
    {
        _listing = this;
        try
        {
            for (var i = 0; i < list.Count; i++)
                if (list[i].IsNew)
                    draw(_nowhere, list[i]);
        }
        finally
        {
            _listing = null;
        }

        _missing.RemoveAll(picture => picture.Pictures.Has(picture.Size, picture.PixelScale));
        if (_missing.Count > 1)
            MakeTogether();
        _missing.Clear();
    }

    /// <summary>The largest first: what begins last should not take long.</summary>
    private void MakeTogether()
    {
        _missing.Sort((one, other) => other.Area.CompareTo(one.Area));
        Workers.Share(_missing, picture => picture.Pictures.Prepare(picture.Size, picture.PixelScale));
    }

    private readonly record struct Missing(KeptPictures Pictures, Vector2 Size, float PixelScale)
    {
        public float Area => Size.X * Size.Y * PixelScale * PixelScale;
    }
}
