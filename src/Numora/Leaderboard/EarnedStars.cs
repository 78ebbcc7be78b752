using Tolvane.Leaderboards;

namespace Numora.Leaderboard;

/// <summary>What a board brought for the weekly league, where it counts already.</summary>
/// <param name="Before">The rows before any of them counted.</param>
/// <param name="Total">With what a video has added.</param>
internal sealed record EarnedStars(List<LeaderboardPanelData> Before, int Total);
