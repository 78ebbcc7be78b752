namespace Tolvane.Quests;

/// <summary>What the player has just done, for every quest that counts it.</summary>
/// <param name="Source">Who reports it.</param>
public sealed record QuestProgressRequest(QuestType QuestType, int ProgressDelta, string Source = "");
