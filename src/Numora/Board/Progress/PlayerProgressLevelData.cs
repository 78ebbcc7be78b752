using Newtonsoft.Json;

namespace Numora.Board;

/// <summary>Results of the latest levels, by level index, in the order in which they were first stored.</summary>
internal sealed class PlayerProgressLevelData
{
    private const int MostRecords = 50;

    [JsonProperty("reld")]
    public OrderedDictionary<int, SingleLevelData> RelaxEasyLevelData { get; set; } = [];

    [JsonProperty("eld")]
    public OrderedDictionary<int, SingleLevelData> ExpertLevelData { get; set; } = [];

    public OrderedDictionary<int, SingleLevelData> Of(LevelMode mode) => mode == LevelMode.Relax ? RelaxEasyLevelData : ExpertLevelData;

    public void Add(LevelMode mode, int levelIndex, SingleLevelData record)
    {
        var records = Of(mode);
        if (records.Count >= MostRecords)
            records.RemoveAt(0);
        records[levelIndex] = record;
    }
}
