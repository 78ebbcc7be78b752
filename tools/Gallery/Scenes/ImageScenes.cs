/*
 * Three pages show how images are drawn: Images varies fit, tint and fill, Masks cuts children off
 * at a window's edge, and Groups fades whole branches. Positions are relative to the parent node,
 * so what is placed in a window or group moves with it.
 */
using Engine.Drawing;
using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;
using SkiaSharp;

namespace Gallery.Scenes;

/// <summary>How pictures fill their rectangles, and what masks leave of them.</summary>
internal static class ImageScenes
{
    public static GalleryScene[] List { get; } = [new("images", Images), new("masks", Masks), new("groups", Groups)];

    private static void Images(Node page)
    {
        Surfaces.Art(page, "chapter-token", -350, 260, 300);
        Surfaces.Art(page, "trophy", 0, 260, 300, 150);
        // Same 300 by 150 box as the trophy before it, but with PreserveAspect off, so the two can
        // be compared.
        Surfaces.Art(page, "trophy", 350, 260, 300, 150).PreserveAspect = false;
        Surfaces.Art(page, "settings", -350, 560, 200, Theme.Style.Colour.Coral);
        Surfaces.Art(page, "coin", 0, 560, 200).Colour = new SKColor(255, 255, 255, 90);
        Surfaces.Art(page, "coin", 350, 560, 200).Colour = new SKColor(120, 200, 255);
        for (var i = 0; i < 4; i++)
        {
            var image = Surfaces.Art(page, "sun-pin", -390 + i * 260, 880, 220);
            image.Type = ImageType.Filled;
            (image.FillMethod, image.FillAmount) = i switch
            {
                0 => (FillMethod.Horizontal, 0.4f),
                1 => (FillMethod.Vertical, 0.6f),
                2 => (FillMethod.Radial360, 0.3f),
                _ => (FillMethod.Radial360, 0.85f),
            };
        }

        var plain = new Node("Plain", page);
        plain.Rect.Top(0, 1140, 900, 90);
        plain.Add<Image>(image => image.Colour = Theme.Style.Colour.Jade);
    }

    private static void Masks(Node page)
    {
        var window = new Node("Window", page);
        window.Rect.Top(0, 400, 800, 500);
        window.Add<RectMask>(mask => mask.Radius = 80);
        Surfaces.Art(window, "trophy", 300, 450, 600);
        Surfaces.Part(window, Parts.Card(), -300, 100, 500, 300);
        // Centred at 380, 40 with a size of 200, the coin overhangs the window's right and top
        // edges; with Maskable off it escapes the mask.
        var free = Surfaces.Art(window, "coin", 380, 40, 200);
        free.Maskable = false;
        var inner = new Node("Inner", window);
        // A turned mask inside the window's mask; the 320 picture is larger than this 300 by 160
        // opening, so the cut shows.
        inner.Rect.Top(-200, 380, 300, 160);
        inner.Rect.RotationZ = 15;
        inner.Add<RectMask>();
        Surfaces.Art(inner, "sun-pin", 0, 80, 320);
    }

    private static void Groups(Node page)
    {
        for (var i = 0; i < 4; i++)
        {
            var group = new Node("Group", page);
            group.Rect.Top(0, 260 + i * 320, 900, 260);
            group.Add<CanvasGroup>(canvas =>
            {
                // Alphas of 1, 0.65 and 0.3; the formula would give -0.05 for the fourth, which
                // gets 0.1 in a disabled group, so any fading there would show.
                canvas.Alpha = i == 3 ? 0.1f : 1 - i * 0.35f;
                canvas.Enabled = i != 3;
            });
            Surfaces.Part(group, Parts.Card(60), 0, 130, 900, 240);
            Surfaces.Art(group, "coin", -300, 130, 160);
            // The percentage repeats the alpha formula, 65 for 0.65, so change them together.
            Texts.Centred(group, i == 3 ? "group switched off" : $"alpha {100 - i * 35}", Lettering.Display(60), 100, 130, 500).Raw();
        }
    }
}
