using Numora.Look.Styles;
using SkiaSharp;

namespace Numora.Look.Widgets;

/// <summary>
/// How a text is written: voice, size and colour. The methods name the voices of the style sheet; without a colour the
/// text is ink on a light surface.
/// </summary>
internal readonly record struct Lettering(Voice Voice, float Size, SKColor Colour)
{
    /// <summary>Figures all equally wide, so that a counter never jumps.</summary>
    public bool EvenFigures { get; init; }

    /// <summary>Keeps the text readable on a landscape.</summary>
    public bool Outlined { get; init; }

    /// <summary>Buttons, plaques, headings.</summary>
    public static Lettering Display(float size, SKColor? colour = null) => new(Theme.Style.Type.Display, size, colour ?? Ink);

    /// <summary>Titles on a landscape, porcelain with a plum outline.</summary>
    public static Lettering Scene(float size, SKColor? colour = null) =>
        new(Theme.Style.Type.Scene, size, colour ?? Theme.Style.Colour.Porcelain) { Outlined = true };

    /// <summary>Pills, badges, timers: figures that change in place.</summary>
    public static Lettering Count(float size, SKColor? colour = null) =>
        new(Theme.Style.Type.Count, size, colour ?? Theme.Style.Colour.Porcelain) { EvenFigures = true };

    /// <summary>Rows, chips, names.</summary>
    public static Lettering Label(float size, SKColor? colour = null) => new(Theme.Style.Type.Label, size, colour ?? Ink);

    /// <summary>Sentences and second lines.</summary>
    public static Lettering Text(float size, SKColor? colour = null) => new(Theme.Style.Type.Text, size, colour ?? Ink);

    /// <summary>Numbers on cells and tiles.</summary>
    public static Lettering Number(float size, SKColor? colour = null) =>
        new(Theme.Style.Type.Number, size, colour ?? Ink) { EvenFigures = true };

    private static SKColor Ink => Theme.Style.Colour.Ink;
}
