using SkiaSharp;

namespace Numora.Landscapes;

/// <summary>The colours that a land has by itself, before the hour lights them.</summary>
internal sealed record LandColours(
    SKColor Ground,
    SKColor Deep,
    IReadOnlyList<SKColor> Leaf,
    SKColor Rock,
    SKColor Water,
    IReadOnlyList<SKColor> Bloom);
