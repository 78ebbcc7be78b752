using Engine.Drawing;
using Engine.Scene;
using SkiaSharp;

namespace Numora.Look.Widgets;

/// <summary>Gives a text or glyph on a button the colour that belongs to the button's kind and state.</summary>
internal sealed class ButtonInk : Component
{
    private const float FadedPicture = 0.45f;

    /// <summary>The glyph's name, where the node shows one; pictures in their own colours only fade.</summary>
    public string? Glyph { get; init; }

    public void Show(SKColor ink, bool off)
    {
        if (Node.Get<Graphic>() is not { } graphic)
            return;

        if (graphic is not Image image)
            graphic.Colour = ink;
        else if (Glyph != null)
            image.Sprite = Theme.Art(Glyph, ink);
        else
            image.Alpha = off ? FadedPicture : 1;
    }
}
