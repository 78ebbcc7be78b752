namespace Numora.BonusPuzzle.Equations;

/// <summary>Telemetry knows them by these names.</summary>
internal enum DifficultyMode
{
    Easy = 0,
    Medium = 1,
    Hard = 2,
}
