using Newtonsoft.Json;

namespace Numora.Board;

/// <summary>
/// One move to take back, as ids of cells and tiles. They follow from the level, so they still hold after a restart.
/// </summary>
[method: JsonConstructor]
internal sealed class GamePlayActionData(
    BaseGamePlayActionEnum gameplayActionEnum,
    int sourceCellTileId,
    int targetCellTileId,
    int sourceDraggableTileId,
    int targetDraggableTileId)
{
    public const int None = -1;

    [JsonProperty("scti")] public int SourceCellTileId { get; private set; } = sourceCellTileId;

    [JsonProperty("tcti")] public int TargetCellTileId { get; private set; } = targetCellTileId;

    [JsonProperty("sdti")] public int SourceDraggableTileId { get; private set; } = sourceDraggableTileId;

    [JsonProperty("tdti")] public int TargetDraggableTileId { get; private set; } = targetDraggableTileId;

    [JsonProperty("gpae")] public BaseGamePlayActionEnum GameplayActionEnum { get; private set; } = gameplayActionEnum;
}
