using Newtonsoft.Json;

namespace Numora.Jigsaw.Saving;

/// <summary>A piece that lies on a cell of the current level, or lay there.</summary>
/// <param name="CellId">The cell's tile id.</param>
internal sealed record JigsawPiece(
    [property: JsonProperty("cellID")] int CellId, [property: JsonProperty("jigsawPieceStatus")] JigsawPieceStatus Status)
{
    [JsonIgnore]
    public bool IsCollected => Status is JigsawPieceStatus.Collected or JigsawPieceStatus.DoubledCollected;

    [JsonIgnore]
    public bool IsDoubled => Status is JigsawPieceStatus.DoubledNotCollected or JigsawPieceStatus.DoubledCollected;

    /// <summary>What it counts for.</summary>
    [JsonIgnore]
    public int Worth => IsDoubled ? 2 : 1;

    public JigsawPiece Doubled() => this with { Status = JigsawPieceStatus.DoubledNotCollected };

    public JigsawPiece Taken() => this with { Status = IsDoubled ? JigsawPieceStatus.DoubledCollected : JigsawPieceStatus.Collected };
}

internal enum JigsawPieceStatus
{
    NotCollected = 0,
    Collected = 1,
    DoubledNotCollected = 2,
    DoubledCollected = 3,
}
