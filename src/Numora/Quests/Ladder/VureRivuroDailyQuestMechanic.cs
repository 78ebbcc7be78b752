using Tolvane.Core;
using Tolvane.Quests;

namespace Numora.Quests;

/// <summary>The rungs of the ladder: each is a quest, and all of them count the same equations.</summary>
internal sealed class VureRivuroDailyQuestMechanic : DailyQuestsMechanic
{
    /// <summary>Null where the game has no ladder.</summary>
    public static VureRivuroDailyQuestMechanic? Current =>
        DependencyProvider.Get<QuestsManager>().GetQuestsMechanic(GameQuestsFeatureEnum.VureRivuroQuest) as VureRivuroDailyQuestMechanic;

    /// <summary>Rungs whose rewards wait, when last counted.</summary>
    public int UnclaimedQuestsCount { get; private set; }

    /// <summary>Equations to the next rung; 0 at the top.</summary>
    public int MissingProgress => GetCurrentQuestIndex() is >= 0 and var index
        ? QuestsFileHandler.GetQuestData(index).QuestTarget - QuestsFileHandler.GetQuestData(index).QuestProgress
        : 0;

    public override async Task Initialize()
    {
        await base.Initialize();
        SetUnclaimedQuestsCount();
    }

    /// <summary>The first rung that is not reached; -1 at the top.</summary>
    public int GetCurrentQuestIndex() => QuestsFileHandler.GetQuestsData().FindIndex(quest => quest.QuestProgress < quest.QuestTarget);

    /// <summary>Counts anew what can be claimed.</summary>
    public void SetUnclaimedQuestsCount() => UnclaimedQuestsCount = QuestsFileHandler.GetQuestsData().Count(quest => quest.IsCompleted());

    /// <summary>What the rung below asked for; 0 for the first one.</summary>
    public int GetStartOf(int index) => index <= 0 ? 0 : QuestsFileHandler.GetQuestData(index - 1).QuestTarget;

    /// <summary>What was not claimed goes with the day.</summary>
    protected override void ResetQuests()
    {
        base.ResetQuests();
        SetUnclaimedQuestsCount();
    }
}
