using System.Numerics;
using Engine.Running;

namespace Engine.Hosting.Headless;

/// <summary>Where and when a game without a window begins.</summary>
public sealed record HeadlessOptions
{
    public DateTimeOffset Start { get; init; } = new(2026, 3, 5, 12, 0, 0, TimeSpan.Zero);

    public TimeZoneInfo Zone { get; init; } = TimeZoneInfo.Utc;

    /// <summary>Two letters: the same on every machine. Where the game has to ask something first, it waits for an answer.</summary>
    public string Country { get; init; } = "US";

    /// <summary>The drawing surface in pixels.</summary>
    public Vector2 Size { get; init; } = new(1179, 2556);

    /// <summary>The player's folder; a fresh one that goes with the game when not given.</summary>
    public string? DataFolder { get; init; }

    /// <summary>The program's own content when not given.</summary>
    public string? ContentFolder { get; init; }

    /// <summary>Where failures go; kept in <see cref="HeadlessGame.Errors"/> when not given.</summary>
    public IErrorSink? Errors { get; init; }
}
