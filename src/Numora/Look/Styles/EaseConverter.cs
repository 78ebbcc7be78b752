/*
 * Turns an array of four numbers in the style sheet into the engine's easing curve, so that motion
 * can be tuned in the sheet.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Engine.Motion;

namespace Numora.Look.Styles;

/// <summary>Reads a curve written as its two control points: [x1, y1, x2, y2].</summary>
internal sealed class EaseConverter : JsonConverter<Ease>
{
    /// <summary>
    /// The list pattern takes exactly four numbers; a shorter or longer array ends in the
    /// exception.
    /// </summary>
    public override Ease Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        JsonSerializer.Deserialize<float[]>(ref reader, options) is [var x1, var y1, var x2, var y2]
            ? Ease.Bezier(x1, y1, x2, y2)
            : throw new JsonException("A curve has four numbers");

    public override void Write(Utf8JsonWriter writer, Ease ease, JsonSerializerOptions options) =>
        throw new NotSupportedException("The style sheet is only read");
}
