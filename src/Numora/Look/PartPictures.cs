using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;
using Engine.Timing;
using Numora.Look.Painters;
using SkiaSharp;

namespace Numora.Look;

/// <summary>
/// The kept pictures of all parts on show. Equal parts of one size share a picture; it goes when no widget shows it
/// any more.
/// </summary>
internal sealed class PartPictures
{
    private const int SweepEvery = 256;

    /// <summary>Screens that come back after each level find their pictures; the others go.</summary>
    private const long MostPixels = 16_000_000;

    private readonly Dictionary<(Part Part, SKSize Size), WeakReference<Sprite>> _known = [];
    private readonly LinkedList<Sprite> _lastUsed = [];
    private long _pixels;
    private int _added;

    public Sprite Find(Part part, SKSize size)
    {
        if (_known.TryGetValue((part, size), out var kept) && kept.TryGetTarget(out var sprite))
            return Keep(sprite);

        var reach = part.Reach(size);
        var room = new Vector2(size.Width + 2 * reach, size.Height + 2 * reach);
        sprite = Sprite.Painted(part.GetType().Name, room, (canvas, _) => PartPicture.Paint(canvas, part, size));
        _known[(part, size)] = new WeakReference<Sprite>(sprite);
        if (++_added % SweepEvery == 0)
            Sweep();
        return Keep(sprite);
    }

    /// <summary>
    /// Paints on another thread what would take most of a frame, for a popup that is about to open. Whoever asks holds the
    /// answer until the popup is there.
    /// </summary>
    public Task<Sprite[]> PaintAhead(IEnumerable<(Part Part, SKSize Size)> parts)
    {
        var pixelScale = GameHost.Require().Stage.PixelScale;
        var pictures = parts.Select(one => Find(one.Part, one.Size)).ToArray();
        return Workers.Run(() =>
        {
            foreach (var picture in pictures)
                picture.Prepare(picture.Size, pixelScale);
            return pictures;
        });
    }

    private Sprite Keep(Sprite sprite)
    {
        if (_lastUsed.Remove(sprite))
            _pixels -= PixelsOf(sprite);
        _lastUsed.AddLast(sprite);
        _pixels += PixelsOf(sprite);
        while (_pixels > MostPixels && _lastUsed.Count > 1)
        {
            _pixels -= PixelsOf(_lastUsed.First!.Value);
            _lastUsed.RemoveFirst();
        }

        return sprite;
    }

    private static long PixelsOf(Sprite sprite) => (long)(sprite.Size.X * sprite.Size.Y);

    private void Sweep()
    {
        foreach (var (key, kept) in _known)
            if (!kept.TryGetTarget(out _))
                _known.Remove(key);
    }
}
