using SkiaSharp;

namespace Numora.Look.Styles;

/// <summary>The colours of a raised part: face from top to bottom, foot below it, light line on top.</summary>
internal sealed record PartColours(Tone Face, SKColor Foot, SKColor Light, SKColor Text);

internal sealed record QuietColours(SKColor Text);

internal sealed record ButtonStyle(
    float Foot,
    PartColours Jade,
    PartColours Honey,
    PartColours Porcelain,
    PartColours Lilac,
    PartColours Sky,
    PartColours Coral,
    QuietColours Quiet,
    PartColours Disabled,
    float Press)
{
    public PartColours this[ButtonKind kind] => kind switch
    {
        ButtonKind.Jade => Jade,
        ButtonKind.Honey => Honey,
        ButtonKind.Porcelain => Porcelain,
        ButtonKind.Lilac => Lilac,
        ButtonKind.Sky => Sky,
        ButtonKind.Coral => Coral,
        _ => throw new ArgumentOutOfRangeException(nameof(kind), kind, null),
    };
}

/// <summary>What bars and rings are filled with, from the light colour to the deep one.</summary>
internal sealed record ProgressStyle(
    Tone Fill, Tone Water, Tone Gold, Tone Piece);
