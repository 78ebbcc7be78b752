using Tolvane.Leaderboards;
using Tolvane.Screens;

namespace Numora.Leaderboard;

/// <param name="oldPanels">The rows before the stars of the level.</param>
/// <param name="newPanels">The rows after them.</param>
internal sealed class GameOverLeaderBoardPopupData(
    List<LeaderboardPanelData> oldPanels, List<LeaderboardPanelData> newPanels, int starsCollected) : ZumScreenData
{
    public List<LeaderboardPanelData> OldPanels { get; } = oldPanels;

    public List<LeaderboardPanelData> NewPanels { get; } = newPanels;

    public int StarsCollected { get; } = starsCollected;

    /// <summary>Of a leaderboard that may be over when it is shown. Local time.</summary>
    public DateTime End { get; init; }
}
