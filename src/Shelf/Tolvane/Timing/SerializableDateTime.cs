/*
 * Wraps a date-time as a bare tick count, converting implicitly both ways and comparing by ticks
 * alone. The DateTimeKind is not kept: Value comes back as Unspecified.
 */
using Newtonsoft.Json;

namespace Tolvane.Timing;

/// <summary>A date-time that configuration can hold: it is written as its ticks of 100 ns.</summary>
public struct SerializableDateTime : IComparable, IComparable<SerializableDateTime>
{
    /// <summary>
    /// The attribute makes the serializer take this private field; the properties are ignored so
    /// that the ticks are written once.
    /// </summary>
    [JsonProperty("ticks")]
    private long _ticks;

    public SerializableDateTime(DateTime value) => _ticks = value.Ticks;

    [JsonIgnore]
    public DateTime Value
    {
        readonly get => new(_ticks);
        set => _ticks = value.Ticks;
    }

    [JsonIgnore]
    public readonly long Ticks => _ticks;

    public static implicit operator DateTime(SerializableDateTime value) => value.Value;

    public static implicit operator SerializableDateTime(DateTime value) => new(value);

    public override readonly string ToString() => Value.ToString("u");

    public readonly int CompareTo(SerializableDateTime other) => _ticks.CompareTo(other._ticks);

    /// <summary>
    /// Null matches neither type and so throws, like any foreign object.
    /// </summary>
    public readonly int CompareTo(object? obj) => obj switch
    {
        SerializableDateTime other => CompareTo(other),
        DateTime other => _ticks.CompareTo(other.Ticks),
        _ => throw new ArgumentException("Object is not a SerializableDateTime or DateTime"),
    };
}
