/*
 * Fills the tab where duels begin from the state BattleModeFeature holds. Initialize writes to the
 * widgets at once, so DuelHomeLayout must have set them before it runs. It paints league, standing
 * and season once and starts the month countdown, which DoBeforeClose stops. The click handlers,
 * wired by the layout, start a duel, explain the lock or open the info popup.
 */
using Numora.Board;
using Numora.Constants;
using Numora.Duels.Match;
using Numora.Duels.Popups;
using Numora.Duels.Tickets;
using Numora.Duels.Widgets;
using Numora.Look.Widgets;
using Numora.Popups;
using Numora.Screens;
using Numora.Screens.Features;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Popups;
using Tolvane.Screens;
using Tolvane.Timing;
using Tolvane.Tracking;
using Tolvane.UI.Buttons;

namespace Numora.Duels;

/// <summary>Where duels begin: the month, the player's league, and what it takes to climb.</summary>
internal sealed class BattleModeScreen : TabScreen
{
    /// <summary>
    /// Counts down to one month after SeasonStart. StartMonthlyTimer passes itself along as the
    /// last callback, so a new count reads SeasonStart afresh.
    /// </summary>
    private readonly ButtonCountdown _season = new();

    public VelkoText CurrentMonthText { get; set; } = null!;

    public VelkoText NextMonthTimerText { get; set; } = null!;

    public LeagueBadge League { get; set; } = null!;

    public LeagueCard Card { get; set; } = null!;

    public VelkoButton PlayButton { get; set; } = null!;

    /// <summary>In place of the play button while duels are closed.</summary>
    public VelkoButton LockedButton { get; set; } = null!;

    /// <summary>
    /// Looked up at each use and not kept, so the screen holds no feature instance of its own.
    /// </summary>
    private static BattleModeFeature Duels => DependencyProvider.Get<BattleModeFeature>();

    public override void Initialize(ZumScreenData? data)
    {
        Duels.BeginVisit();
        DependencyProvider.Get<GameCacheHandler>().SetNonGameScreen();
        // Months count from 1 and the array from 0: January, month 1, reads MONTHS[0].
        CurrentMonthText.SetText(GameConstants.MONTHS[Duels.Progress.SeasonStart.Month - 1]);
        StartMonthlyTimer();
        League.Show(Duels.GetCurrentLeague());
        Card.ShowStanding(Duels.Progress.Standing);
        Card.ShowSeason(Duels.Progress.CurrentSeason);
        SetPlayBtn();
        MatchmakingLayout.PaintAhead();
        Report(GameTrackingConstants.TRACK_DUELS, TrackingConstants.TRACK_VIEW);
    }

    public override void PostShow() =>
        DependencyProvider.Get<PopupManager>().ShowAutoPopup(NumoraPopupLocation.BattleModeScreenOpened).FireAndForgetSafeAsync(Dudodu.Instance);

    public override void DoBeforeClose() => _season.Stop();

    public void OnPlayBtnClicked()
    {
        // A false ends the click before anything is tracked, so TRACK_PLAY counts only clicks that
        // go on to start a duel.
        if (!DuelTickets.HasOneOrOffersMore())
            return;

        Report(GameTrackingConstants.TRACK_DUELS, TrackingConstants.TRACK_PLAY);
        Duels.StartNewBattleModeGame();
    }

    public void OnLockedBtnClicked()
    {
        Notices.Show(LocalizationManager.Localize("Complete {0} levels to unlock", Duels.GetBattleModeUnlockLevel()));
        DialogTrack.AddPlain(
            ScreenData?.StartSource ?? "", GameTrackingConstants.TRACK_COMPLETE_LEVELS, TrackingConstants.TRACK_VIEW,
            $"{DependencyProvider.Get<GameCallbacksHandler>().GetTotalLevelsCompleted()}");
    }

    public void OnInfoBtnClicked() =>
        ScreenManager.OpenPopup<BattleModeInfoPopup>(new ZumScreenData { StartSource = GameTrackingConstants.TRACK_INFO });

    /// <summary>What stands on the screen stays as it is until it is opened anew.</summary>
    private void StartMonthlyTimer() => _season.StartUntil(Duels.Progress.SeasonStart.AddMonths(1), ShowTime, StartMonthlyTimer);

    private void ShowTime(long seconds) => NextMonthTimerText.Text = TimeFormat.GetTimerStringWithFormat(seconds, TimeFormatEnum.XDHXMM);

    /// <summary>
    /// Exactly one of the two buttons is active. The locked label is written in either case: 7
    /// levels done of a needed 15 reads "7/15".
    /// </summary>
    private void SetPlayBtn()
    {
        var isOpen = Duels.IsBattleModeUnlocked();
        PlayButton.Node.SetActive(isOpen);
        LockedButton.Node.SetActive(!isOpen);
        LockedButton.Label().Text = $"{DependencyProvider.Get<PlayerProgressManager>().TotalLevelsCompleted}/{Duels.GetBattleModeUnlockLevel()}";
    }

    private void Report(string what, string action) => Track.AddTracking(
        k: TrackingConstants.TRACK_DIALOG, c: ScreenData?.StartSource ?? "", o: what, f: action, g: GetTrackG(), s: $"{Duels.GetCurrentPoints()}");

    /// <summary>
    /// Joins league, wins, losses and tickets with underscores. The league goes out as its number,
    /// where DuelStats writes its name: league value 4 with 3 wins, 2 losses and 5 tickets gives
    /// "4_3_2_5". Without a season, wins and losses read 0; before duels are unlocked the whole
    /// text is "locked".
    /// </summary>
    private static string GetTrackG()
    {
        var season = Duels.Progress.CurrentSeason;
        return Duels.IsBattleModeUnlocked()
            ? $"{(int)Duels.GetCurrentLeague()}_{season?.Wins ?? 0}_{season?.Losses ?? 0}_{DuelTickets.Count}"
            : "locked";
    }
}
