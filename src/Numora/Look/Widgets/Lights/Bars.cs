using System.Numerics;
using Engine.Drawing;
using Engine.Scene;
using Engine.Widgets;
using Numora.Look.Painters;
using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Widgets;

/// <summary>Progress bars. The value of the slider runs from 0 to 1.</summary>
internal static class Bars
{
    private const float Margin = 4;

    /// <param name="fill">One of <see cref="ProgressStyle"/>: water, gold, piece.</param>
    /// <param name="onLight">On a card the track is pale, on a landscape plum.</param>
    public static Slider Make(Node parent, Tone fill, float x, float y, float width, float height, bool onLight = false)
    {
        var track = Surfaces.Part(parent, Parts.BarTrack(onLight), x, y, width, height).Node;
        track.Name = "Bar";
        var inner = height - 2 * Margin;
        // The fill is a whole pill longer than its share of this room, so that its ends stay round at any value.
        var room = new Node("Room", track);
        room.Rect.Fill(left: Margin, top: Margin, right: Margin + inner, bottom: Margin);
        var filled = Fill(room, fill, inner);
        var slider = track.Add<Slider>(slider => slider.Fill = filled);
        slider.ValueChanged += _ => filled.SetActive(slider.Share > 0);
        filled.SetActive(false);
        return slider;
    }

    private static Node Fill(Node room, Tone colours, float height)
    {
        var node = new Node("Fill", room);
        node.Rect.AnchorMin = Vector2.Zero;
        node.Rect.AnchorMax = new Vector2(0, 1);
        node.Rect.Pivot = new Vector2(0, 0.5f);
        node.Rect.SizeDelta = new Vector2(height, 0);
        node.Rect.AnchoredPosition = Vector2.Zero;
        node.Add<Image>(image =>
        {
            image.Sprite = Theme.Current.Pictures.Find(new BarFillPart(colours), new SKSize(3 * height, height));
            image.Type = ImageType.Sliced;
            image.Border = new SKRect(height / 2, 0, height / 2, 0);
            image.RaycastTarget = false;
        });
        return node;
    }
}
