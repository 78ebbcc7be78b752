using Tolvane.Common;
using Tolvane.Quests.Saving;

namespace Tolvane.Quests;

/// <summary>A set for each day, from midnight to midnight.</summary>
public class DailyQuestsMechanic : GenericQuestsMechanic
{
    public override QuestsFileHandler QuestsFileHandler { get; } = new DailyQuestsFileHandler();

    public override bool IsFeatureUnlocked => true;

    protected override long GetNextQuestStartTimestamp() => CommonUtil.GetStartOfDayTimestamp();

    protected override long GetNextQuestEndTimestamp() =>
        CommonUtil.ConvertToTimestamp(CommonUtil.GetCurrentTimeDateTime().Date.AddDays(1)) - 1;
}
