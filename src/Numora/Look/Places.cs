using Numora.Landscapes;

namespace Numora.Look;

/// <summary>Landscapes of features that have a home of their own, whatever the chapter.</summary>
internal static class Places
{
    public static Chapter Duels { get; } = new("Duels", Land.Peaks, Hour.Sunset, Landmark.None, 205);

    public static Chapter Race { get; } = new("Race", Land.Dunes, Hour.Golden, Landmark.Tent, 40);
}
