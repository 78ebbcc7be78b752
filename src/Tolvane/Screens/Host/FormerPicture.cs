using Engine.Drawing;
using Engine.Hosting;
using Engine.Motion;
using Engine.Scene;
using SkiaSharp;

namespace Tolvane.Screens.Host;

/// <summary>
/// The last picture of a screen that has gone, fading over the one that took its place. It keeps no touch from it.
/// </summary>
internal sealed class FormerPicture : Component
{
    private SKImage? _picture;

    /// <summary>Call before the change is drawn.</summary>
    /// <param name="host">In front of everything that changes.</param>
    public static void Fade(Node host, float seconds)
    {
        if (GameHost.Require().Renderer.Copy() is not { } picture) return;

        var node = Node.Filling("Former", host);
        node.Add(new FormerPicture { _picture = picture });
        var image = node.Add(new RawImage { Texture = picture, TextureArea = ScreenCapture.AreaOf(node.Rect), CoversSides = true, RaycastTarget = false });
        Tween.Alpha(image, 0, seconds).OnComplete(() => node.Destroy());
    }

    protected override void OnDestroyed() => _picture?.Dispose();
}
