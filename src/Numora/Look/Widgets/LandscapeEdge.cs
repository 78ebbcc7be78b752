using Engine.Drawing;
using Engine.Scene;
using Engine.Widgets;
using SkiaSharp;

namespace Numora.Look.Widgets;

/// <summary>
/// The upper end of a list that lies on a landscape: what scrolls out there fades into it. Only this strip is drawn as a
/// layer of its own, and only while something lies beyond it.
/// </summary>
internal sealed class LandscapeEdge : Component
{
    private const float Height = 90;

    private static readonly Sprite Clearing = Sprite.Painted("Clearing", new(16, Height), static (canvas, size) =>
    {
        using var shader = SKShader.CreateLinearGradient(
            default, new SKPoint(0, size.Y), [SKColors.White, SKColors.White.WithAlpha(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawPaint(paint);
    });

    private Node _landscape = null!;
    private Node _copy = null!;
    private ScrollView _list = null!;
    private CanvasGroup _group = null!;

    /// <param name="list">Its upper end.</param>
    /// <param name="landscape">What lies behind it.</param>
    public static void Make(ScrollView list, Backdrop landscape)
    {
        var node = new Node("Edge", list.Node);
        node.Rect.TopStrip(0, Height);
        node.Add<SpriteMask>(mask => mask.Sprite = Clearing);
        var copy = Node.Point("Behind", node);
        landscape.CopyTo(copy);
        node.Add(new LandscapeEdge
        {
            _landscape = landscape.Node,
            _copy = copy,
            _list = list,
            _group = node.Add<CanvasGroup>(group => (group.Alpha, group.BlocksRaycasts) = (0, false)),
        });
    }

    protected override void OnUpdate()
    {
        _copy.Rect.SizeDelta = _landscape.Rect.Size;
        _copy.Rect.Position = _landscape.Rect.Position;
        _group.Alpha = Math.Clamp(_list.Content.Rect.AnchoredPosition.Y / Height, 0, 1);
    }
}
