/*
 * Turns the flat JSON object of an entry into variant, version and a map of parameters, and back.
 * Reading keeps the JSON type of a parameter, while writing makes it a text. A written entry
 * therefore needs OverrideShape.Restore and the fetched entry to regain its lists, maps and
 * numbers.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tolvane.Config.Remote;

/// <summary>{"var": variant, "ver": version, and one member for each parameter}.</summary>
internal sealed class RemoteConfigObjectConverter : JsonConverter<RemoteConfigObject>
{
    internal const string VariantKey = "var";
    internal const string VersionKey = "ver";

    public override RemoteConfigObject ReadJson(
        JsonReader reader, Type objectType, RemoteConfigObject? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        // Texts that look like dates stay texts.
        reader.DateParseHandling = DateParseHandling.None;
        var json = JObject.Load(reader);
        // {"var":2,"ver":5,"speed":1.5,"list":[1]} gives Variant 2, Version 5, speed as the double
        // 1.5 and list still as a JArray.
        return new RemoteConfigObject
        {
            Variant = Require(json, VariantKey, "var"),
            Version = Require(json, VersionKey, "version"),
            Parameters = json.Properties()
                .Where(member => member.Name is not (VariantKey or VersionKey))
                .ToDictionary(member => member.Name, member => member.Value is JValue value ? value.Value : member.Value),
        };
    }

    public override void WriteJson(JsonWriter writer, RemoteConfigObject? value, JsonSerializer serializer)
    {
        writer.WriteStartObject();
        writer.WritePropertyName(VariantKey);
        writer.WriteValue(value!.Variant);
        writer.WritePropertyName(VersionKey);
        writer.WriteValue(value.Version);
        foreach (var (name, parameter) in value.Parameters)
        {
            writer.WritePropertyName(name);
            // The number 5 is written as "5", a list as "[1,2]" and null as an empty text.
            writer.WriteValue(OverrideShape.TextOf(parameter));
        }

        writer.WriteEndObject();
    }

    /// <summary>
    /// An absent member and a JSON null both cast to a null int? and throw; 0 passes.
    /// </summary>
    internal static int Require(JObject json, string key, string name) =>
        (int?)json[key] ?? throw new JsonSerializationException($"Missing required property '{name}'.");
}
