using Engine.Drawing;
using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;
using SkiaSharp;

namespace Tolvane.Screens.Host;

/// <summary>
/// The last picture of a screen that has gone, fading over the one that took its place. It keeps no touch from it.
/// </summary>
internal sealed class FormerPicture : Graphic
{
    private readonly SKPaint _paint = new();
    private SKImage _picture = null!;

    /// <summary>Call before the change is drawn.</summary>
    /// <param name="host">In front of everything that changes.</param>
    public static void Fade(Node host, float seconds)
    {
        // One that still fades is part of the new picture, for which its memory serves again.
        host.GetInChildren<FormerPicture>()?.Node.DestroyNow();
        if (GameHost.Require().Renderer.Copy() is not { } picture)
            return;

        var node = Node.Filling("Former", host);
        var former = node.Add(new FormerPicture { _picture = picture, CoversSides = true, RaycastTarget = false });
        Tween.Alpha(former, 0, seconds).OnComplete(() => node.Destroy());
    }

    /// <summary>Drawn pixel on pixel: it fills the whole window in each frame of the fade, and scaling would be slow.</summary>
    protected override void Draw(in DrawContext context)
    {
        _paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(context.Alpha * 255));
        context.Canvas.ResetMatrix();
        context.Canvas.DrawImage(_picture, 0, 0, SKSamplingOptions.Default, _paint);
    }

    protected override void OnDestroyed()
    {
        _picture.Dispose();
        _paint.Dispose();
    }
}
