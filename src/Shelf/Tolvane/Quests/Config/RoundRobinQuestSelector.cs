using Tolvane.Core;
using Tolvane.Players;

namespace Tolvane.Quests.Config;

/// <summary>One a day in turn, counted from the installation: the same for every draw of a day.</summary>
public sealed class RoundRobinQuestSelector : QuestSelector
{
    public override SingleQuest? GetNextQuest() =>
        Quests.Count == 0 ? null : Quests[DependencyProvider.Get<UserDataHandler>().GetDaysSinceInstall() % Quests.Count];
}
