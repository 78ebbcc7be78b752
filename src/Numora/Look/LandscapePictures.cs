using System.Numerics;
using Engine.Drawing;
using Engine.Hosting;
using Numora.Landscapes;
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look;

/// <summary>
/// The painted landscapes. Painting one takes a third of a second, so it runs beside the game; the last few are kept.
/// </summary>
internal sealed class LandscapePictures(Func<StyleSheet> style)
{
    private const int Most = 3;

    /// <summary>A blurred picture shows nothing that half of the pixels would not.</summary>
    private const float SoftScale = 0.5f;

    private readonly List<(Key Key, Task<Sprite> Picture)> _kept = [];

    /// <param name="chapter">The place to paint.</param>
    /// <param name="soft">Blurred and veiled, to lie under a board or a list.</param>
    public Task<Sprite> Find(Chapter chapter, bool soft)
    {
        var key = new Key(chapter, soft);
        var index = _kept.FindIndex(kept => kept.Key == key && !kept.Picture.IsFaulted);
        var found = index >= 0 ? _kept[index].Picture : Begin(key);
        if (index >= 0)
            _kept.RemoveAt(index);
        _kept.Add((key, found));
        if (_kept.Count > Most)
            _kept.RemoveAt(0);
        return found;
    }

    private Task<Sprite> Begin(Key key)
    {
        var (sheet, stage) = (style(), GameHost.Require().Stage);
        var cover = Math.Max(stage.Size.X / Scenery.Width, stage.Size.Y / Scenery.Height);
        var (size, pixelScale) = (new Vector2(Scenery.Width, Scenery.Height) * cover, stage.PixelScale);
        return Task.Run<Sprite>(() =>
        {
            var image = key.Soft ? PaintSoft(sheet, key.Chapter) : Paint(sheet, key.Chapter, 1);
            var sprite = new BitmapSprite(image) { Name = key.Chapter.Name };
            // Else the first frame that shows it would have to scale it.
            sprite.Prepare(size, pixelScale);
            return sprite;
        });
    }

    private static SKImage Paint(StyleSheet style, Chapter chapter, float scale)
    {
        using var surface = NewSurface(scale);
        surface.Canvas.Scale(scale);
        LandscapePainter.Paint(surface.Canvas, chapter, style.Landscape);
        return surface.Snapshot();
    }

    private static SKImage PaintSoft(StyleSheet style, Chapter chapter)
    {
        var scene = style.Scene;
        using var clear = Paint(style, chapter, SoftScale);
        using var surface = NewSurface(SoftScale);
        using var blur = SKImageFilter.CreateBlur(scene.BoardBlur * SoftScale, scene.BoardBlur * SoftScale, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { ImageFilter = blur };
        var canvas = surface.Canvas;
        canvas.Scale(scene.Enlarge, scene.Enlarge, clear.Width / 2f, clear.Height / 2f);
        canvas.DrawImage(clear, 0, 0, new SKSamplingOptions(SKFilterMode.Linear), paint);
        canvas.DrawColor(scene.Veil.WithAlpha((byte)(255 * scene.VeilOpacity)), SKBlendMode.SrcOver);
        return surface.Snapshot();
    }

    private static SKSurface NewSurface(float scale) => SKSurface.Create(new SKImageInfo(
        (int)(Scenery.Width * scale), (int)(Scenery.Height * scale), SKImageInfo.PlatformColorType, SKAlphaType.Premul));

    private readonly record struct Key(Chapter Chapter, bool Soft);
}
