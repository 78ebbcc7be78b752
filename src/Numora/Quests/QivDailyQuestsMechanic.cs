using System.Globalization;
using Numora.Constants;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Quests;
using Tolvane.Quests.Saving;
using Tolvane.Tracking;

namespace Numora.Quests;

/// <summary>The quests of the day, and the days in a row on which all of them were done.</summary>
internal sealed class QivDailyQuestsMechanic : DailyQuestsMechanic
{
    private readonly GameDailyQuestsFileHandler _file = new();

    /// <summary>Null where the game has no such quests.</summary>
    public static QivDailyQuestsMechanic? Current =>
        DependencyProvider.Get<QuestsManager>().GetQuestsMechanic(GameQuestsFeatureEnum.DailyQuest) as QivDailyQuestsMechanic;

    public override QuestsFileHandler QuestsFileHandler => _file;

    /// <summary>Date and time as telemetry writes them.</summary>
    public static string TrackTime => CommonUtil.GetCurrentTimeDateTime().ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture);

    public int GetCurrentStreak() => _file.CurrentStreak;

    /// <summary>Where all quests of the day are done, the streak grows, once a day; answers whether it did.</summary>
    public bool TryIncrementStreakIfAllCompleted()
    {
        var quests = QuestsFileHandler.GetQuestsData();
        return quests.TrueForAll(quest => quest.QuestStatus != SingleQuestStatus.InProgress)
            && quests.Exists(quest => quest.QuestStatus == SingleQuestStatus.CompletedAndNotSeen)
            && IncrementStreak();
    }

    public bool IncrementStreak()
    {
        if (_file.HasStreakBeenIncrementedToday())
            return false;

        _file.IncrementStreak();
        SendTracking(GameTrackingConstants.TRACK_DQ_STREAK);
        return true;
    }

    public void SendTracking(string trackP) => Track.AddTracking(
        TrackingConstants.TRACK_LOCAL, trackP, TrackTime, DescribeQuest(0), DescribeQuest(1), DescribeQuest(2), $"{GetCurrentStreak()}");

    private string DescribeQuest(int index)
    {
        if (index >= CurrentQuests.Count)
            return "";

        var quest = GetSingleQuestDetailedInfo(index);
        return $"dq_{index + 1}_{quest.QuestType.Value}_{quest.TargetProgress}_{quest.CurrentProgress}";
    }
}
