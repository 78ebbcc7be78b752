using Engine.Drawing.Rendering;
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
    private readonly MaskStack _masks = new();
    private readonly Backdrop _backdrop = new();
    private DrawList _list = new();
    private DrawList _former = new();
    private SKSurface? _surface;
    private SKSizeI _size;
    private readonly Action<SKCanvas, int> _drawBelow;
    private readonly Func<SKSurface> _createSurface;
    private GRContext? _context;
    private float _pixelScale;

    public Renderer()
    {
        _drawBelow = (canvas, count) => DrawItems(canvas, 0, count, new SKRectI(0, 0, _size.Width, _size.Height));
        _createSurface = CreateSurface;
    }

    /// <summary>Frames drawn since the start; an idle screen adds none.</summary>
    public long DrawCount { get; private set; }

    /// <summary>Graphics drawn in the last drawn frame.</summary>
    public int DrawnGraphics { get; private set; }

    /// <summary>What the last drawn frame changed, in pixels.</summary>
    public SKRectI ChangedArea { get; private set; }

    /// <summary>The finished picture as it stands, in pixels.</summary>
    public SKImage Capture()
    {
        var picture = (_surface ?? throw new InvalidOperationException("Nothing was drawn yet: step the game first.")).Snapshot();
        if (!picture.IsTextureBacked)
            return picture;

        using (picture)
            return picture.ToRasterImage(true);
    }

    /// <summary>A copy of the finished picture to be shown again; it stays where it is drawn. Null before the first frame.</summary>
    public SKImage? Copy()
    {
        if (_surface == null)
            return null;

        using var pixels = _surface.PeekPixels();
        if (pixels != null)
            return SKImage.FromPixelCopy(pixels);

        using var copy = CreateSurface();
        copy.Canvas.DrawSurface(_surface, 0, 0);
        return copy.Snapshot();
    }

    public void Dispose()
    {
        _backdrop.Dispose();
        _surface?.Dispose();
        _surface = null;
    }

    /// <summary>The surface that holds the picture.</summary>
    internal SKSurface? Surface => _surface;

    /// <summary>The display is not ready for another picture; what changed is drawn later.</summary>
    internal bool IsHeld { get; set; }

    /// <summary>Something has come to rest and is to be drawn sharply.</summary>
    internal bool IsDue(double now) => _collector.Scales.IsDue(now);

    /// <summary>Draws on the graphics card from now on, or with null in memory.</summary>
    internal void UseContext(GRContext? context)
    {
        Dispose();
        _context = context;
    }

    internal void Draw(Stage stage, double now)
    {
        (_list, _former) = (_former, _list);
        _list.Clear();
        _collector.Scales.BeginFrame(now);
        _collector.Collect(stage, _list);
        var change = DrawChange.Between(_former, _list);
        var surface = FindSurface(stage, ref change);
        if (change.Area.IsEmpty)
            return;

        DrawCount++;
        ChangedArea = change.Area;
        Paint(surface, change, stage.PixelScale);
    }

    private SKSurface FindSurface(Stage stage, ref DrawChange change)
    {
        var size = new SKSizeI((int)stage.PixelSize.X, (int)stage.PixelSize.Y);
        if (_surface != null && _size == size)
            return _surface;

        Dispose();
        _size = size;
        change = new DrawChange(new SKRectI(0, 0, size.Width, size.Height), 0);
        return _surface = CreateSurface();
    }

    private SKSurface CreateSurface()
    {
        var info = new SKImageInfo(_size.Width, _size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        return (_context == null ? null : SKSurface.Create(_context, true, info)) ?? SKSurface.Create(info) ??
            throw new InvalidOperationException($"No surface of {_size.Width} x {_size.Height} pixels can be made.");
    }

    private void Paint(SKSurface surface, in DrawChange change, float pixelScale)
    {
        _pixelScale = pixelScale;
        var start = _backdrop.Prepare(surface, _createSurface, _former.Count, change, _drawBelow);
        var canvas = surface.Canvas;
        var depth = canvas.Save();
        canvas.ResetMatrix();
        canvas.ClipRect(change.Area);
        if (start > 0)
            _backdrop.Draw(canvas);
        else
            canvas.Clear(SKColors.Black);
        DrawItems(canvas, start, _list.Count, change.Area);
        canvas.RestoreToCount(depth);
    }

    private void DrawItems(SKCanvas canvas, int start, int end, SKRectI area)
    {
        _masks.Begin(canvas, _list, _pixelScale);
        DrawnGraphics = 0;
        for (var i = start; i < end; i++)
        {
            ref var item = ref _list[i];
            if (!item.Area.IntersectsWith(area))
                continue;

            DrawnGraphics++;
            _masks.SwitchTo(item.Clip);
            Draw(canvas, item);
        }

        _masks.End();
    }

    private static void Draw(SKCanvas canvas, in DrawItem item)
    {
        if (item.Graphic.Shown.FailedVersion == item.Version)
            return;

        var depth = canvas.Save();
        canvas.SetMatrix(item.Matrix);
        var context = new DrawContext(canvas, item.Bounds, item.Alpha, item.PictureScale) { Core = item.Core };
        try
        {
            if (item.Effects == 0)
                item.Graphic.Draw(context);
            else
                (item.Graphic.Shown.Effects ??= new KeptEffects()).Draw(item, context);
        }
        catch (Exception exception)
        {
            item.Graphic.Shown.FailedVersion = item.Version;
            Hosting.GameHost.Report(exception, item.Graphic);
        }

        canvas.RestoreToCount(depth);
    }
}
