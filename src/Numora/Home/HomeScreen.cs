/*
 * Runs the home screen from opening to leaving. Initialize sets up what is seen at once: backdrop,
 * play buttons and features. PostShow prepares what may come next, reports the icons and starts
 * two delayed tasks, one for a popup and one for the banner. Both hang on _leaving, which
 * OutroAnimation cancels. The play buttons call back into Play, which opens either a chapter's
 * intro or the level itself.
 */
using Engine.Scene;
using Engine.Timing;
using Numora.Board;
using Numora.Chapters;
using Numora.Constants;
using Numora.Jigsaw;
using Numora.LevelComplete;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Play.Series;
using Numora.Popups;
using Numora.Screens;
using Numora.Screens.Features;
using Numora.Screens.TopBars;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Players;
using Tolvane.Popups;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Home;

/// <summary>Where every way begins and ends: the two series to play, and the way into everything that is live.</summary>
internal sealed class HomeScreen : ZumScreen, IPlayPointer
{
    /// <summary>Seconds after which popups may open by themselves, if nothing else has.</summary>
    private const float PopupDelay = 0.5f;

    /// <summary>
    /// Shared by the delayed tasks of one visit. A cancelled source cannot be used again, so
    /// Initialize makes a new one; the screen is kept in memory and may be opened many times.
    /// </summary>
    private CancellationTokenSource _leaving = new();
    private LevelModeButtonsParent? _levelModeButtons;

    public Backdrop Backdrop { get; set; } = null!;

    public ScreenTopHud TopHud { get; set; } = null!;

    public FeatureButtons Features { get; set; } = null!;

    /// <summary>Shown to the makers only.</summary>
    public Node Developers { get; set; } = null!;

    public Node ButtonsContainer { get; set; } = null!;

    public Template<LevelModeButtonsParent> LevelModeButtonsTemplate { get; set; } = null!;

    /// <summary>There from the beginning, so that they are painted when the screen first shows.</summary>
    public LevelModeButtonsParent? FirstLevelModeButtons { get; set; }

    private static PlayerProgressManager Player => DependencyProvider.Get<PlayerProgressManager>();

    public override void Initialize(ZumScreenData? data)
    {
        _leaving = new CancellationTokenSource();
        Backdrop.Show(ChaptersProgressManager.ShownIndex);
        DependencyProvider.Get<GameCacheHandler>().SetNonGameScreen();
        DialogTrack.Add(o: GameTrackingConstants.TRACK_HOME, f: TrackingConstants.TRACK_VIEW);
        Developers.SetActive(DependencyProvider.Get<UserDataHandler>().IsSuperUser);
        // Before PulsateButton can have an effect there must be a pair of buttons; until this call
        // _levelModeButtons is null and the pulse is skipped.
        ShowLevelButtons();
        Features.Refresh();
        WonPictures.Keep();
    }

    public override void PostShow()
    {
        DependencyProvider.Get<LevelLoader>().LoadLevels();
        // What opens next: the board, or the first picture of a new chapter.
        var chapters = DependencyProvider.Get<ChaptersProgressManager>();
        // Play asks the same question of IntroDueFrom: null leads to the board, anything else to
        // the chapter's intro. Soft is asked for in the first case.
        Backdrop.Prepare(chapters.ChapterIndex, soft: chapters.IntroDueFrom == null);
        Backdrop.Prepare(Places.Duels);
        ReportIcons();
        FireAutoPopupSignal(_leaving.Token).FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
        ShowBanner(_leaving.Token).FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
        base.PostShow();
    }

    public override void OutroAnimation(Action? callback, ScreenAnimationType animationType)
    {
        // Cancelled before the animation, so that a waiting popup or banner does not come up over
        // a screen that is going away.
        _leaving.Cancel();
        base.OutroAnimation(callback, animationType);
    }

    public void RelaxLevelButtonClicked() => Play(LevelMode.Relax);

    public void ExpertLevelButtonClicked() => Play(LevelMode.Expert);

    /// <summary>Points at the series that was played last.</summary>
    public void PulsateButton() => _levelModeButtons?.PulsateButton(Player.LastOpenedLevelMode);

    void IPlayPointer.PointAtPlay() => PulsateButton();

    protected override bool GoBack() => TopHud.ShowContentAgain();

    private static void Play(LevelMode mode)
    {
        // The index counts from 0, as it is tracked and handed on; the label on the button shows
        // one more.
        var index = Player.GetCurrentLevelIndex(mode);
        var screen = ScreenManager.GetCurrentScreen();
        DialogTrack.AddPlain(screen, $"{index}", TrackingConstants.TRACK_CLICK);
        if (DependencyProvider.Get<ChaptersProgressManager>().IntroDueFrom != null)
        {
            // The intro's data carries the host screen but no mode, so the choice is stored with
            // the player before the intro opens.
            Player.SetLastLevelMode(mode);
            ScreenManager.OpenScreen<ChapterIntroScreen>(new ChapterIntroScreenData { HostScreen = screen });
            return;
        }

        ScreenManager.OpenScreen<ModeGameplayScreen>(new ModeGameplayScreenData(index, mode, isRestart: false) { HostScreen = screen });
    }

    private void ReportIcons()
    {
        // Refreshed first, so that the names are those of the present offer and not of the last
        // opening.
        Features.Refresh();
        DialogTrack.AddPlain(o: GameTrackingConstants.TRACK_HOME_SCREEN_ICONS, f: Features.IconNames);
    }

    private void ShowLevelButtons()
    {
        // On the first opening there is no old pair, and the one built with the layout is used.
        // Later openings destroy the pair before and create another.
        _levelModeButtons.DestroyNode();
        _levelModeButtons = FirstLevelModeButtons ?? LevelModeButtonsTemplate.Create(ButtonsContainer);
        // Given away once. If it stayed, the next opening would take up the pair that has just
        // been destroyed.
        FirstLevelModeButtons = null;
        _levelModeButtons.Initialize(this, Player.GetCurrentLevelIndex(LevelMode.Relax), Player.GetCurrentLevelIndex(LevelMode.Expert));
    }

    /// <summary>A frame later, since the screen fills the present one with its own work.</summary>
    private static async Task ShowBanner(CancellationToken leaving)
    {
        await Delay.Frame(leaving);
        DependencyProvider.Get<AdsManager>().ShowBannerAd();
    }

    private async Task FireAutoPopupSignal(CancellationToken leaving)
    {
        await Delay.Seconds(PopupDelay, leaving);
        // Half a second is enough for the player to open something. Then this visit's popup is
        // dropped, not put off.
        if (ScreenManager.IsAnyPopupOpen() || ScreenManager.GetTopScreen() != this)
            return;

        await DependencyProvider.Get<PopupManager>().ShowAutoPopup(NumoraPopupLocation.HomeScreenOpened);
    }
}
