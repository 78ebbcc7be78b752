/*
 * Lays out a row of a name and four bars, built once by Make. Show then only swaps the text and
 * the part of each bar, so it can be called again for another level.
 */
using Engine.Scene;
using Numora.Look.Painters;
using SkiaSharp;
using Tolvane.Localisation;

namespace Numora.Look.Widgets;

/// <summary>Names a level's difficulty and shows it as one to four honey bars.</summary>
internal sealed class DifficultyChip : Component
{
    private const int Bars = 4;
    private const float BarWidth = 12;
    private const float BarHeight = 28;
    private const float BarStep = 19;

    private readonly List<PartView> _bars = [];
    private VelkoText _name = null!;

    /// <param name="left">Where the chip begins, from the parent's left edge.</param>
    public static DifficultyChip Make(Node parent, float left, float y)
    {
        var row = Plates.Row(parent, Parts.Chip, 0, y, spacing: 20);
        row.Name = "Difficulty";
        // Replaces the place given by the row: the left end is held at the given distance, so a
        // longer name makes the chip grow to the right.
        row.Rect.AnchorMin = row.Rect.AnchorMax = new(0, 1);
        row.Rect.Pivot = new(0, 0.5f);
        row.Rect.AnchoredPosition = new(left, -y);
        return row.Add<DifficultyChip>(chip => chip.Build());
    }

    /// <summary>
    /// Level 3 lights the first three bars; zero or less lights none, and more than four lights
    /// all.
    /// </summary>
    public void Show(string name, int level)
    {
        _name.SetText(name);
        for (var i = 0; i < Bars; i++)
            _bars[i].Part = Bar(i < level);
    }

    private void Build()
    {
        _name = Texts.Centred(Node, "", Lettering.Label(38, Theme.Style.Colour.Porcelain), 0, 0, 200);
        var bars = new Node("Bars", Node);
        bars.Rect.SizeDelta = new(0, BarHeight);
        // Reserves 3 * 19 + 12 = 69, which the bars fill exactly with centres at -28.5, -9.5, 9.5
        // and 28.5.
        Plates.Keep(bars, (Bars - 1) * BarStep + BarWidth);
        for (var i = 0; i < Bars; i++)
            _bars.Add(Surfaces.Part(bars, Bar(false), (i - (Bars - 1) / 2f) * BarStep, BarHeight / 2, BarWidth, BarHeight));
    }

    private static FlatPart Bar(bool lit) =>
        new(lit ? Theme.Style.Colour.Honey : new SKColor(0x7F, 0x72, 0xA6));
}
