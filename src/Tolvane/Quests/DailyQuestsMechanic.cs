using Tolvane.Common;
using Tolvane.Quests.Saving;

namespace Tolvane.Quests;

/// <summary>A set for each day, from midnight to midnight.</summary>
public class DailyQuestsMechanic : GenericQuestsMechanic
{
    public override QuestsFileHandler QuestsFileHandler { get; } = new DailyQuestsFileHandler();

    public override bool IsFeatureUnlocked => true;

    private static DateTime Today => CommonUtil.GetCurrentTimeDateTime().Date;

    /// <summary>A day is the local date: neither flights nor a clock that was put right make it longer or shorter.</summary>
    protected override bool CanResetQuests()
    {
        var data = QuestsFileHandler.QuestsDataObject;
        return (data.QuestDay ?? CommonUtil.ConvertTimestampToDateTime(data.QuestEndTimestamp).Date) != Today;
    }

    protected override void ResetQuests()
    {
        base.ResetQuests();
        QuestsFileHandler.QuestsDataObject.QuestDay = Today;
    }

    protected override long GetNextQuestStartTimestamp() => CommonUtil.GetStartOfDayTimestamp();

    protected override long GetNextQuestEndTimestamp() =>
        CommonUtil.ConvertToTimestamp(Today.AddDays(1)) - 1;
}
