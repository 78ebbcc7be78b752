using System.Numerics;
using Engine.Drawing;
using Numora.Look;
using Numora.Look.Painters;
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Jigsaw.Puzzles;

/// <summary>
/// A picture with the coloured pieces that still hide parts of it. All of it is one kept image, so that a tile can fly over
/// it at no cost; where a piece goes, only that part is painted anew.
/// </summary>
internal sealed class CoveredPicture : Graphic
{
    private const float UsualCell = 100;
    private const float EdgeWidth = 3;
    private const float EdgeDarkness = 0.45f;
    private const float LightWidth = 4.5f;
    private const byte LightAlpha = 200;
    private const float LightEnd = 0.6f;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    private static readonly Shadow Shadow = new(7, 6, 0.45f);

    private readonly HashSet<(int Row, int Column)> _covered = [];
    private readonly SKPaint _paint = new();
    private PieceShape[,] _shapes = new PieceShape[0, 0];
    private Tone[,] _colours = new Tone[0, 0];
    private Sprite? _picture;
    private Sprite? _seams;
    private SKSurface? _surface;
    private SKImage? _shown;
    private SKRect _changed;

    /// <summary>Of the corners.</summary>
    public float Radius { get; init; }

    private int Rows => _shapes.GetLength(0);

    private float Cell => Node.Rect.Width / Rows;

    /// <summary>Thinner lines on small pictures.</summary>
    private float Fineness => Math.Min(1, Cell / UsualCell);

    private SKRect Whole => SKRect.Create(Node.Rect.Width, Node.Rect.Height);

    public void Show(Sprite picture, int rows, IEnumerable<(int Row, int Column)> covered)
    {
        _picture = picture;
        _seams = Theme.Current.Pictures.Find(new SeamsPart(rows), Whole.Size);
        _shapes = PieceShape.ForBoard(rows);
        _colours = CoverColours.Draw(rows);
        _covered.Clear();
        _covered.UnionWith(covered);
        Change(Whole);
    }

    public void Uncover(int row, int column)
    {
        if (!_covered.Remove((row, column)))
            return;

        var reach = Cell * PieceOutline.TabHeight + Shadow.Dy + Shadow.Blur * Shapes.BlurReach;
        Change(SKRect.Create(column * Cell, row * Cell, Cell, Cell).Grown(reach));
    }

    protected override void Draw(in DrawContext context)
    {
        if (_picture == null)
            return;

        Refresh(context);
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

    private void Change(SKRect area)
    {
        _changed = _changed.IsEmpty ? area : SKRect.Union(_changed, area);
        Redraw();
    }

    private void Refresh(in DrawContext context)
    {
        var size = new SKSizeI(
            Math.Max(1, (int)MathF.Round(context.Bounds.Width * context.PixelScale)), Math.Max(1, (int)MathF.Round(context.Bounds.Height * context.PixelScale)));
        if (_surface == null || _shown?.Info.Size != size)
        {
            _surface?.Dispose();
            _surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
            _changed = Whole;
        }

        if (_changed.IsEmpty)
            return;

        // Before painting: a picture that still lives would be copied for it.
        _shown?.Dispose();
        Paint(_surface.Canvas, size.Width / context.Bounds.Width);
        _shown = _surface.Snapshot();
        _changed = SKRect.Empty;
    }

    private void Paint(SKCanvas canvas, float scale)
    {
        canvas.Save();
        canvas.Scale(scale);
        canvas.ClipRect(_changed);
        canvas.Clear();
        using var frame = new SKRoundRect(Whole, Radius);
        canvas.ClipRoundRect(frame, antialias: true);
        _picture!.Draw(canvas, Whole, SKColors.White, scale);
        _seams!.Draw(canvas, Whole, SKColors.White, scale);
        PaintShadow(canvas);
        foreach (var (row, column) in _covered)
            if (IsNear(row, column))
                PaintCover(canvas, row, column);
        canvas.Restore();
    }

    private void PaintShadow(SKCanvas canvas)
    {
        using var outlines = new SKPathBuilder();
        foreach (var (row, column) in _covered)
            if (IsNear(row, column))
                PieceOutline.AddPiece(outlines, _shapes[row, column], new Vector2(column * Cell, row * Cell + Shadow.Dy), Cell);
        using var shape = outlines.Detach();
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Shadow.Blur);
        using var paint = new SKPaint { Color = Theme.Style.Colour.PlumDeep.WithAlpha((byte)(255 * Shadow.Opacity)), MaskFilter = blur };
        canvas.DrawPath(shape, paint);
    }

    /// <summary>Its shadow or its tabs may reach into what is painted.</summary>
    private bool IsNear(int row, int column) => SKRect.Create(column * Cell, row * Cell, Cell, Cell).Grown(Cell / 2).IntersectsWith(_changed);

    private void PaintCover(SKCanvas canvas, int row, int column)
    {
        var (tone, top) = (_colours[row, column], row * Cell);
        using var outline = PieceOutline.Of(_shapes[row, column], new Vector2(column * Cell, top), Cell);
        using var face = Shapes.Downwards(top, top + Cell, tone);
        using var fill = new SKPaint { IsAntialias = true, Shader = face };
        canvas.DrawPath(outline, fill);

        using var shine = Shapes.Downwards(top, top + LightEnd * Cell, new Tone(SKColors.White.WithAlpha(LightAlpha), SKColors.White.WithAlpha(0)));
        using var light = Shapes.Line(SKColors.White, (EdgeWidth + 2 * LightWidth) * Fineness);
        light.Shader = shine;
        canvas.Save();
        canvas.ClipPath(outline, antialias: true);
        canvas.DrawPath(outline, light);
        canvas.Restore();

        using var edge = Shapes.Line(tone.Mix(Theme.Style.Colour.PlumDeep, EdgeDarkness).Bottom, EdgeWidth * Fineness);
        canvas.DrawPath(outline, edge);
    }
}
