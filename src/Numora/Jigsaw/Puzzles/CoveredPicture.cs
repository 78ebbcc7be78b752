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
        var scale = GameHost.Require().Stage.PixelScale;
        var surface = await Workers.Run(() => PaintWhole(covers, scale));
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

    private static int Pixels(PuzzleCovers covers, float scale) => Math.Max(1, (int)MathF.Round(covers.Whole.Width * scale));

    private static SKSurface PaintWhole(PuzzleCovers covers, float scale)
    {
        var size = Pixels(covers, scale);
        var surface = SKSurface.Create(new SKImageInfo(size, size, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        covers.Paint(surface.Canvas, covers.Whole, size / covers.Whole.Width);
        return surface;
    }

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
        var size = Pixels(covers, scale);
        if (_shown!.Width != size)
            Use(PaintWhole(covers, scale));
        if (_changed.IsEmpty)
            return;

        // Before painting: a picture that still lives would be copied for it.
        _shown.Dispose();
        covers.Paint(_surface!.Canvas, _changed, size / covers.Whole.Width);
        _shown = _surface.Snapshot();
        _changed = SKRect.Empty;
    }
}
