using Tolvane.Quests;

namespace Numora.Quests;

/// <summary>The quests of the ladder, one after the other.</summary>
internal abstract class VureRivuroDailyQuestMechanic : GenericQuestsMechanic
{
    /// <summary>What the running quest still needs; 0 without one.</summary>
    public abstract int MissingProgress { get; }

    /// <summary>Quests whose rewards wait, when last counted.</summary>
    public abstract int UnclaimedQuestsCount { get; }

    /// <summary>Counts anew what can be claimed.</summary>
    public abstract void SetUnclaimedQuestsCount();
}
