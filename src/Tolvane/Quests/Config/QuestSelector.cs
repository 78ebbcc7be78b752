using Tolvane.Core;
using Tolvane.Players;

namespace Tolvane.Quests.Config;

/// <summary>Picks one of the quests of a place.</summary>
public abstract class QuestSelector
{
    protected IReadOnlyList<SingleQuest> Quests { get; private set; } = [];

    public virtual void Initialize(IReadOnlyList<SingleQuest> quests) => Quests = quests;

    /// <summary>Null where there is none.</summary>
    public abstract SingleQuest? GetNextQuest();
}

public sealed class FirstQuestSelector : QuestSelector
{
    public override SingleQuest? GetNextQuest() => Quests.FirstOrDefault();
}

/// <summary>One a day in turn, counted from the installation: the same for every draw of a day.</summary>
public sealed class RoundRobinQuestSelector : QuestSelector
{
    public override SingleQuest? GetNextQuest() =>
        Quests.Count == 0 ? null : Quests[DependencyProvider.Get<UserDataHandler>().GetDaysSinceInstall() % Quests.Count];
}
