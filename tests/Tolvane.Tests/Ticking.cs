/*
 * Replaces the clock with one whose only movable figure is SecondsPlayed, returned as the time
 * spent in game, while both start times stay 0.
 */
using Tolvane.Timing;

namespace Tolvane.Tests;

/// <summary>Drives timed events, and has no sessions.</summary>
internal sealed class Ticking : TimeManager
{
    public long SecondsPlayed { get; set; }

    public override long SecondsSinceGameStart => 0;

    public override Task Initialize() => Task.CompletedTask;

    public override long GetSessionStartTime() => 0;

    public override long GetTimeSpentInGame() => SecondsPlayed;
}
