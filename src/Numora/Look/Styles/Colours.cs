/*
 * Holds the named colours and light-surface tints that the style sheet is parsed into.
 */
using SkiaSharp;

namespace Numora.Look.Styles;

/// <summary>
/// The parser requires each constructor parameter and rejects unknown names, so adding or renaming
/// one needs the same change in the sheet. Equality is by value, which lets parts that hold these
/// colours share pictures.
/// </summary>
internal sealed record Colours(
    SKColor Ink,
    SKColor InkSoft,
    SKColor Porcelain,
    SKColor Cream,
    SKColor Biscuit,
    SKColor BiscuitDeep,
    SKColor Plum,
    SKColor PlumLight,
    SKColor PlumDeep,
    SKColor Jade,
    SKColor JadeDeep,
    SKColor JadeLight,
    SKColor Honey,
    SKColor HoneyDeep,
    SKColor HoneyLight,
    SKColor Coral,
    SKColor CoralDeep,
    SKColor CoralLight,
    SKColor Lilac,
    SKColor LilacDeep,
    SKColor LilacLight,
    SKColor Sky,
    SKColor SkyDeep,
    SKColor SkyLight,
    SKColor DisabledFace,
    SKColor DisabledText);

/// <summary>Quiet fills on light surfaces.</summary>
internal sealed record Tints(SKColor PlumOnLight, SKColor DoneRow, SKColor FutureDay, SKColor TrackOnLight);
