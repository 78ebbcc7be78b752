using Newtonsoft.Json;
using Tolvane.Data;

namespace Numora.Board;

/// <summary>The boards in progress, one for each kind of play, as "level_progress.txt" holds them.</summary>
internal sealed class LevelDataObject : DataObject
{
    [JsonProperty("relax")] public LevelProgressData RelaxLevelProgress { get; set; } = new();

    [JsonProperty("expert")] public LevelProgressData ExpertLevelProgress { get; set; } = new();

    [JsonProperty("dc")] public LevelProgressData DailyChallengeLevelProgress { get; set; } = new();

    [JsonProperty("bm")] public LevelProgressData BattleModeLevelProgress { get; set; } = new();

    public LevelProgressData Of(LevelMode mode) => mode == LevelMode.Relax ? RelaxLevelProgress : ExpertLevelProgress;

    /// <summary>Lets each board mark this record when it changes; to be called once the file is loaded.</summary>
    public void TakeOwnership()
    {
        foreach (var board in new[] { RelaxLevelProgress, ExpertLevelProgress, DailyChallengeLevelProgress, BattleModeLevelProgress })
            board.AssignDataModifier(this);
    }
}
