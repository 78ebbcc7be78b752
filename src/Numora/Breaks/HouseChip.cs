using Engine.Scene;
using Numora.Look;
using Numora.Look.Widgets;

namespace Numora.Breaks;

/// <summary>"House message": whoever speaks here says who it is.</summary>
internal static class HouseChip
{
    private const float Width = 330;
    private const float Height = 58;
    private const float Margin = 24;

    /// <summary>In the upper left corner of a window.</summary>
    public static void Make(Node window)
    {
        var chip = Surfaces.On(new Node("Chip", window), Parts.Chip).Node;
        chip.Rect.Place(new(0, 1), new(Margin + Width / 2, -Margin - Height / 2), new(Width, Height));
        Texts.Centred(chip, "House message", Lettering.Label(32, Theme.Style.Colour.Porcelain), 0, Height / 2, Width - 40);
    }
}
