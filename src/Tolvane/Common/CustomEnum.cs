namespace Tolvane.Common;

/// <summary>
/// A member of an open enumeration: any class can add further ones. Its text is its identity in files; in memory two
/// references are the same member only when they are the same object.
/// </summary>
public abstract class CustomEnum(int key, string value)
{
    public int Key { get; } = key;

    public string Value { get; } = value;

    public string GetValue() => Value;

    public override string ToString() => Value;
}

/// <summary>An open enumeration that finds its members by their texts.</summary>
/// <typeparam name="T">The enumeration itself.</typeparam>
public abstract class CustomEnum<T> : CustomEnum
    where T : CustomEnum<T>
{
    private static readonly Dictionary<string, T> Members = [];

    protected CustomEnum(int key, string value)
        : base(key, value) =>
        Members.Add(value, (T)this);

    /// <summary>Every member by its text, in the order in which they were made.</summary>
    public static IReadOnlyDictionary<string, T> All => Members;

    /// <exception cref="KeyNotFoundException">No member has that text.</exception>
    public static T GetEnumValue(string value) => Members[value];

    /// <summary>For texts from outside; null for one that nobody knows.</summary>
    public static T? GetEnumValueNullable(string? value) => value == null ? null : Members.GetValueOrDefault(value);
}
