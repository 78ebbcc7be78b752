using Numora.Screens;

namespace Numora.Quests;

/// <summary>Another day on which all quests were done. To come with the quests.</summary>
internal sealed class DailyQuestStreakPopup : QuorrelPopup;
