using Newtonsoft.Json;

namespace LevelWorkshop.Prototype;

/// <summary>A cell of the prototype's grid, or a tile of its rack at the place where it belongs.</summary>
internal sealed record MathPiece
{
    public const int GridCell = 1;
    public const int RackTile = 2;

    [JsonProperty("xPos")] public required int xPos { get; init; }

    [JsonProperty("yPos")] public required int yPos { get; init; }

    /// <summary>Empty for a cell that is to be filled.</summary>
    [JsonProperty("number")] public required string number { get; set; }

    [JsonProperty("type")] public required int type { get; init; }
}
