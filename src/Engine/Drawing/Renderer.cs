using Engine.Scene;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Draws the stage into a surface of its own that keeps its picture; only the joined rectangle of what changed is drawn
/// again.
/// </summary>
public sealed class Renderer : IDisposable
{
    private readonly DrawCollector _collector = new();
    private readonly DrawList _list = new();
    private SKSurface? _surface;
    private SKSizeI _size;

    /// <summary>Frames drawn since the start; an idle screen adds none.</summary>
    public long DrawCount { get; private set; }

    /// <summary>The finished picture as it stands, in pixels.</summary>
    public SKImage Capture() =>
        _surface?.Snapshot() ?? throw new InvalidOperationException("Nothing was drawn yet: step the game first.");

    public void Dispose()
    {
        _surface?.Dispose();
        _surface = null;
    }

    internal void Draw(Stage stage)
    {
        DrawCount++;
        _list.Clear();
        _collector.Collect(stage, _list);
        var canvas = FindSurface(stage).Canvas;
        canvas.ResetMatrix();
        canvas.Clear(SKColors.Black);
        DrawItems(canvas);
    }

    private SKSurface FindSurface(Stage stage)
    {
        var size = new SKSizeI((int)stage.PixelSize.X, (int)stage.PixelSize.Y);
        if (_surface != null && _size == size)
            return _surface;

        _surface?.Dispose();
        _size = size;
        return _surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
    }

    private void DrawItems(SKCanvas canvas)
    {
        for (var i = 0; i < _list.Count; i++)
        {
            ref var item = ref _list[i];
            var depth = canvas.Save();
            Clip(canvas, item.Clip);
            canvas.SetMatrix(item.Matrix);
            var scale = MathF.Sqrt(MathF.Abs(item.Matrix.ScaleX * item.Matrix.ScaleY - item.Matrix.SkewX * item.Matrix.SkewY));
            var context = new DrawContext(canvas, item.Bounds, item.Alpha, scale);
            Draw(item.Graphic, context);
            canvas.RestoreToCount(depth);
        }
    }

    private void Clip(SKCanvas canvas, int index)
    {
        if (index < 0)
            return;

        ref var clip = ref _list.Clip(index);
        Clip(canvas, clip.Parent);
        canvas.SetMatrix(clip.Matrix);
        clip.Mask.Begin(canvas, clip.Bounds, 1);
    }

    private static void Draw(Graphic graphic, in DrawContext context)
    {
        try
        {
            graphic.Draw(context);
        }
        catch (Exception exception)
        {
            Hosting.GameHost.Report(exception, graphic);
        }
    }
}
