using SkiaSharp;

namespace Numora.Look.Styles;

/// <summary>How cells of the board look. Lengths and text sizes are shares of the cell.</summary>
internal sealed record CellStyle(
    float Inset,
    float Radius,
    float Foot,
    float BedOut,
    float BedRadius,
    IReadOnlyList<float> Number,
    IReadOnlyList<float> NumberLarge,
    float ResultNumber,
    float ResultNumberLarge,
    SignStyle Sign,
    SignStyle SignLarge,
    IReadOnlyDictionary<CellLook, CellColours> States)
{
    /// <summary>The text colour of correct cells, which also marks what is done or paid outside the board.</summary>
    public SKColor CorrectInk => States[CellLook.Correct].Text!.Value;
}

internal sealed record SignStyle(float Size, float Divide, float Times, float TimesStretch);

internal enum CellLook
{
    Given,
    Symbol,
    Empty,
    Selected,
    Filled,
    Correct,
    Wrong,
    Hint,
    HintCorrect,
    HintWrong,
    Result,
    SymbolCorrect,
    SymbolWrong,

    /// <summary>The light of a solved board is on it.</summary>
    Lit,
    SymbolLit,
}

/// <summary>The colours of a state; what a state does not have stays null.</summary>
internal sealed record CellColours(
    Tone? Face = null,
    SKColor? Foot = null,
    SKColor? Text = null,
    SKColor? Border = null,
    SKColor? Rim = null,
    SKColor? Mark = null,
    SKColor? Glow = null,
    bool Dash = false);

/// <summary>Tiles in the rack. Lengths are shares of the tile, the gap is in canvas units.</summary>
internal sealed record TileStyle(
    float LiftedScale, float Face, float Radius, float Foot, float Number, int PerRow, float Gap);
