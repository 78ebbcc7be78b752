using Engine.Drawing;
using Engine.Hosting;
using Engine.Layout;
using Engine.Scene;
using Engine.Typography;
using SkiaSharp;

namespace Engine.Tests;

public sealed class DrawingTests : IDisposable
{
    private readonly GameHost _host = new(new HostOptions { Headless = true });
    private readonly Node _scene;

    public DrawingTests() => _scene = _host.Stage.AddScene("Test").Node;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Later_canvases_cover_earlier_ones_and_groups_fade_what_is_below_them()
    {
        var overlay = Box("Overlay", SKColors.Blue, 0, 100, 200, 200);
        overlay.Add<Canvas>(canvas => canvas.SortingOrder = 5);
        Box("Red", SKColors.Red, 0, 100, 200, 200);
        var faded = Box("Faded", SKColors.White, 0, 500, 200, 200);
        faded.Add<CanvasGroup>(group => group.Alpha = 0.5f);

        var picture = Draw();

        Assert.Equal(SKColors.Blue, picture.GetPixel(589, 100));
        Assert.Equal(128, picture.GetPixel(589, 500).Red, 2d);
        Assert.Equal(SKColors.Black, picture.GetPixel(589, 900));
    }

    private Node Box(string name, SKColor colour, float x, float y, float width, float height)
    {
        var node = new Node(name, _scene);
        node.Rect.Top(x, y, width, height);
        node.Add<Image>(image => image.Colour = colour);
        return node;
    }

    private SKBitmap Draw()
    {
        _host.Step(0.02);
        using var picture = _host.Renderer.Capture();
        return SKBitmap.FromImage(picture);
    }
}
