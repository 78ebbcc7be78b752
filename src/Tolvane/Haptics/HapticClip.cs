namespace Tolvane.Haptics;

/// <summary>A vibration that was composed, point by point.</summary>
public sealed record HapticClip(string Name, IReadOnlyList<HapticPoint> Points);

/// <param name="Time">Seconds from the start.</param>
/// <param name="Amplitude">0 to 1.</param>
/// <param name="Frequency">0, dull, to 1, sharp.</param>
public readonly record struct HapticPoint(float Time, float Amplitude, float Frequency);
