using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Shows a part of a picture made at run time, e.g. of a capture of the screen.</summary>
public sealed class RawImage : Graphic
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly SKPaint _paint = new();
    private SKImage? _texture;
    private SKRect _textureArea = new(0, 0, 1, 1);

    /// <summary>Owned by the caller.</summary>
    public SKImage? Texture
    {
        get => _texture;
        set => Set(ref _texture, value);
    }

    /// <summary>The part that shows, in shares of the picture from its upper left corner.</summary>
    public SKRect TextureArea
    {
        get => _textureArea;
        set => Set(ref _textureArea, value);
    }

    protected internal override void Draw(in DrawContext context)
    {
        if (_texture == null)
            return;

        var source = new SKRect(
            _textureArea.Left * _texture.Width, _textureArea.Top * _texture.Height,
            _textureArea.Right * _texture.Width, _textureArea.Bottom * _texture.Height);
        _paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(context.Alpha * 255));
        context.Canvas.DrawImage(_texture, source, context.Bounds, Smooth, _paint);
    }
}
