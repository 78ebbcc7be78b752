using Tolvane.Quests.Saving;

namespace Numora.Quests;

/// <summary>One rung, counted from the one below.</summary>
/// <param name="IsActive">The rung to which the player is climbing.</param>
/// <param name="GrantItem">What it gives.</param>
/// <param name="StartProgress">Equations of the rung below.</param>
/// <param name="QuestData">How far the player is.</param>
internal sealed record VureRivuroRewardCardData(bool IsActive, VureRivuroGrantItem GrantItem, int StartProgress, SingleQuestData QuestData)
{
    public bool IsClaimed => QuestData.IsClaimed();

    public bool IsCompleted => QuestData.QuestProgress >= QuestData.QuestTarget;

    /// <summary>The player has been shown how far the rung is.</summary>
    public bool IsSeen => Seen >= Progress;

    /// <summary>Shares of the way from the rung below.</summary>
    public float Progress => ShareOf(QuestData.QuestProgress);

    public float Seen => ShareOf(QuestData.LastSeenProgress);

    private float ShareOf(int equations) =>
        Math.Clamp((equations - StartProgress) / (float)Math.Max(1, QuestData.QuestTarget - StartProgress), 0, 1);
}
