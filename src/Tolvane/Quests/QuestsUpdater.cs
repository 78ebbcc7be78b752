using Tolvane.Core;

namespace Tolvane.Quests;

/// <summary>Where play reports what quests may count.</summary>
public static class QuestsUpdater
{
    public static void UpdateProgress(QuestProgressRequest request) =>
        DependencyProvider.Get<QuestsManager>().UpdateQuestProgress(request);
}
