namespace Tolvane.Leaderboards;

/// <summary>One row of a leaderboard.</summary>
public sealed record LeaderboardPanelData
{
    public required bool IsCurrentPlayer { get; init; }

    /// <summary>From 1.</summary>
    public required int Position { get; init; }
}
