using Tolvane.Common;

namespace Tolvane.Quests;

/// <summary>A kind of progress that quests count. Files and configuration name it by its text.</summary>
public class QuestType : CustomEnum
{
    private static readonly Dictionary<string, QuestType> Types = [];

    public QuestType(int key, string value)
        : base(key, value) =>
        Types.Add(value, this);

    /// <exception cref="KeyNotFoundException">No kind has that text.</exception>
    public static QuestType GetEnumValue(string value) => Types[value];
}
