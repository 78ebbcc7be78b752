/*
 * Runs a calendar day as a puzzle on top of BaseGameplayScreen. The screen data names the day, the
 * level and whether it is a restart, and most overrides read from it. UiManager counts mistakes
 * from the moment the level is loaded until the screen closes, and the count is turned into crowns
 * when the day is solved.
 */
using Numora.Board;
using Numora.Constants;
using Numora.Play.Screens;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Daily.Levels;

/// <summary>Plays one day of the calendar. Its board always begins afresh; the mistakes decide on its crowns.</summary>
internal sealed partial class DailyChallengeGameplayScreen : BaseGameplayScreen
{
    /// <summary>
    /// Set first in Initialize. Day and StartsAfresh read it, so neither can be used earlier.
    /// </summary>
    private DailyChallengeGameplayScreenData _gameplayScreenData = null!;

    public static KindOfPlay Daily { get; } =
        new(LevelType.DailyChallenge) { IsReported = true, HasOffers = true, ShowsTotals = true, Multipliers = [1.5f, 1.3f, 1.2f] };

    public override KindOfPlay Kind => Daily;

    /// <summary>The crowns stand on the board until the calendar opens.</summary>
    public override bool HasTimeForBreak => false;

    public DailyChallengeUIManager UiManager { get; set; } = null!;

    protected override bool ShowItPostShow => false;

    /// <summary>A restart keeps what hints have filled; a new visit begins with an untouched board.</summary>
    protected override bool StartsAfresh => !_gameplayScreenData.IsRestart;

    protected override LevelProgressData LevelProgress =>
        DependencyProvider.Get<LevelProgressManager>().LevelDataObject.DailyChallengeLevelProgress;

    protected override string CatalogueName => GameConstants.DAILY_CHALLENGE_CATALOGUE;

    private ICalendarDateItem Day => _gameplayScreenData.CalendarDateItem;

    public override void Initialize(ZumScreenData? data)
    {
        _gameplayScreenData = (DailyChallengeGameplayScreenData)data!;
        LevelIndex = _gameplayScreenData.LevelIndex;
        DependencyProvider.Get<GameCacheHandler>().SetDailyChallengeGameScreen(LevelIndex);
        // Mistakes and the action stack are cleared before the base class begins, for a restart
        // too: hints may stay on the board, but the crowns are played for anew.
        UiManager.ResetMistakes();
        LevelProgress.UpdateActionStack([]);
        base.Initialize(data);
        GamePlayTopHud.SetIsDailyChallengeMode();
    }

    public override void DoBeforeClose()
    {
        base.DoBeforeClose();
        UiManager.Dispose();
    }

    /// <summary>
    /// The test for a restart relies on the order of CalendarDateItemState: Completed and the
    /// crowns are 4 to 7, while Selected is 3 and counts as a new start.
    /// </summary>
    protected override void InitializeGameplaySpecificTask(PuzzleLevelData level, bool isNewLvl) => TrackGame(
        TrackingConstants.TRACK_START,
        f: _gameplayScreenData.HostScreen,
        g: _gameplayScreenData.FromW2E ? TrackingConstants.TRACK_W2E : GameTrackingConstants.TRACK_DIRECT,
        s: Day.State >= CalendarDateItemState.Completed ? GameTrackingConstants.TRACK_RESTART : GameTrackingConstants.TRACK_NEW_START);

    protected override void OnLevelLoadCompleted(BoardInPlay board)
    {
        UiManager.Initialize();
        UiManager.PopulateUi(Day);
    }

    /// <summary>
    /// Passes on the same level and day, but not FromW2E, so the restarted game is reported as
    /// direct.
    /// </summary>
    protected override void RestartLevel() => ScreenManager.OpenScreen<DailyChallengeGameplayScreen>(
        new DailyChallengeGameplayScreenData(LevelIndex, Day, fromW2E: false, isRestart: true) { HostScreen = ScreenManager.GetCurrentScreen() });
}
