using Newtonsoft.Json;

namespace Numora.Board;

/// <summary>One listed cell of a level: a number, an operator ("+", "-", "*", "_" for division) or "=".</summary>
internal sealed class CellMetaData
{
    [JsonProperty("r")] public int Row;
    [JsonProperty("c")] public int Column;
    [JsonProperty("val")] public string? Value;
}
