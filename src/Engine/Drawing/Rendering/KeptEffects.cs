/*
 * Draws a graphic with its effects and keeps the result until version, effects, scale or bounds
 * change. `Draw` first lets a sole effect act as a mere clip; otherwise `Make` paints the graphic
 * aside and `Apply` sends the picture through one effect after another. The key does not name the
 * graphic, so an instance must serve just one.
 */
using SkiaSharp;

namespace Engine.Drawing.Rendering;

/// <summary>A graphic with its effects as one finished picture.</summary>
internal sealed class KeptEffects
{
    private const int LongestSide = 8192;
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.None);
    private static readonly SKPaint Veil = new();

    private SKImage? _picture;
    private SKRect _area;
    private (int Version, int Effects, float Scale, SKRect Bounds) _key;

    public void Draw(in DrawItem item, in DrawContext context)
    {
        if (OnlyEffect(item.Graphic)?.TryClip(context.Canvas, item.Bounds) == true)
        {
            item.Graphic.Draw(context);
            return;
        }

        var key = (item.Version, item.Effects, item.PictureScale, item.Bounds);
        if (_picture == null || _key != key)
            Make(item, context);
        // Set only after `Make` returns, so that a failed attempt is not taken for a finished
        // picture.
        _key = key;
        if (_picture == null)
            return;

        // Alpha is left out of the key and applied here, so fading does not remake the picture.
        Veil.Color = SKColors.White.WithAlpha((byte)MathF.Round(context.Alpha * 255));
        context.Canvas.DrawImage(_picture, _area, Smooth, Veil);
    }

    /// <summary>
    /// Reaches add up, since each effect works on the result of the one before: 3 and 5 need 8.
    /// </summary>
    public static float ReachOf(Graphic graphic)
    {
        var reach = 0f;
        var components = (List<Scene.Component>)graphic.Node.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is GraphicEffect { Enabled: true } effect)
                reach += effect.Reach;
        return reach;
    }

    /// <summary>Null where there are several.</summary>
    private static GraphicEffect? OnlyEffect(Graphic graphic)
    {
        GraphicEffect? only = null;
        foreach (var component in graphic.Node.Components)
        {
            if (component is not GraphicEffect { Enabled: true } effect)
                continue;
            if (only != null)
                return null;

            only = effect;
        }

        return only;
    }

    private void Make(in DrawItem item, in DrawContext context)
    {
        var scale = item.PictureScale;
        var reach = item.Graphic.Overhang + ReachOf(item.Graphic);
        _area = SKRect.Inflate(item.Bounds, reach, reach);
        var size = new SKImageInfo(
            (int)Math.Clamp(_area.Width * scale, 1, LongestSide), (int)Math.Clamp(_area.Height * scale, 1, LongestSide),
            SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        // Pixels are whole, so the area is fitted to them: a width of 10.3 at scale 2 gives 20
        // pixels, drawn 10 wide and not stretched.
        _area.Size = new SKSize(size.Width / scale, size.Height / scale);
        using var surface = SKSurface.Create(size);
        surface.Canvas.Scale(scale);
        surface.Canvas.Translate(-_area.Left, -_area.Top);
        // Painted with full alpha, as `Draw` applies the real one to the finished picture.
        item.Graphic.Draw(context with { Canvas = surface.Canvas, Alpha = 1, PixelScale = scale });
        _picture?.Dispose();
        _picture = surface.Snapshot();
        foreach (var component in item.Graphic.Node.Components)
            if (component is GraphicEffect { Enabled: true } effect)
                Apply(effect, size, scale);
    }

    private void Apply(GraphicEffect effect, SKImageInfo size, float scale)
    {
        // The effect reads the former picture and paints on a fresh surface; the former is freed
        // once its successor is in place.
        using var surface = SKSurface.Create(size);
        using var former = _picture!;
        effect.Apply(surface.Canvas, former, scale);
        _picture = surface.Snapshot();
    }
}
