using Engine.Scene;
using Engine.Timing;
using Numora.Constants;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Quests;
using Tolvane.Screens;

namespace Numora.Quests;

/// <summary>The day's quests in a card. Without quests it is not there.</summary>
internal sealed class DailyQuestBox : Component
{
    private const float BetweenRows = 1;

    private readonly List<DailyQuestsOutroItemUI> _currentChallenges = [];

    /// <summary>Set by the layout, as the following.</summary>
    public required Template<DailyQuestsOutroItemUI> QuestItem { get; init; }

    public required Node TaskHolder { get; init; }

    /// <summary>Shows the quests as the player last saw them, and then what the level has changed.</summary>
    public void Initialize()
    {
        Node.SetActive(QivDailyQuestsMechanic.Current is { CurrentQuests.Count: > 0 });
        if (QivDailyQuestsMechanic.Current is not { } mechanic || !Node.ActiveSelf)
            return;

        CreateTasks(mechanic);
        PlayRowFeedbacks().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    /// <summary>The player does not want to wait for the rows.</summary>
    public void SetEndState() => _currentChallenges.ForEach(row => row.SetProgressTextEndState());

    public void FireTracking(string step) =>
        DialogTrack.AddPlain(ScreenManager.GetCurrentScreen(), GameTrackingConstants.TRACK_DAILY_QUEST, step);

    private void CreateTasks(QivDailyQuestsMechanic mechanic)
    {
        foreach (var (index, quest) in mechanic.CurrentQuests.Index())
        {
            var row = QuestItem.Create(TaskHolder);
            row.Initialize(quest, index, mechanic, FireTracking);
            row.SetCurrentText(Math.Min(quest.LastSeenProgress, quest.TargetProgress));
            _currentChallenges.Add(row);
        }
    }

    private async Task PlayRowFeedbacks()
    {
        foreach (var row in _currentChallenges.Where(row => row.QuestInfo.LastSeenProgress != row.QuestInfo.CurrentProgress).ToList())
        {
            await Delay.Seconds(BetweenRows);
            if (!this.Alive())
                return;

            row.PlayFeedback();
        }

        SetEndState();
    }
}
