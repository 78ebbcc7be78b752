using Tolvane.Common;

namespace Tolvane.Quests;

/// <summary>A feature that has quests of its own.</summary>
public class QuestsFeatureEnum : CustomEnum
{
    private static readonly Dictionary<string, QuestsFeatureEnum> Features = [];

    public QuestsFeatureEnum(int key, string value)
        : base(key, value) =>
        Features.Add(value, this);

    /// <exception cref="KeyNotFoundException">No feature has that text.</exception>
    public static QuestsFeatureEnum GetEnumValue(string value) => Features[value];

    public static QuestsFeatureEnum? GetEnumValueNullable(string? value) =>
        value == null ? null : Features.GetValueOrDefault(value);
}
