namespace Numora.Landscapes;

/// <summary>All hours and lands, from the style sheet.</summary>
internal sealed record Palette(
    IReadOnlyDictionary<Hour, HourLight> Hours,
    IReadOnlyDictionary<Land, LandColours> Lands);
