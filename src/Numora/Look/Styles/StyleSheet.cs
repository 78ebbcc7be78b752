using System.Text.Json;
using System.Text.Json.Serialization;
using Numora.Landscapes;

namespace Numora.Look.Styles;

/// <summary>The one source of colours, type, shapes and motion. It never changes: a reload gives a new one.</summary>
internal sealed record StyleSheet(
    CanvasSize Canvas,
    Colours Colour,
    Tints Tint,
    TypeStyle Type,
    Spaces Space,
    Radii Radius,
    Shadows Shadow,
    CellStyle Cell,
    TileStyle Tile,
    ButtonStyle Button,
    ProgressStyle Progress,
    Motion Motion,
    SceneStyle Scene,
    Palette Landscape,
    IReadOnlyList<Chapter> Chapters)
{
    // A value that is missing or misspelt in the file is an error at once, not a black button later.
    private static readonly JsonSerializerOptions Options = new(JsonSerializerDefaults.Web)
    {
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        Converters = { new ColourConverter(), new EaseConverter(), new JsonStringEnumConverter(JsonNamingPolicy.CamelCase) },
    };

    /// <exception cref="JsonException">A value is missing, unknown or malformed; the message names it.</exception>
    public static StyleSheet Parse(Stream json) =>
        JsonSerializer.Deserialize<StyleSheet>(json, Options) ?? throw new JsonException("The style sheet is empty");
}
