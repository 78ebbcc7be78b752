using Numora.Landscapes;

namespace Numora.Look;

/// <summary>Landscapes that stand for something else than a chapter.</summary>
internal static class Places
{
    /// <summary>Behind the name of the game while it starts.</summary>
    public static Chapter Start { get; } = new("Start", Land.Meadow, Hour.FirstLight, Landmark.Cottage, 3);

    public static Chapter Duels { get; } = new("Duels", Land.Peaks, Hour.Sunset, Landmark.None, 205);

    public static Chapter SpecialPack => Theme.Chapter(4) with { Landmark = Landmark.None };

    public static Chapter PremiumPack => Theme.Chapter(49);

    public static Chapter NoAds => Theme.Chapter(18);

    public static Chapter Race { get; } = new("Race", Land.Dunes, Hour.Golden, Landmark.Tent, 40);
}
