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
    /// <summary>So many pixels take a good part of a frame.</summary>
    private const float Large = 400_000;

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

    /// <summary>False where nothing large is missing. Otherwise all of it is being made now, beside the game.</summary>
    public bool BeginIfLarge(DrawList list, Action<SKCanvas, DrawItem> draw)
    {
        List(list, draw);
        if (_missing.Sum(picture => picture.Area) < Large)
            return false;

        Begin();
        return true;
    }

    public void Make(DrawList list, Action<SKCanvas, DrawItem> draw)
    {
        List(list, draw);
        if (_missing.Count > 1)
            MakeTogether(_missing);
    }

    /// <summary>As <see cref="Make"/>, beside the game.</summary>
    public Task MakeAhead(DrawList list, Action<SKCanvas, DrawItem> draw)
    {
        List(list, draw);
        return _missing.Count == 0 ? Task.CompletedTask : Begin();
    }

    private Task Begin()
    {
        var missing = _missing.ToArray();
        return Workers.Run(() => MakeTogether(missing));
    }

    /// <summary>The largest first: what begins last should not take long.</summary>
    private void List(DrawList list, Action<SKCanvas, DrawItem> draw)
    {
        _missing.Clear();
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
        _missing.Sort((one, other) => other.Area.CompareTo(one.Area));
    }

    private static void MakeTogether(IEnumerable<Missing> missing) =>
        Workers.Share(missing, picture => picture.Pictures.Prepare(picture.Size, picture.PixelScale));

    private readonly record struct Missing(KeptPictures Pictures, Vector2 Size, float PixelScale)
    {
        public float Area => Size.X * Size.Y * PixelScale * PixelScale;
    }
}
