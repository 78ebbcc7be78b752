/*
 * Draws one decoded image stretched over the size it is given, and picks the sampling by how many
 * pixels it covers on the canvas.
 */
using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

public sealed class BitmapSprite(SKImage image) : Sprite
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    /// <summary>
    /// Used below half the image's width: an image 400 wide shown at 150 pixels gives 300, which is
    /// less than 400, while at 200 pixels Smooth is used.
    /// </summary>
    private static readonly SKSamplingOptions Small = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private readonly PixelMemory _memory = new(image.Width, image.Height);

    public override Vector2 Size => new(image.Width, image.Height);

    internal static BitmapSprite Decode(byte[] bytes, string name)
    {
        using var data = SKData.CreateCopy(bytes);
        using var codec = Picture.Open(data);
        using var picture = SKBitmap.Decode(codec) ?? throw new InvalidDataException($"'{name}' is no picture that can be read.");

        return new BitmapSprite(SKImage.FromBitmap(picture)) { Name = name };
    }

    /// <summary>Down to half its size a picture needs no smaller ones to start from, which take longer than all the rest.</summary>
    protected override void Paint(SKCanvas canvas, Vector2 size) => canvas.DrawImage(
        image, SKRect.Create(size.X, size.Y), size.X * canvas.TotalMatrix.ScaleX * 2 < image.Width ? Small : Smooth, null);
}
