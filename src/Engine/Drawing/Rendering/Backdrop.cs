using SkiaSharp;

namespace Engine.Drawing.Rendering;

/// <summary>
/// While large things move over a picture that stands still, as a popup over a board, what lies below them is kept as
/// one picture.
/// </summary>
internal sealed class Backdrop
{
    /// <summary>Fewer graphics are drawn as fast as a picture of them. A background alone may be three: landscape, dimming, light.</summary>
    private const int Fewest = 3;

    private SKSurface? _picture;
    private int _count;
    private int _formerSame;

    /// <summary>Made when needed: the first paint of a process looks for all fonts of the system.</summary>
    private SKPaint Copy => field ??= new SKPaint { BlendMode = SKBlendMode.Src };

    /// <summary>Frees the picture's memory; otherwise it serves again, since fresh memory of this size costs a frame.</summary>
    public void Dispose()
    {
        _picture?.Dispose();
        _picture = null;
        _count = _formerSame = 0;
    }

    /// <summary>Answers from which graphic on the frame is to be drawn over the kept picture; 0 where there is none.</summary>
    /// <param name="surface">Still shows the former frame.</param>
    /// <param name="create">Makes a surface like it.</param>
    /// <param name="formerCount">Graphics in the former frame.</param>
    /// <param name="change">What the new frame changes.</param>
    /// <param name="draw">Draws so many graphics from the back.</param>
    public int Prepare(SKSurface surface, Func<SKSurface> create, int formerCount, in DrawChange change, Action<SKSurface, int> draw)
    {
        if (change.Same < _count)
            _count = 0;
        var steady = Math.Min(change.Same, _formerSame);
        _formerSame = change.Same;
        if (_count > 0 || !IsLarge(change.Area, surface.Canvas.DeviceClipBounds))
            return _count;

        if (change.Same == formerCount && formerCount >= Fewest)
        {
            _picture ??= create();
            surface.DrawOn(_picture.Canvas, Copy);
            _count = formerCount;
        }
        else if (steady >= Fewest)
        {
            _picture ??= create();
            draw(_picture, steady);
            _count = steady;
        }

        return _count;
    }

    public void Draw(SKCanvas canvas) => _picture!.DrawOn(canvas, Copy);

    private static bool IsLarge(SKRectI area, SKRectI whole) => (long)area.Width * area.Height * 4 > (long)whole.Width * whole.Height;
}
