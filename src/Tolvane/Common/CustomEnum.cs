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
