/*
 * Represents a surface's colour as a pair, upper and lower, with blending and fading applied to
 * both ends alike. The nested converter reads pairs from the style sheet and leaves the single
 * colours to ColourConverter.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Numora.Landscapes;
using SkiaSharp;

namespace Numora.Look.Styles;

/// <summary>The colour of a surface from its upper to its lower edge.</summary>
[JsonConverter(typeof(Converter))]
internal readonly record struct Tone(SKColor Top, SKColor Bottom)
{
    /// <summary>
    /// Lets a plain colour stand wherever a tone is wanted; its equal ends make FillRound skip the
    /// gradient.
    /// </summary>
    public static implicit operator Tone(SKColor colour) => new(colour, colour);

    /// <summary>
    /// Multiplies the alpha already there, so 128 at opacity 0.5 becomes 64.
    /// </summary>
    public Tone WithAlpha(float opacity) => new(Fade(Top, opacity), Fade(Bottom, opacity));

    public Tone Mix(SKColor other, float share) => new(Mix(Top, other, share), Mix(Bottom, other, share));

    /// <param name="share">0 at the upper edge, 1 at the lower.</param>
    public SKColor At(float share) => Mix(Top, Bottom, share);

    private static SKColor Fade(SKColor colour, float opacity) =>
        colour.WithAlpha((byte)MathF.Round(colour.Alpha * opacity));

    /// <summary>
    /// The result keeps the alpha of the first colour, so At returns the upper edge's alpha at any
    /// height.
    /// </summary>
    private static SKColor Mix(SKColor from, SKColor to, float share) => Tint.Mix(from, to, share).WithAlpha(from.Alpha);

    /// <summary>Reads ["#RRGGBB", "#RRGGBB"], or one colour for the whole surface.</summary>
    internal sealed class Converter : JsonConverter<Tone>
    {
        /// <summary>
        /// A single colour must also stand in an array, and the implicit conversion then makes it
        /// both ends.
        /// </summary>
        public override Tone Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            JsonSerializer.Deserialize<SKColor[]>(ref reader, options) switch
            {
                [var top, var bottom] => new Tone(top, bottom),
                [var all] => all,
                _ => throw new JsonException("A tone has one or two colours"),
            };

        public override void Write(Utf8JsonWriter writer, Tone tone, JsonSerializerOptions options) =>
            throw new NotSupportedException("The style sheet is only read");
    }
}
