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
}
