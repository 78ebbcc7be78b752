using System.Globalization;

namespace Tolvane.Telemetry;

/// <summary>Which steps of ad revenue a player has reached, written as in "0_50".</summary>
internal static class AdRevenueLadder
{
    private const float RelativeTolerance = 1e-6f;
    private const float SmallestTolerance = float.Epsilon * 8;

    /// <summary>Above the top only the top counts, with "_plus" behind it.</summary>
    public static IEnumerable<string> Reached(IReadOnlyList<AdsLtvEvent> bands, double revenue)
    {
        if (bands.Count == 0)
            return [];
        return revenue > bands[^1].EndValue ? [TextOf(bands[^1].EndValue) + "_plus"] : bands.SelectMany(band => Steps(band, revenue));
    }

    private static IEnumerable<string> Steps(AdsLtvEvent band, double revenue)
    {
        if (band.StepValue <= 0)
            yield break;
        for (var value = band.StartValue; IsWithin(value, band.EndValue) && revenue >= value; value += band.StepValue)
            yield return TextOf(value);
    }

    /// <summary>Sums of the steps' lengths may miss the end of the last one by a hair.</summary>
    private static bool IsWithin(float value, float end) =>
        value <= end || value - end < Math.Max(RelativeTolerance * Math.Max(Math.Abs(value), Math.Abs(end)), SmallestTolerance);

    private static string TextOf(float value) => Math.Round(value, 2).ToString("F2", CultureInfo.InvariantCulture).Replace('.', '_');
}
