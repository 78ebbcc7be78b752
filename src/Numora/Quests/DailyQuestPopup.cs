using Numora.Screens;
using Tolvane.Core;

namespace Numora.Quests;

/// <summary>The quests of the day.</summary>
internal sealed class DailyQuestPopup : QuorrelPopup, IFeatureToCome;
