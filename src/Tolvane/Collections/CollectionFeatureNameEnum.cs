using Tolvane.Common;

namespace Tolvane.Collections;

/// <summary>Something to collect, with its own progress. Files and configuration name it by its text.</summary>
public class CollectionFeatureNameEnum : CustomEnum
{
    private static readonly Dictionary<string, CollectionFeatureNameEnum> Features = [];

    public CollectionFeatureNameEnum(int key, string value)
        : base(key, value) =>
        Features.Add(value, this);

    /// <exception cref="KeyNotFoundException">No feature has that text.</exception>
    public static CollectionFeatureNameEnum GetEnumValue(string value) => Features[value];

    public static CollectionFeatureNameEnum? GetEnumValueNullable(string? value) =>
        value == null ? null : Features.GetValueOrDefault(value);
}
