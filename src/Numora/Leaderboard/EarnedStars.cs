using Tolvane.Leaderboards;

namespace Numora.Leaderboard;

/// <summary>What a board brought for the weekly league.</summary>
/// <param name="Before">The rows before any of them counted.</param>
/// <param name="Counted">Counted when the board was solved.</param>
/// <param name="Total">With what a video has added.</param>
internal sealed record EarnedStars(List<LeaderboardPanelData> Before, int Counted, int Total)
{
    public int Extra => Total - Counted;
}
