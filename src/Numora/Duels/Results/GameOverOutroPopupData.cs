using Numora.Duels.Match;
using Numora.Duels.Opponents;
using Numora.Quests;
using Tolvane.Screens;

namespace Numora.Duels.Results;

/// <param name="before">Where the player stood before this duel.</param>
/// <param name="timeElapsed">As it is shown.</param>
internal sealed class GameOverOutroPopupData(
    bool playerWon, string playerName, BattleModeOpponentData opponentData, BattleModeGameOverResult before, DuelScore score,
    string timeElapsed, QuestReport quests) : ZumScreenData
{
    /// <summary>Equations that may be missing where it was close.</summary>
    private const int Few = 3;

    public string Title => PlayerWon ? "You won!" : Score.TotalScore - Score.PlayerScore <= Few ? "So close!" : "Next time!";

    public bool PlayerWon { get; } = playerWon;

    public string PlayerName { get; } = playerName;

    public BattleModeOpponentData OpponentData { get; } = opponentData;

    public BattleModeGameOverResult Before { get; } = before;

    public DuelScore Score { get; } = score;

    public string TimeElapsed { get; } = timeElapsed;

    public QuestReport Quests { get; } = quests;
}
