using Engine.Drawing;
using Engine.Hosting;
using Engine.Scene;
using Engine.Timing;
using SkiaSharp;

namespace Numora.Jigsaw.Puzzles;

/// <summary>
/// A picture under its covers. All of it is one kept image, so that a tile can fly over it at no cost; where a piece goes,
/// only that part is painted anew.
/// </summary>
internal sealed class CoveredPicture : Graphic
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly SKPaint _paint = new();
    private PuzzleCovers? _covers;
    private SKSurface? _surface;
    private SKImage? _shown;
    private SKRect _changed;

    /// <summary>Of the corners.</summary>
    public float Radius { get; init; }

    /// <summary>The whole picture takes several frames to paint; until that is done, the former one stays.</summary>
    public async Task Show(Sprite picture, int rows, IEnumerable<(int Row, int Column)> covered)
    {
        var covers = new PuzzleCovers(picture, rows, covered, Node.Rect.Width, Radius);
        var pixels = Pixels(GameHost.Require().Stage.PixelScale);
        var surface = await Workers.Run(() => PaintWhole(covers, pixels));
        if (!this.Alive())
        {
            surface.Dispose();
            return;
        }

        _covers = covers;
        Use(surface);
        Redraw();
    }

    public void Uncover(int row, int column)
    {
        var area = _covers!.Uncover(row, column);
        _changed = _changed.IsEmpty ? area : SKRect.Union(_changed, area);
        Redraw();
    }

    protected override void Draw(in DrawContext context)
    {
        if (_covers == null)
            return;

        if (context.Canvas is SKNoDrawCanvas nowhere)
        {
            ListPictures(nowhere, _covers, Pixels(context.PixelScale));
            return;
        }

        Refresh(_covers, context.PixelScale);
        _paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(255 * context.Alpha));
        var matrix = context.Canvas.TotalMatrix;
        if (matrix.ScaleX != context.PixelScale)
        {
            context.Canvas.DrawImage(_shown, context.Bounds, Smooth, _paint);
            return;
        }

        // On whole pixels: sharp, and several times faster.
        var corner = matrix.MapPoint(context.Bounds.Left, context.Bounds.Top);
        context.Canvas.SetMatrix(SKMatrix.Identity);
        context.Canvas.DrawImage(_shown, MathF.Round(corner.X), MathF.Round(corner.Y), SKSamplingOptions.Default, _paint);
        context.Canvas.SetMatrix(matrix);
    }

    protected override void OnDestroyed()
    {
        _shown?.Dispose();
        _surface?.Dispose();
        _paint.Dispose();
    }

    /// <summary>What is missing in a new size is only looked for, to be made by all cores: nothing drawn now may be kept.</summary>
    private void ListPictures(SKNoDrawCanvas nowhere, PuzzleCovers covers, int size)
    {
        if (_shown!.Width != size)
            covers.Paint(nowhere, covers.Whole, size / covers.Whole.Width);
    }

    private static SKSurface PaintWhole(PuzzleCovers covers, int size)
    {
        var surface = SKSurface.Create(new SKImageInfo(size, size, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        covers.Paint(surface.Canvas, covers.Whole, size / covers.Whole.Width);
        return surface;
    }

    /// <summary>The covers keep the measures in which they were made; in a window of another shape they are only larger.</summary>
    private int Pixels(float scale) => Math.Max(1, (int)MathF.Round(Node.Rect.Width * scale));

    private void Use(SKSurface surface)
    {
        _shown?.Dispose();
        _surface?.Dispose();
        _surface = surface;
        _shown = surface.Snapshot();
        _changed = SKRect.Empty;
    }

    private void Refresh(PuzzleCovers covers, float scale)
    {
        var size = Pixels(scale);
        if (_shown!.Width != size)
            Use(PaintWhole(covers, size));
        if (_changed.IsEmpty)
            return;

        // Before painting: a picture that still lives would be copied for it.
        _shown.Dispose();
        covers.Paint(_surface!.Canvas, _changed, size / covers.Whole.Width);
        _shown = _surface.Snapshot();
        _changed = SKRect.Empty;
    }
}
