/*
 * Writes a BoolByteList as a JSON object and reads it back. The bytes pass through Compress and
 * Base64 on the way out and through the reverse steps on the way in, and the list's constructor
 * then checks that they suffice for the count.
 */
using System.IO.Compression;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tolvane.Containers;

/// <summary>{"d": the bytes, gzip and Base64, "c": the count}. A list without bits can be written, but not read back.</summary>
internal sealed class BoolByteListConverter : JsonConverter<BoolByteList>
{
    public override void WriteJson(JsonWriter writer, BoolByteList? value, JsonSerializer serializer)
    {
        writer.WriteStartObject();
        writer.WritePropertyName("d");
        writer.WriteValue(Convert.ToBase64String(Compress(value!.Data)));
        writer.WritePropertyName("c");
        writer.WriteValue(value.Count);
        writer.WriteEndObject();
    }

    public override BoolByteList? ReadJson(
        JsonReader reader, Type objectType, BoolByteList? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        // A JSON null gives a null list; loading it as an object would throw.
        if (reader.TokenType == JsonToken.Null)
            return null;
        var written = JObject.Load(reader);
        var data = (string?)written["d"] ?? throw new JsonSerializationException("Missing data property");
        // A missing count becomes 0 and is refused by the next check.
        var count = (int?)written["c"] ?? 0;
        if (count <= 0)
            throw new JsonSerializationException("Invalid count property");
        // Text that is not Base64 or too few bytes also throw, but not as a
        // JsonSerializationException.
        return new BoolByteList(Decompress(Convert.FromBase64String(data)), count);
    }

    private static byte[] Compress(ReadOnlySpan<byte> data)
    {
        using var packed = new MemoryStream();
        // The gzip stream has to be disposed before the bytes are taken, because it writes its end
        // only then. That also closes the memory stream, whose ToArray still works afterwards.
        using (var gzip = new GZipStream(packed, CompressionLevel.Optimal))
            gzip.Write(data);
        return packed.ToArray();
    }

    private static byte[] Decompress(byte[] packed)
    {
        using var data = new MemoryStream();
        using var gzip = new GZipStream(new MemoryStream(packed), CompressionMode.Decompress);
        gzip.CopyTo(data);
        return data.ToArray();
    }
}
