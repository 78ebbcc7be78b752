using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tolvane.Config.Remote;

/// <summary>
/// Overrides are kept as texts. What was a list, a map or a number in the fetched entry becomes one again before anybody
/// reads it.
/// </summary>
internal static class OverrideShape
{
    public static string TextOf(object? value) =>
        value is JToken token ? token.ToString(Formatting.None) : Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    /// <summary>The whole entry; one that is no entry comes back as it is.</summary>
    public static string Restore(string entry, RemoteConfigObject fetched)
    {
        if (TryParse(entry) is not JObject json)
            return entry;
        foreach (var (name, value) in fetched.Parameters)
            if (json[name] is JValue { Value: string text } && Restore(text, value) is { } restored)
                json[name] = restored;
        return json.ToString(Formatting.None);
    }

    /// <summary>Null where the text cannot be what the fetched value is.</summary>
    public static JToken? Restore(string text, object? fetched) => fetched switch
    {
        null or string => text,
        bool => bool.TryParse(text, out var isTrue) ? isTrue : null,
        JToken shape => TryParse(text) is { } token && token.Type == shape.Type ? token : null,
        _ => TryParse(text) is { Type: JTokenType.Integer or JTokenType.Float } number ? number : null,
    };

    /// <summary>Texts that look like dates stay texts.</summary>
    private static JToken? TryParse(string text)
    {
        try
        {
            using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
            var token = JToken.ReadFrom(reader);
            return reader.Read() ? null : token;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
