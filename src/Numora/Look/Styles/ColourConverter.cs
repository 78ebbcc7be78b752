/*
 * Turns the style sheet's colour strings into colours while it is parsed, and stops the parsing
 * with the offending text when one is unreadable.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using SkiaSharp;

namespace Numora.Look.Styles;

/// <summary>Reads colours written as "#RRGGBB".</summary>
internal sealed class ColourConverter : JsonConverter<SKColor>
{
    public override SKColor Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        var text = reader.GetString();
        // TryParse also accepts short forms and an alpha pair in front; six digits give an opaque
        // colour.
        return SKColor.TryParse(text, out var colour)
            ? colour
            : throw new JsonException($"\"{text}\" is no colour");
    }

    public override void Write(Utf8JsonWriter writer, SKColor colour, JsonSerializerOptions options) =>
        throw new NotSupportedException("The style sheet is only read");
}
