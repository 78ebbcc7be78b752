using System.Globalization;
using System.Numerics;
using Newtonsoft.Json;

namespace Tolvane.Common;

/// <summary>
/// Holds a number of a settings or save file within its limits while it is read: one that is damaged or mistyped must not
/// fill the memory, or leave the player before an empty board.
/// </summary>
/// <param name="least">Takes the place of everything below.</param>
/// <param name="most">Takes the place of everything above.</param>
public sealed class Within(int least, int most) : JsonConverter
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => true;

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.Value == null)
            return existingValue;
        var number = reader.Value is BigInteger large ? (double)large : Convert.ToDouble(reader.Value, CultureInfo.InvariantCulture);
        if (double.IsNaN(number))
            throw new JsonSerializationException($"'{reader.Path}' is no number");

        var (type, held) = (Nullable.GetUnderlyingType(objectType) ?? objectType, Math.Clamp(number, least, most));
        return type.IsEnum ? Enum.ToObject(type, (int)held) : Convert.ChangeType(held, type, CultureInfo.InvariantCulture);
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotSupportedException();
}
