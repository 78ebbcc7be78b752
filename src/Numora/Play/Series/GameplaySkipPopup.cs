/*
 * Offers a player who is leaving a level the choice to watch a video and go on to the next one.
 * Initialize reads the level from the screen on top, fills in both numbers and counts the offer.
 * The close and "not now" handlers report and open HomeDoor. SkipBtn starts the video, and only if
 * that succeeds does Skip move the saved index, clear what belongs to the old level and open the
 * next. Initialize has to run first, as ReportSkip needs _data.
 */
using System.Globalization;
using Numora.Board;
using Numora.Chapters;
using Numora.Constants;
using Numora.Economy;
using Numora.Jigsaw;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Play.Series;

/// <summary>Offers to leave a difficult level behind for a video. Every other way out leads home.</summary>
internal sealed class GameplaySkipPopup : QuorrelPopup
{
    private readonly PlayerProgressManager _playerProgressManager = DependencyProvider.Get<PlayerProgressManager>();
    private readonly W2EManager _w2EManager = DependencyProvider.Get<W2EManager>();
    private GameplaySkipPopupData _data = null!;

    public VelkoText CurrentLvlText { get; set; } = null!;

    public VelkoText NextLvlText { get; set; } = null!;

    /// <summary>
    /// Null when the top screen is not a ModeGameplayScreen, so callers match on it instead of
    /// assuming a level.
    /// </summary>
    private static ModeGameplayScreen? Level => ScreenManager.GetTopScreen() as ModeGameplayScreen;

    public override void Initialize(ZumScreenData? data)
    {
        _data = (GameplaySkipPopupData)data!;
        // Indexes count from 0 and labels from 1: index 11 shows 12 and 13. With no level on top
        // the labels read 1 and 2.
        var index = Level is { } level ? _playerProgressManager.GetCurrentLevelIndex(level.GetLevelMode) : 0;
        CurrentLvlText.Text = Format(index + 1);
        NextLvlText.Text = Format(index + 2);
        // Counted before the report, because Report sends the number of offers seen today.
        _w2EManager.IncrementW2ESkipSeenToday();
        Report(TrackingConstants.TRACK_VIEW);
    }

    public void CloseBtn() => LeaveLevel(TrackingConstants.TRACK_CLOSE);

    public void NotNowBtn() => LeaveLevel(GameTrackingConstants.TRACK_NOT_NOW);

    public void SkipBtn()
    {
        Report(TrackingConstants.TRACK_W2E);
        TryW2E().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private static string Format(int number) => number.ToString(CultureInfo.InvariantCulture);

    private void LeaveLevel(string way)
    {
        Report(way);
        HomeDoor.Open();
    }

    private async Task TryW2E()
    {
        // Level is looked up again after the wait, as another screen may have come to the top
        // meanwhile. In that case nothing is skipped.
        if (await RewardedVideo.Watch(GameTrackingConstants.TRACK_SKIP_LEVEL) && Level is { } level)
            Skip(level.GetLevelMode);
    }

    private void Skip(LevelMode mode)
    {
        var player = _playerProgressManager;
        // Read before the index moves: the skip is recorded under the old index, while the next
        // screen opens at index + 1.
        var index = player.GetCurrentLevelIndex(mode);
        player.SetLevelIndex(index + 1, mode);
        player.ResetPuPromptCountInCurrentLevel();
        player.AddToTotalLevelsSkipped(mode, index);
        DependencyProvider.Get<QivJigsawController>().ResetJigsawPieces(mode);
        var board = DependencyProvider.Get<LevelProgressManager>().LevelDataObject.Of(mode);
        // Has to come before the next screen opens, since that screen works on the same progress
        // object for this mode.
        ReportSkip(board);
        ScreenManager.OpenScreen<ModeGameplayScreen>(
            new ModeGameplayScreenData(index + 1, mode, isRestart: false) { HostScreen = ScreenManager.GetCurrentScreen() });
    }

    private void Report(string f) => DialogTrack.Add(
        o: GameTrackingConstants.TRACK_SKIP_LEVEL, f: f, g: Format(_w2EManager.GetSkipW2ESeenToday()));

    private void ReportSkip(LevelProgressData board)
    {
        // The equation count goes out twice, around the stars. With 40 completed levels and 3
        // skipped, the last field starts with 40_37, followed by the seconds spent on the board.
        var (equations, player) = (_data.TotalEquationCount, _playerProgressManager);
        var coins = DependencyProvider.Get<InventoryManager>().GetCountForItem(NumoraInventory.Coins);
        var progress = DependencyProvider.Get<ChaptersProgressManager>().GetChapterProgress().Progress;
        var (levels, skipped) = (player.TotalModeLevelsCompleted, player.GetTotalLevelsSkipped());
        Track.AddTracking(
            k: TrackingConstants.TRACK_GAME,
            p: DialogTrack.World,
            c: GameTrackingConstants.TRACK_SKIP,
            o: _data.LevelData.LevelDifficulty.ToString(),
            f: $"{equations}_{_data.InputCellsCount * GameConstants.LEADERBOARD_STAR_MULTIPLIER}_{equations}",
            g: $"{coins}_{progress}",
            s: $"{levels}_{levels - skipped}_{board.GetTimeSpentOnGameBoardInSeconds}");
    }
}

internal sealed class GameplaySkipPopupData(PuzzleLevelData levelData, int totalEquationCount, int inputCellsCount) : ZumScreenData
{
    public PuzzleLevelData LevelData { get; } = levelData;

    public int TotalEquationCount { get; } = totalEquationCount;

    public int InputCellsCount { get; } = inputCellsCount;
}
