/*
 * Turns a level into one flat JSON object and back. Writing puts out every entry of Keys; reading
 * demands them all before Read fills a new level. An object that lacks a key or fails to convert
 * is logged and comes back as null, so a caller must expect none.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tolvane.Common;

namespace Numora.Board;

/// <summary>The compact form of a level in save files and catalogues. The level type is not part of it.</summary>
internal sealed class PuzzleLevelDataConverter : JsonConverter<PuzzleLevelData>
{
    /// <summary>
    /// WriteJson has to write each of these, or ReadJson rejects the result. Only presence is
    /// tested: a key holding null passes.
    /// </summary>
    private static readonly string[] Keys = ["li", "rows", "columns", "gd", "re", "lm", "ld"];

    public override void WriteJson(JsonWriter writer, PuzzleLevelData? value, JsonSerializer serializer)
    {
        if (value is null)
        {
            writer.WriteNull();
            return;
        }

        writer.WriteStartObject();
        Write("li", value.LevelIndex);
        Write("rows", value.Rows);
        Write("columns", value.Columns);
        Write("gd", value.GridData);
        // A null rack goes out as an empty array and therefore comes back as an empty list.
        Write("re", value.rackElements ?? []);
        Write("lm", value.LevelMode.ToString());
        Write("ld", value.LevelDifficulty.ToString());
        writer.WriteEndObject();

        void Write(string key, object member)
        {
            writer.WritePropertyName(key);
            serializer.Serialize(writer, member);
        }
    }

    public override PuzzleLevelData? ReadJson(JsonReader reader, Type objectType, PuzzleLevelData? existingValue,
        bool hasExistingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null)
            return null;

        // Consumes the whole object first, so the reader stands at its end even when the level is
        // then rejected.
        var json = JObject.Load(reader);
        if (!Array.TrueForAll(Keys, json.ContainsKey))
        {
            Dudodu.LogError("Unable to read PuzzleLevelData from JSON. Missing required properties." + json);
            return null;
        }

        try
        {
            return Read(json, serializer);
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
            return null;
        }
    }

    /// <summary>
    /// LevelType keeps its default, NormalGame. An unknown mode or difficulty name throws, which
    /// ReadJson turns into null.
    /// </summary>
    private static PuzzleLevelData Read(JObject json, JsonSerializer serializer) =>
        new()
        {
            LevelIndex = json.Value<int>("li"),
            Rows = json.Value<int>("rows"),
            Columns = json.Value<int>("columns"),
            GridData = json["gd"]!.ToObject<List<CellMetaData>>(serializer) ?? [],
            rackElements = json["re"]!.ToObject<List<int>>(serializer),
            LevelMode = Enum.Parse<LevelMode>(json.Value<string>("lm")!),
            LevelDifficulty = Enum.Parse<LevelDifficulty>(json.Value<string>("ld")!),
        };
}
