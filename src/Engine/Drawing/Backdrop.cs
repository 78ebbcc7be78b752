using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// While large things move over a picture that stands still, as a popup over a board, what lies below them is kept as
/// one picture.
/// </summary>
internal sealed class Backdrop
{
    /// <summary>Fewer graphics are drawn as fast as a picture of them.</summary>
    private const int Fewest = 8;

    private readonly SKPaint _copy = new() { BlendMode = SKBlendMode.Src };
    private SKImage? _picture;
    private int _count;
    private int _formerSame;

    public void Forget()
    {
        _picture?.Dispose();
        _picture = null;
        _count = _formerSame = 0;
    }

    /// <summary>Answers from which graphic on the frame is to be drawn over the kept picture; 0 where there is none.</summary>
    /// <param name="surface">Still shows the former frame.</param>
    /// <param name="formerCount">Graphics in the former frame.</param>
    /// <param name="change">What the new frame changes.</param>
    /// <param name="size">Of the surface.</param>
    /// <param name="draw">Draws so many graphics from the back.</param>
    public int Prepare(SKSurface surface, int formerCount, in DrawChange change, SKSizeI size, Action<SKCanvas, int> draw)
    {
        if (_picture != null && change.Same < _count)
            Forget();
        var steady = Math.Min(change.Same, _formerSame);
        _formerSame = change.Same;
        if (_picture != null || !IsLarge(change.Area, size))
            return _count;

        if (change.Same == formerCount && formerCount >= Fewest)
            Keep(surface.Snapshot(), formerCount);
        else if (steady >= Fewest)
            Keep(Make(surface, steady, size, draw), steady);
        return _count;
    }

    public void Draw(SKCanvas canvas) => canvas.DrawImage(_picture, 0, 0, SKSamplingOptions.Default, _copy);

    private static bool IsLarge(SKRectI area, SKSizeI size) => (long)area.Width * area.Height * 4 > (long)size.Width * size.Height;

    private void Keep(SKImage picture, int count)
    {
        _picture = picture;
        _count = count;
    }

    private static SKImage Make(SKSurface like, int count, SKSizeI size, Action<SKCanvas, int> draw)
    {
        var info = new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        using var surface = like.Context is GRContext context ? SKSurface.Create(context, true, info) : SKSurface.Create(info);
        surface.Canvas.Clear(SKColors.Black);
        draw(surface.Canvas, count);
        return surface.Snapshot();
    }
}
