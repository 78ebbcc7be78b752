using Engine.Drawing;
using Engine.Timing;
using Numora.Look.Painters;
using SkiaSharp;

namespace Numora.Look;

/// <summary>Small pictures of large lights. The last few stay, since the same light comes with each reward.</summary>
internal sealed class LightPictures
{
    private const int Most = 4;

    private readonly List<Kept> _kept = [];
    private readonly Lock _lock = new();

    /// <summary>Runs on any thread; who asks for one that is being painted waits.</summary>
    public SKImage Find(Part light, SKSize size) => Keep(light, size).Picture.Value;

    /// <summary>For a light that is certain to shine soon.</summary>
    public void PaintAhead(Part light, SKSize size) => Workers.Run(() => Find(light, size));

    /// <summary>Painted outside of the lock: nobody waits for a light that somebody else wants.</summary>
    private Kept Keep(Part light, SKSize size)
    {
        lock (_lock)
        {
            var index = _kept.FindIndex(kept => kept.Size == size && kept.Light.Equals(light));
            var found = index < 0 ? new Kept(light, size, new Lazy<SKImage>(() => Paint(light, size))) : _kept[index];
            if (index >= 0)
                _kept.RemoveAt(index);
            else if (_kept.Count == Most)
                _kept.RemoveAt(0);
            _kept.Add(found);
            return found;
        }
    }

    private static SKImage Paint(Part light, SKSize size)
    {
        var detail = light.Detail;
        return Picture.Paint((int)(size.Width * detail), (int)(size.Height * detail), canvas =>
        {
            canvas.Scale(detail);
            light.Paint(canvas, SKRect.Create(size));
        });
    }

    private sealed record Kept(Part Light, SKSize Size, Lazy<SKImage> Picture);
}
