using SkiaSharp;

namespace Engine.Drawing.Rendering;

/// <summary>The masks that are open on a canvas; neighbours under the same masks share them.</summary>
internal sealed class MaskStack
{
    private readonly List<(int Clip, int Depth)> _open = [];
    private DrawList _list = null!;
    private SKCanvas _canvas = null!;
    private float _pixelScale;

    public void Begin(SKCanvas canvas, DrawList list, float pixelScale)
    {
        _canvas = canvas;
        _list = list;
        _pixelScale = pixelScale;
    }

    public void End() => SwitchTo(-1);

    /// <summary>Closes and opens masks until exactly those up to this one hold.</summary>
    public void SwitchTo(int clip)
    {
        while (_open.Count > 0 && !Contains(clip, _open[^1].Clip))
            CloseLast();
        Open(clip);
    }

    private void Open(int clip)
    {
        if (clip < 0 || _open.Count > 0 && _open[^1].Clip == clip)
            return;

        ref var mask = ref _list.Clip(clip);
        Open(mask.Parent);
        _open.Add((clip, _canvas.Save()));
        _canvas.SetMatrix(mask.Matrix);
        mask.Mask.Begin(_canvas, mask.Bounds, _pixelScale);
    }

    private void CloseLast()
    {
        var (clip, depth) = _open[^1];
        _open.RemoveAt(_open.Count - 1);
        ref var mask = ref _list.Clip(clip);
        _canvas.SetMatrix(mask.Matrix);
        mask.Mask.End(_canvas, mask.Bounds, _pixelScale);
        _canvas.RestoreToCount(depth);
    }

    /// <summary>Whether the outer mask is the inner one or stands above it.</summary>
    private bool Contains(int inner, int outer)
    {
        while (inner > outer)
            inner = _list.Clip(inner).Parent;
        return inner == outer;
    }
}
