using Newtonsoft.Json;

namespace Gallery.Prototype;

/// <summary>A level file of the prototype board.</summary>
internal sealed record GridBoardData([property: JsonProperty("pieces")] List<GridPiece> Pieces);

/// <param name="X">Column.</param>
/// <param name="Y">Row, from the top.</param>
/// <param name="Number">Number, operator or "="; empty for a cell to fill.</param>
/// <param name="Type">1 for a cell, anything else for a tile, whose place is where it belongs.</param>
internal sealed record GridPiece(
    [property: JsonProperty("xPos")] int X,
    [property: JsonProperty("yPos")] int Y,
    [property: JsonProperty("number")] string Number,
    [property: JsonProperty("type")] int Type)
{
    public bool IsCell => Type == 1;
}
