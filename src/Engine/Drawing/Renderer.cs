using Engine.Drawing.Rendering;
using Engine.Running;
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
    private readonly MissingPictures _missing = new();
    private readonly Bands _bands = new();
    private readonly SpareSurfaces _spare = new();
    private DrawList _list = new();
    private DrawList _former = new();
    private SKSurface? _copy;
    private SKSizeI _size;
    private readonly Action<SKSurface, int> _drawBelow;
    private readonly Func<SKSurface> _createSurface;
    private GRContext? _context;
    private float _pixelScale;
    private bool _waits;
    private bool _isBlank;

    public Renderer()
    {
        _drawBelow = (surface, count) => DrawItems(surface, 0, count, new SKRectI(0, 0, _size.Width, _size.Height));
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
        var surface = Surface ?? throw new InvalidOperationException("Nothing was drawn yet: step the game first.");
        using var pixels = surface.PeekPixels();
        if (pixels != null)
            return SKImage.FromPixelCopy(pixels);

        using var picture = surface.Snapshot();
        return picture.ToRasterImage(true);
    }

    /// <summary>A copy of the finished picture to be shown again; it stays where it is drawn. Null before the first frame.</summary>
    public SKImage? Copy()
    {
        if (Surface == null)
            return null;

        // Its memory serves again: fresh memory of this size takes longer than the copying.
        _copy ??= CreateSurface();
        Surface.DrawOn(_copy.Canvas, Plain);
        return _copy.Snapshot();
    }

    /// <summary>False where frames follow each other faster than any worker: pictures are made when they are drawn.</summary>
    public bool MakesAhead { get; set; } = true;

    /// <summary>Makes the pictures of a tree that is about to come on the stage, beside the game.</summary>
    public Task MakeAhead(Node tree, Stage stage)
    {
        if (!MakesAhead)
            return Task.CompletedTask;

        var painting = new List<Task>();
        painting.Add(_missing.MakeAhead(ComingItems.Of(tree, stage, painting), List));
        return Task.WhenAll(painting);
    }

    public void Dispose()
    {
        _backdrop.Dispose();
        Surface?.Dispose();
        _copy?.Dispose();
        Surface = _copy = null;
    }

    /// <summary>Made when needed: the first paint of a process looks for all fonts of the system.</summary>
    private SKPaint Plain => field ??= new SKPaint { BlendMode = SKBlendMode.Src };

    /// <summary>The surface that holds the picture.</summary>
    internal SKSurface? Surface { get; private set; }

    /// <summary>The display is not ready for another picture; what changed is drawn later.</summary>
    internal bool IsHeld { get; set; }

    /// <summary>Seconds until a picture is due although nothing has changed.</summary>
    internal double Left(double now) => _waits ? 0 : _collector.Scales.Left(now);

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
        if (_waits)
            change = Everything;
        var surface = FindSurface(stage, ref change);
        if (change.Area.IsEmpty || WaitsForPictures())
            return;

        DrawCount++;
        _isBlank = false;
        ChangedArea = change.Area;
        Paint(surface, change, stage.PixelScale);
    }

    /// <summary>
    /// Where much is seen for the first time, the picture before stays for one more frame, and the game goes on while
    /// helpers make what is missing.
    /// </summary>
    private bool WaitsForPictures()
    {
        _waits = MakesAhead && !_waits && !_isBlank && _missing.BeginIfLarge(_list, List);
        if (_waits)
            (_list, _former) = (_former, _list);
        return _waits;
    }

    private SKSurface FindSurface(Stage stage, ref DrawChange change)
    {
        var size = new SKSizeI((int)stage.PixelSize.X, (int)stage.PixelSize.Y);
        if (Surface != null && _size == size)
            return Surface;

        Dispose();
        _size = size;
        change = Everything;
        if (DrawCount == 0 && _context == null)
            _spare.Prepare(Info);
        _isBlank = true;
        return Surface = CreateSurface();
    }

    private DrawChange Everything => new(new SKRectI(0, 0, _size.Width, _size.Height), 0);

    private SKImageInfo Info => new(_size.Width, _size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);

    private SKSurface CreateSurface() =>
        (_context == null ? _spare.Take(_size) : SKSurface.Create(_context, true, Info)) ?? SKSurface.Create(Info) ??
        throw new InvalidOperationException($"No surface of {_size.Width} x {_size.Height} pixels can be made.");

    private void Paint(SKSurface surface, in DrawChange change, float pixelScale)
    {
        _pixelScale = pixelScale;
        _missing.Make(_list, List);
        var start = _backdrop.Prepare(surface, _createSurface, _former.Count, change, _drawBelow);
        DrawItems(surface, start, _list.Count, change.Area);
    }

    private void DrawItems(SKSurface surface, int start, int end, SKRectI area) => _bands.Draw(surface, area, canvas =>
    {
        if (start > 0)
            _backdrop.Draw(canvas);
        else
            canvas.Clear(SKColors.Black);
        DrawItems(canvas, start, end, area);
    });

    private void DrawItems(SKCanvas canvas, int start, int end, SKRectI area)
    {
        _masks.Begin(canvas, _list, _pixelScale);
        DrawnGraphics = 0;
        for (var i = FindFirstVisible(start, end, area); i < end; i++)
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

    private int FindFirstVisible(int start, int end, SKRectI area)
    {
        for (var i = end - 1; i > start; i--)
            if (_list[i].Hides(area))
                return i;

        return start;
    }

    /// <summary>Tells which pictures the graphic shows. Effects make one of their own from them.</summary>
    private static void List(SKCanvas canvas, DrawItem item)
    {
        item.Effects = 0;
        Draw(canvas, item);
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
            Guarded.Report(exception, item.Graphic);
        }

        canvas.RestoreToCount(depth);
    }
}
