using Newtonsoft.Json;
using Tolvane.Data;

namespace Numora.Board;

/// <summary>The board in progress of one kind of play, and the counters of its level.</summary>
[JsonObject(MemberSerialization.OptIn)]
internal sealed class LevelProgressData
{
    private const int NoTime = -1;

    private DataObject? _dataModifier;

    [JsonProperty("li")] public int LevelIndex { get; private set; }

    [JsonProperty("grid")] public Grid? Grid { get; private set; }

    [JsonProperty("pd")] public PuzzleLevelData? PuzzleLevelData { get; private set; }

    /// <summary>Moves that can be taken back, oldest first.</summary>
    [JsonProperty("as")] public List<GamePlayActionData>? ActionStack { get; private set; }

    [JsonProperty("lbs")] public int LeaderBoardStars { get; private set; }

    [JsonProperty("w2es")] private int Watch2EarnSeen { get; set; }

    [JsonProperty("tsogb")] private int TimeSpentOnGameBoardInSeconds { get; set; }

    /// <summary>Over all levels of this kind of play.</summary>
    [JsonProperty("teqs")] public int TotalEquationsSolved { get; private set; }

    [JsonProperty("tmm")] public int TotalMistakesMade { get; private set; }

    [JsonProperty("w2ebs")] public int Watch2EarnBubblesSeen { get; private set; }

    /// <summary>Unix seconds.</summary>
    [JsonProperty("lcpts")] public long LastCorrectPlacementTimeStamp { get; private set; }

    /// <summary>Seconds; -1 for none.</summary>
    [JsonProperty("mtftp")] public int MinTimeForTopPlayer { get; private set; } = NoTime;

    public int GetTimeSpentOnGameBoardInSeconds => TimeSpentOnGameBoardInSeconds;

    public void AssignDataModifier(DataObject owner) => _dataModifier = owner;

    /// <summary>
    /// The saved grid where it belongs to the level and is intact, otherwise a new one, with no moves to take back:
    /// ids of another board would move the wrong tiles.
    /// </summary>
    /// <param name="startAfresh">The level never goes on where it was left.</param>
    public Grid ResumeOrBegin(PuzzleLevelData level, bool startAfresh)
    {
        if (!startAfresh && LevelIndex == level.LevelIndex && SavedGrid.TryRestore(Grid, level))
        {
            UpdatePuzzleLevelData(level);
            return Grid!;
        }

        ResetTimeSpentOnGameBoard();
        UpdateLevelIndex(level.LevelIndex);
        UpdateGrid(GridGenerator.GenerateNewGrid(level));
        UpdatePuzzleLevelData(level);
        UpdateActionStack([]);
        return Grid!;
    }

    /// <summary>The tiles go back to the rack, but for those that hints have placed.</summary>
    public void BeginAnew(PuzzleLevelData level)
    {
        UpdateLevelIndex(level.LevelIndex);
        UpdateGrid(GridGenerator.GenerateWithHints(level, Grid));
        UpdateActionStack([]);
        ResetTimeSpentOnGameBoard();
    }

    /// <summary>The level is done: what belongs to its board goes, the counters stay.</summary>
    public void MoveOnTo(int levelIndex) =>
        Change(() => (LevelIndex, Grid, ActionStack, PuzzleLevelData) = (levelIndex, null, null, null));

    /// <summary>Another level begins: what was counted for the last one does not stay.</summary>
    public void BeginCounting() => Change(() =>
        (LeaderBoardStars, TotalMistakesMade, MinTimeForTopPlayer, Watch2EarnSeen, Watch2EarnBubblesSeen, LastCorrectPlacementTimeStamp) =
        (0, 0, NoTime, 0, 0, 0));

    public void UpdateLevelIndex(int levelIndex) => Change(() => LevelIndex = levelIndex);

    public void UpdateGrid(Grid? grid) => Change(() => Grid = grid);

    public void UpdatePuzzleLevelData(PuzzleLevelData? levelData) => Change(() => PuzzleLevelData = levelData);

    public void UpdateActionStack(List<GamePlayActionData> actionStack) => Change(() => ActionStack = actionStack);

    public void ResetTimeSpentOnGameBoard() => Change(() => TimeSpentOnGameBoardInSeconds = 0);

    public void AddTimeSpentOnGameBoardInSeconds(int seconds) => Change(() => TimeSpentOnGameBoardInSeconds += seconds);

    public void SetLeaderBoardStars(int count) => Change(() => LeaderBoardStars = count);

    public void SetTotalMistakesMade(int count) => Change(() => TotalMistakesMade = count);

    public void AddToTotalEquationsSolved(int count) => Change(() => TotalEquationsSolved += count);

    public int GetWatchToEarnSeen() => Watch2EarnSeen;

    public void SetWatchToEarnSeen(int count) => Change(() => Watch2EarnSeen = count);

    public void SetWatchToEarnBubblesSeen(int count) => Change(() => Watch2EarnBubblesSeen = count);

    public void SetLastCorrectPlacementTimeStamp(long timestamp) => Change(() => LastCorrectPlacementTimeStamp = timestamp);

    private void Change(Action change)
    {
        change();
        if (_dataModifier is not null)
            _dataModifier.DirtyBit = true;
    }
}
