/*
 * Owns the loaded progress file and answers where the player stands in the relax, expert and duel
 * sequences. Initialize has to finish first, because File and Data throw until the handler is set;
 * it also clears the daily counts on the first start of a day and turns vibration off once. After
 * a solved level, OnLevelCompleted moves the series index and the difficulty counter on and then
 * reports the new total.
 */
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Metrics;
using Tolvane.Players;
using Tolvane.Preferences;
using Tolvane.Telemetry;

namespace Numora.Board;

/// <summary>Where the player stands: next levels, chapter, duel, and what has been seen and done.</summary>
internal sealed partial class PlayerProgressManager : BaseManager
{
    private PlayerProgressFileHandler? _fileHandler;

    public override List<Type> Dependencies { get; } =
        [typeof(CommonDataHandler), typeof(CommonPrefsManager), typeof(PeriodicMetricsManager)];

    public int TotalModeLevelsCompleted => RelaxLevelIndex + ExpertLevelIndex;

    public int TotalLevelsCompleted => TotalModeLevelsCompleted;

    /// <summary>
    /// Can differ from TotalModeLevelsCompleted: SetLevelIndexFromCheats moves a series index
    /// without touching the difficulty counters.
    /// </summary>
    public int TotalDifficultyLevelsCompleted => Enum.GetValues<LevelDifficulty>().Sum(GetCurrentLevelIndex);

    public int CurrentChapterIndex => Data.ChapterIndex;

    public int RelaxLevelIndex => Data.RelaxLevelIndex;

    public int ExpertLevelIndex => Data.ExpertLevelIndex;

    public LevelMode LastOpenedLevelMode => Data.LastOpenedLevelMode;

    private PlayerProgressFileHandler File =>
        _fileHandler ?? throw new InvalidOperationException("The player's progress is not loaded yet.");

    private PlayerProgressDataObject Data => File.PlayerProgressPrefs;

    public override async Task Initialize()
    {
        var file = new PlayerProgressFileHandler();
        await file.AsyncLoadDataAndRegisterHandler();
        // Set after loading has ended, so File throws in the meantime instead of handing out a
        // handler without its data. The steps below already need it.
        _fileHandler = file;
        if (IsFirstStartToday())
            ResetGamesPlayedToday();
        DisableVibrationsByDefault();
    }

    /// <summary>
    /// There is no handler to dispose of if loading did not finish.
    /// </summary>
    public override void Dispose() => _fileHandler?.Dispose();

    public int GetCurrentLevelIndex(LevelMode levelMode) => levelMode switch
    {
        LevelMode.Relax => RelaxLevelIndex,
        LevelMode.Expert => ExpertLevelIndex,
        _ => 0,
    };

    /// <summary>Number of levels completed of that difficulty.</summary>
    public int GetCurrentLevelIndex(LevelDifficulty difficulty) => Data.LevelDifficultyPlayerData[difficulty];

    /// <summary>
    /// Modes other than Expert and Relax change nothing, just as GetCurrentLevelIndex answers 0 for
    /// them.
    /// </summary>
    public void SetLevelIndex(int newLevelIndex, LevelMode levelMode)
    {
        if (levelMode == LevelMode.Expert)
            File.Change(data => data.ExpertLevelIndex = newLevelIndex);
        else if (levelMode == LevelMode.Relax)
            File.Change(data => data.RelaxLevelIndex = newLevelIndex);
    }

    public void SetLevelIndex(int newLevelIndex, LevelDifficulty difficulty) =>
        File.Change(data => data.LevelDifficultyPlayerData[difficulty] = newLevelIndex);

    /// <summary>
    /// Anything but Relax is taken as Expert, so the call does not fall through SetLevelIndex
    /// without effect.
    /// </summary>
    public void SetLevelIndexFromCheats(LevelMode levelMode, int levelIndex) =>
        SetLevelIndex(levelIndex, levelMode == LevelMode.Relax ? LevelMode.Relax : LevelMode.Expert);

    public void OnLevelCompleted(LevelCompleteSignal solved, KindOfPlay kind)
    {
        if (kind.IsSeries)
        {
            // Counts from the level solved, not from the stored index: level 12 stores 13 however
            // often it is reported. The difficulty counter below does go up with each call.
            SetLevelIndex(solved.LevelIndex + 1, solved.LevelMode);
            SetLevelIndex(GetCurrentLevelIndex(solved.Difficulty) + 1, solved.Difficulty);
        }

        // Comes after the update so that the total includes this level: indices of 13 and 4 put 17
        // at the end of the event's name. Sending is not awaited, so the caller is not held up.
        if (kind.IsReported)
            InAppEventsManager.SendLifeTimeOnceEvent(InAppEventsManager.LevelCompleted + TotalModeLevelsCompleted, "engagement")
                .FireAndForgetSafeAsync(Dudodu.Instance);
    }

    public int GetBattleModeIndex() => Data.BattleModeIndex;

    /// <summary>Answers the present duel and moves on to the next.</summary>
    public int IncrementBattleModeIndex()
    {
        // Read before the change: with 3 stored, 4 is saved and 3 is returned.
        var current = Data.BattleModeIndex;
        File.Change(data => data.BattleModeIndex = current + 1);
        return current;
    }

    public void SetCurrentChapter(int chapterIndex) => File.Change(data => data.ChapterIndex = chapterIndex);

    public void SetLastLevelMode(LevelMode levelMode) => File.Change(data => data.LastOpenedLevelMode = levelMode);

    /// <summary>Vibration is off until the player switches it on; asked once an installation.</summary>
    public void DisableVibrationsByDefault()
    {
        // The flag is part of the saved progress, so later starts leave the player's own choice
        // alone.
        if (Data.HasChangedVibrations)
            return;

        // Comes before the flag: if this throws, the flag stays unset and the next start tries
        // again.
        Needed<CommonPrefsManager>().VibrationEnabled = false;
        File.Change(data => data.HasChangedVibrations = true);
    }

    private void ResetGamesPlayedToday()
    {
        SetTotalRelaxGamesPlayedToday(0);
        SetTotalExpertGamesPlayedToday(0);
    }

    private static bool IsFirstStartToday()
    {
        // Null when there is no such metric; the method then answers false and the daily counts
        // stay as they are.
        var starts = DependencyProvider.Get<PeriodicMetricsDataHandler>()
            .GetData(PeriodicMetricPeriodType.Day, PeriodMetricType.SessionCount)?.GetData();
        var today = DependencyProvider.Get<UserDataHandler>().GetDaysSinceInstall();
        // Sessions are looked up by days since install. A count of 1 passes as the first start, a
        // count of 2 does not.
        return starts?.GetValueOrDefault(today) is { Count: < 2 };
    }
}
