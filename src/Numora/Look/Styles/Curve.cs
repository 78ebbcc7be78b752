using System.Text.Json;
using System.Text.Json.Serialization;

namespace Numora.Look.Styles;

/// <summary>An easing curve from (0, 0) to (1, 1), bent by two control points.</summary>
[JsonConverter(typeof(Converter))]
internal sealed record Curve(float X1, float Y1, float X2, float Y2)
{
    /// <summary>The progress at a share of the time. It may leave 0..1 on the way, as a spring does.</summary>
    public float At(float time)
    {
        if (time <= 0)
            return 0;
        return time >= 1 ? 1 : Along(Y1, Y2, Solve(time));
    }

    private static float Along(float first, float second, float t)
    {
        var rest = 1 - t;
        return 3 * rest * rest * t * first + 3 * rest * t * t * second + t * t * t;
    }

    // x only ever grows along the curve, so that halving the range always finds the place.
    private float Solve(float x)
    {
        float low = 0, high = 1;
        for (var i = 0; i < 20; i++)
        {
            var middle = (low + high) / 2;
            if (Along(X1, X2, middle) < x)
                low = middle;
            else
                high = middle;
        }
        return (low + high) / 2;
    }

    internal sealed class Converter : JsonConverter<Curve>
    {
        public override Curve Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            JsonSerializer.Deserialize<float[]>(ref reader, options) is [var x1, var y1, var x2, var y2]
                ? new Curve(x1, y1, x2, y2)
                : throw new JsonException("A curve has four numbers");

        public override void Write(Utf8JsonWriter writer, Curve curve, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, new[] { curve.X1, curve.Y1, curve.X2, curve.Y2 }, options);
    }
}
