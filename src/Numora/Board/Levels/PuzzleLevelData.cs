using Newtonsoft.Json;

namespace Numora.Board;

/// <summary>
/// One authored level. Cells that are not listed are gaps; listed cells whose position is in
/// <see cref="rackElements"/> start empty, with their number as a tile in the rack.
/// </summary>
[JsonConverter(typeof(PuzzleLevelDataConverter))]
internal sealed class PuzzleLevelData
{
    public int LevelIndex;
    public int Rows;
    public int Columns;
    public List<CellMetaData> GridData = [];
    public List<int>? rackElements;
    public LevelMode LevelMode;
    public LevelDifficulty LevelDifficulty;
    public LevelType LevelType;
}
