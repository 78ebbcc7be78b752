namespace Numora.Race;

/// <summary>What the button of the desert race shows. Telemetry carries the names, in small letters.</summary>
internal enum DesertRaceIconState
{
    Timer = 0,
    Start = 1,
    Finished = 2,
    Claim = 3,
}
