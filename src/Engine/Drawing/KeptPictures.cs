/*
 * Paints a sprite once for each size in pixels and draws the kept picture from then on. The
 * drawing methods first ask MissingPictures, and draw nothing if it answers that it lists the
 * picture. Otherwise Find returns a kept picture or makes one, Tint sets up the shared paint, and
 * the picture goes to the canvas whole, in nine parts or repeated. The lock guards the list, which
 * Prepare and Has use without touching the paint.
 */
using System.Numerics;
using Engine.Drawing.Rendering;
using Engine.Running;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>The finished pictures of one sprite, one for each size in which it was shown of late.</summary>
internal sealed class KeptPictures(Action<SKCanvas, Vector2> paint)
{
    private const int Most = 16;
    /// <summary>
    /// In pixels. A longer side is painted at this length and stretched when drawn.
    /// </summary>
    private const int LongestSide = 8192;
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.None);

    private readonly List<Kept> _images = [];
    private readonly Lock _lock = new();
    private readonly SKPaint _paint = new() { IsAntialias = true };
    /// <summary>
    /// The colour for which _paint is set up now. White fits a fresh paint: opaque and without a
    /// filter.
    /// </summary>
    private SKColor _tint = SKColors.White;

    public void Draw(SKCanvas canvas, SKRect target, SKColor colour, float pixelScale)
    {
        var size = new Vector2(target.Width, target.Height);
        // Written as a negated pattern so that NaN is turned away along with zero and negative
        // sizes.
        if (!(size is { X: > 0, Y: > 0 }) || colour.Alpha == 0 || MissingPictures.Lists(this, size, pixelScale))
            return;

        var image = Find(size, pixelScale);
        Tint(colour);
        var matrix = canvas.TotalMatrix;
        if (IsExact(matrix, target, image))
            DrawPixelByPixel(canvas, matrix, target, image);
        else
            canvas.DrawImage(image, target, Smooth, _paint);
    }

    public void Prepare(Vector2 size, float pixelScale) => Find(size, pixelScale);

    /// <summary>
    /// Looking does not count as use: the order in which pictures are dropped stays as it is.
    /// </summary>
    public bool Has(Vector2 size, float pixelScale)
    {
        lock (_lock)
            return IndexOf(Pixels(size.X * pixelScale), Pixels(size.Y * pixelScale)) >= 0;
    }

    public void DrawSliced(SKCanvas canvas, Vector2 natural, SKRect target, SKRect border, SKColor colour, float pixelScale)
    {
        if (MissingPictures.Lists(this, natural, pixelScale))
            return;

        var image = Find(natural, pixelScale);
        // Pixels gives at least 1, so even a border of zero keeps a one-pixel edge. The limits
        // leave the middle at least one pixel: with borders of 24 in a picture 20 wide it runs
        // from 19 to 20.
        Tint(colour);
        // A tiny window leaves less than the borders.
        var (left, top) = (Math.Min(Pixels(border.Left * pixelScale), image.Width - 1), Math.Min(Pixels(border.Top * pixelScale), image.Height - 1));
        var middle = new SKRectI(
            left, top,
            Math.Max(left + 1, image.Width - Pixels(border.Right * pixelScale)),
            Math.Max(top + 1, image.Height - Pixels(border.Bottom * pixelScale)));
        var depth = canvas.Save();
        canvas.Translate(target.Left, target.Top);
        // From here one unit is one pixel of the picture, so corners keep their natural size while
        // the target is given in pixels. At a scale of 2, a border of 12 units is 24 pixels and a
        // width of 300 units is 600.
        canvas.Scale(1 / pixelScale);
        canvas.DrawImageNinePatch(
            image, middle, SKRect.Create(target.Width * pixelScale, target.Height * pixelScale), SKFilterMode.Linear, _paint);
        canvas.RestoreToCount(depth);
    }

    public void DrawRepeated(SKCanvas canvas, SKRect picture, SKRect area, SKShaderTileMode mode, SKColor colour, float pixelScale)
    {
        var size = new Vector2(picture.Width, picture.Height);
        if (MissingPictures.Lists(this, size, pixelScale))
            return;

        var image = Find(size, pixelScale);
        Tint(colour);
        // Maps the picture's pixels to canvas units and puts the first tile at the picture's
        // corner: 100 units kept as 150 pixels are scaled by 0.67.
        var place = SKMatrix.CreateScaleTranslation(picture.Width / image.Width, picture.Height / image.Height, picture.Left, picture.Top);
        using var shader = image.ToShader(mode, mode, Smooth, place);
        _paint.Shader = shader;
        canvas.DrawRect(area, _paint);
        // The paint outlives the shader, which is disposed when this method ends.
        _paint.Shader = null;
    }

    /// <summary>A picture of the very size lands on whole pixels: sharp, and several times faster than a scaled one.</summary>
    private void DrawPixelByPixel(SKCanvas canvas, in SKMatrix matrix, SKRect target, SKImage image)
    {
        // The corner has to be mapped before the matrix is reset. The caller's matrix is put back
        // at the end, as nothing is saved here.
        var corner = matrix.MapPoint(target.Left, target.Top);
        canvas.SetMatrix(SKMatrix.Identity);
        canvas.DrawImage(image, MathF.Round(corner.X), MathF.Round(corner.Y), SKSamplingOptions.Default, _paint);
        canvas.SetMatrix(matrix);
    }

    /// <summary>
    /// True for an upright, unmirrored picture whose size on the canvas is less than a pixel off.
    /// This allows for the rounding in Pixels: 33.3 units at 1.5 are 49.95 pixels, kept as 50.
    /// </summary>
    private static bool IsExact(in SKMatrix matrix, SKRect target, SKImage image) =>
        matrix is { SkewX: 0, SkewY: 0, ScaleX: > 0, ScaleY: > 0 } &&
        MathF.Abs(target.Width * matrix.ScaleX - image.Width) < 1 &&
        MathF.Abs(target.Height * matrix.ScaleY - image.Height) < 1;

    private void Tint(SKColor colour)
    {
        if (_tint == colour)
            return;

        _tint = colour;
        // Alpha goes into the paint and the opaque colour into the filter, so opacity is not
        // applied twice. White would multiply by one and needs no filter.
        _paint.Color = SKColors.White.WithAlpha(colour.Alpha);
        _paint.ColorFilter?.Dispose();
        _paint.ColorFilter = colour.WithAlpha(255) == SKColors.White
            ? null
            : SKColorFilter.CreateBlendMode(colour.WithAlpha(255), SKBlendMode.Modulate);
    }

    /// <summary>
    /// Sizes that round to the same pixels share a picture. Painting happens inside the lock, so a
    /// second thread asking for the same size waits and then finds it.
    /// </summary>
    private SKImage Find(Vector2 size, float pixelScale)
    {
        var width = Pixels(size.X * pixelScale);
        var height = Pixels(size.Y * pixelScale);
        lock (_lock)
        {
            if (IndexOf(width, height) is >= 0 and var index)
                return Use(index);

            // The first entry is the one unused for longest. It is not disposed, since a caller
            // may still be drawing the image it got from here.
            if (_images.Count == Most)
                _images.RemoveAt(0);
            _images.Add(new Kept(Make(size, width, height), new PixelMemory(width, height)));
            return _images[^1].Image;
        }
    }

    /// <summary>
    /// Call it with the lock held. It searches from the end, where the latest used stand, and gives
    /// -1 if there is none.
    /// </summary>
    private int IndexOf(int width, int height) =>
        _images.FindLastIndex(kept => kept.Image.Width == width && kept.Image.Height == height);

    /// <summary>The last used one stands last and goes last.</summary>
    private SKImage Use(int index)
    {
        var kept = _images[index];
        if (index < _images.Count - 1)
        {
            _images.RemoveAt(index);
            _images.Add(kept);
        }

        return kept.Image;
    }

    private SKImage Make(Vector2 size, int width, int height) => Picture.Paint(width, height, canvas =>
    {
        // The painter works in canvas units. Dividing the rounded pixels by the size, instead of
        // using pixelScale, makes its box fill the picture to the edge.
        canvas.Scale(width / size.X, height / size.Y);
        // A picture that fails half-way stays as it is: trying again in every frame would not mend it.
        Guarded.Run(() => paint(canvas, size), paint.Target);
    });

    private static int Pixels(float length) => (int)Math.Clamp(MathF.Round(length), 1, LongestSide);

    /// <summary>
    /// Memory is not read: being held here keeps the picture's bytes counted until the entry is
    /// collected.
    /// </summary>
    private readonly record struct Kept(SKImage Image, PixelMemory Memory);
}
