/*
 * Paints a soft band of light, lays it beside a picture with Make, and sends it across with Play.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using SkiaSharp;

namespace Numora.Jigsaw.Popups;

/// <summary>A band of light that passes once over a picture.</summary>
internal sealed class Shine : Component
{
    private const float Seconds = 0.8f;
    private const float Turn = -18;
    private const float Width = 0.35f;
    private const byte Strength = 150;

    /// <summary>
    /// Clear at both ends and strongest in the middle, at 150 of 255, so the band has no hard
    /// edges.
    /// </summary>
    private static readonly Sprite Band = Sprite.Painted("Shine", new(64, 4), static (canvas, size) =>
    {
        using var light = SKShader.CreateLinearGradient(
            default, new SKPoint(size.X, 0), [SKColors.White.WithAlpha(0), SKColors.White.WithAlpha(Strength), SKColors.White.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawPaint(paint);
    });

    /// <param name="picture">Cuts off what lies beside it.</param>
    public static Shine Make(Node picture, float size)
    {
        var node = new Node("Shine", picture);
        // For a picture of 780 the band starts at -780, 273 wide and 1170 high: far enough out to
        // be hidden, and high enough to cover the picture though tilted.
        node.Rect.Centre(-size, 0, size * Width, size * 1.5f);
        node.Rect.RotationZ = Turn;
        node.Add<Image>(image => (image.Sprite, image.RaycastTarget) = (Band, false));
        return node.Add<Shine>();
    }

    /// <summary>
    /// Ends at the mirror of its start, from -780 to 780, so it is hidden again afterwards.
    /// </summary>
    public void Play() => Tween.AnchoredX(Node.Rect, -Node.Rect.AnchoredPosition.X, Seconds, Ease.Linear);
}
