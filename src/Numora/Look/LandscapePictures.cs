using Engine.Timing;
using Numora.Landscapes;
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look;

/// <summary>
/// The painted landscapes. Painting one takes up to a third of a second, so it runs beside the game; the last few are
/// kept, as many as have the memory of four large ones: what stands in a card drives no screen's picture out.
/// </summary>
internal sealed class LandscapePictures(Func<StyleSheet> style)
{
    private const int MostLarge = 4;

    /// <summary>A blurred picture shows nothing that half of the pixels would not.</summary>
    private const float SoftDetail = 0.5f;

    private readonly List<(LandscapeOrder Order, Task<LandscapePicture> Picture)> _kept = [];

    public Task<LandscapePicture> Find(LandscapeOrder order)
    {
        var index = _kept.FindIndex(kept => kept.Order == order && !kept.Picture.IsFaulted);
        var found = index >= 0 ? _kept[index].Picture : Begin(order);
        if (index >= 0)
            _kept.RemoveAt(index);
        _kept.Add((order, found));
        while (_kept.Sum(kept => kept.Order.Area) > MostLarge * _kept.Max(kept => kept.Order.Area))
            _kept.RemoveAt(0);
        return found;
    }

    private Task<LandscapePicture> Begin(LandscapeOrder order)
    {
        var sheet = style();
        return Workers.Run(() => order.Soft ? PaintSoft(order, sheet) : Paint(order, sheet));
    }

    private static LandscapePicture Paint(LandscapeOrder order, StyleSheet style)
    {
        using var surface = NewSurface(order);
        surface.Canvas.Scale(order.Scale);
        surface.Canvas.Translate(0, -order.Section.Top);
        LandscapePainter.Paint(surface.Canvas, order.Chapter, style.Landscape, order.Side, isWide: order.Section == Section.Wide);
        return new LandscapePicture(surface.Snapshot(), order.Side, order.Section);
    }

    private static LandscapePicture PaintSoft(LandscapeOrder order, StyleSheet style)
    {
        var scene = style.Scene;
        using var blurred = Blur(Paint(order with { Scale = order.Scale * SoftDetail }, style), scene.BoardBlur);
        using var surface = NewSurface(order);
        var canvas = surface.Canvas;
        canvas.DrawImage(blurred, canvas.DeviceClipBounds, new SKSamplingOptions(SKFilterMode.Linear));
        canvas.DrawColor(scene.Veil.WithAlpha((byte)(255 * scene.VeilOpacity)), SKBlendMode.SrcOver);
        return new LandscapePicture(surface.Snapshot(), order.Side, order.Section);
    }

    private static SKImage Blur(LandscapePicture picture, float units)
    {
        using var clear = picture.Image;
        var sigma = units * clear.Height / picture.Section.Height;
        using var surface = SKSurface.Create(clear.Info);
        using var blur = SKImageFilter.CreateBlur(sigma, sigma, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { ImageFilter = blur };
        surface.Canvas.DrawImage(clear, 0, 0, SKSamplingOptions.Default, paint);
        return surface.Snapshot();
    }

    /// <summary>One pixel at least, however small the window is.</summary>
    private static SKSurface NewSurface(LandscapeOrder order) => SKSurface.Create(new SKImageInfo(
        Pixels(order.Size.Width), Pixels(order.Size.Height), SKImageInfo.PlatformColorType, SKAlphaType.Premul));

    private static int Pixels(float length) => Math.Max(1, (int)MathF.Round(length));
}

/// <summary>Which landscape is wanted, and for what room.</summary>
/// <param name="Soft">Blurred and veiled, to lie under a board or a list.</param>
/// <param name="Side">Room on the left and right of the usual picture in canvas units; below 0 where less of it shows.</param>
/// <param name="Scale">Pixels for one canvas unit.</param>
/// <param name="Section">The heights that show.</param>
internal readonly record struct LandscapeOrder(Chapter Chapter, bool Soft, int Side, float Scale, Section Section)
{
    /// <summary>In pixels.</summary>
    public SKSize Size => new((Scenery.Width + 2 * Side) * Scale, Section.Height * Scale);

    public float Area => Size.Width * Size.Height;
}
