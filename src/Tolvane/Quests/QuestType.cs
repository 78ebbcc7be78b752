using Tolvane.Common;

namespace Tolvane.Quests;

/// <summary>A kind of progress that quests count. Files and configuration name it by its text.</summary>
public class QuestType(int key, string value) : CustomEnum<QuestType>(key, value);
