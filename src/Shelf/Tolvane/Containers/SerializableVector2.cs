/*
 * Converts pairs of floats between Vector2 and a form that JSON can hold; the element type of the
 * argument picks the direction of the list conversion, which keeps length and order.
 */
using System.Numerics;
using Newtonsoft.Json;

namespace Tolvane.Containers;

/// <summary>A vector as files hold it: {"x": ..., "y": ...}.</summary>
public readonly record struct SerializableVector2([property: JsonProperty("x")] float X, [property: JsonProperty("y")] float Y)
{
    [JsonIgnore]
    public Vector2 OrrinVector => new(X, Y);

    public static List<SerializableVector2> GetSerializableList(List<Vector2> vectors) =>
        vectors.ConvertAll(vector => new SerializableVector2(vector.X, vector.Y));

    public static List<Vector2> GetSerializableList(List<SerializableVector2> vectors) =>
        vectors.ConvertAll(vector => vector.OrrinVector);
}
