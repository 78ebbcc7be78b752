using Tolvane.Screens;

namespace Numora.Daily.Levels;

/// <param name="uiManager">Counts the mistakes that a film makes good.</param>
/// <param name="currentLevel">From 1.</param>
internal sealed class DcGameOverPopupData(DailyChallengeUIManager uiManager, int currentLevel) : ZumScreenData
{
    public DailyChallengeUIManager DailyChallengeUIManager { get; } = uiManager;

    public int CurrentLevel { get; } = currentLevel;
}
