/*
 * Carries the screen from its opening to the start of the clock, and handles pausing and leaving.
 * Initialize creates the handler, then PostShow launches StartGame, which passes through the intro
 * popup and ShowGameStartScreen to StartRun. With the explanation, StartGame ends early, and the
 * tap on its second page continues at ShowGameStartScreen. The token of _life is shared by the
 * delays and the handler, so cancelling it in DoBeforeClose ends what is still waiting.
 */
using Engine.Motion;
using Numora.Board;
using Numora.BonusPuzzle.Effects;
using Numora.BonusPuzzle.Popups;
using Numora.Constants;
using Numora.Unlocks;
using Tolvane.Audio;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Core.LifeCycle;
using Tolvane.Screens;
using Tolvane.UI.Buttons;

namespace Numora.BonusPuzzle.Run;

/// <summary>A minute of equations. What surrounds the run is told here, one step after the other.</summary>
internal sealed partial class BonusPuzzleGameBoardScreen : ZumScreen
{
    private readonly CancellationTokenSource _life = new();
    private BonusPuzzleHandler _bonusPuzzleHandler = null!;
    private BonusPuzzleGameBoardHandler _run = null!;
    private SignalBus _signalBus = null!;
    /// <summary>
    /// True from StartRun until closing. Before that there is no timer, so a pause of the app is
    /// ignored.
    /// </summary>
    private bool _isGameStarted;
    private bool _isQuitPopupOpen;

    public VelkoButton BackButton { get; set; } = null!;

    public StartCountdown Countdown { get; set; } = null!;

    public BonusPuzzleParticleAnimationHandler StreakBorder { get; set; } = null!;

    public BonusPuzzleGemScoreAnimator Gems { get; set; } = null!;

    /// <summary>
    /// The pattern is false while _run is null, so nothing is at stake before Initialize.
    /// </summary>
    public override bool IsAtStake => _run is { IsOver: false };

    public override bool HasTimeForBreak => _run is { IsOver: true } && DependencyProvider.Get<LevelProgressManager>().HasSolvedBoard;

    private static AudioController Audio => DependencyProvider.Get<AudioController>();

    public override void Initialize(ZumScreenData? data)
    {
        _bonusPuzzleHandler = DependencyProvider.Get<BonusPuzzleHandler>();
        _signalBus = DependencyProvider.Get<SignalBus>();
        _signalBus.Register<BonusPuzzlePopupCancelBtnClicked>(OnQuitPopupCancelled);
        DependencyProvider.Get<OrrinLifeCycleHandler>().OnApplicationPause += OnApplicationPause;
        _run = new BonusPuzzleGameBoardHandler(this, data?.StartSource ?? "", _life.Token);
        _run.Initialize();
        Clock.Show(BonusPuzzleGameBoardHandler.BonusPuzzleGameTimeLimit);
        Gems.SetScore(0);
        // From a run that has not begun there is nothing to come back to.
        BackButton.Interactable = false;
    }

    public override void PostShow()
    {
        _bonusPuzzleHandler.IncrementDailyPlayCount();
        Audio.PlayBgMusic(AudioConstants.BonusPuzzleBgm, loop: true, blendMusic: true);
        StartGame().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    public override void DoBeforeClose()
    {
        // Comes first, so that waiting sequences find the screen gone before its run and blocks
        // are taken down.
        _life.Cancel();
        _isGameStarted = false;
        _signalBus.Unregister<BonusPuzzlePopupCancelBtnClicked>(OnQuitPopupCancelled);
        // Still registered if the screen closes before the explanation has sent its signal.
        _signalBus.Unregister<BonusPuzzleRestartGameboardScreen>(RestartGameScreen);
        DependencyProvider.Get<OrrinLifeCycleHandler>().OnApplicationPause -= OnApplicationPause;
        _run.DoBeforeClose();
        DisposeBlocks();
        Audio.PlayMainBgMusic(true);
    }

    public void OnBackBtnClick()
    {
        // The flag keeps a second tap from opening another popup while the first is still there.
        if (_run.IsOver || _isQuitPopupOpen)
            return;

        BonusPuzzleTrack.Game(_bonusPuzzleHandler.GetTrackP(), "back");
        _isQuitPopupOpen = true;
        // This also registers the handler's ResumeTimer for the popup's cancel signal, so the
        // clock restarts without further help from here.
        _run.PauseTimer();
        ScreenManager.OpenPopup<BonusPuzzleQuitPopup>();
    }

    private async Task StartGame()
    {
        await Show<BonusPuzzleIntroPopup>();
        // TryExplain runs only while the explanation has not been seen. If it answers true, the
        // run goes on from FtueScreenClicked; if false, it starts right away without one.
        if (!DependencyProvider.Get<FtueProgressManager>().IsBonusPuzzleFtueSeen && await TryExplain())
            return;

        await ShowGameStartScreen();
    }

    private async Task ShowGameStartScreen()
    {
        // Nobody has come farther since the leaderboard began.
        if (_bonusPuzzleHandler.EquationCount == 0 && !_isFtue)
            await Show<BonusPuzzleInfoPopup>(new ZumScreenData { StartSource = ScreenManager.GetCurrentScreen() });

        _run.ResetGameMetrics(preserveStreak: _isFtue);
        Gems.SetScore(_run.Score);
        // After the explanation the first equation lies there already.
        if (!_isFtue)
            ShowFirstEquation();
        // Cleared only now, because the steps above read it: after the explanation the info popup
        // is skipped, the streak is kept and the equation on the board stays.
        _isFtue = false;
        BonusPuzzleTrack.Dialog(_bonusPuzzleHandler.GetTrackP(), "", BonusPuzzleTrack.Countdown, BonusPuzzleTrack.View);
        // The figures may stand where the streak of the explanation does.
        Gems.HideStreakLabel();
        await Countdown.Play();
        // Play returns without an error when its node has gone, so a closed screen has to be
        // caught here, before a timer is started for it.
        RequireLife();
        StartRun();
    }

    private void ShowFirstEquation()
    {
        (EquationRow.Alpha, OptionsRow.Alpha) = (0, 0);
        // Laid out while both rows are transparent, so the blocks are not seen being placed.
        _run.SetupEquation(isFtue: false);
        Fade(1, ClearSeconds, Ease.OutQuad);
    }

    private void StartRun()
    {
        BonusPuzzleTrack.Dialog(_bonusPuzzleHandler.GetTrackP(), "", BonusPuzzleTrack.Countdown, "dismiss");
        _bonusPuzzleHandler.UpdateLastSurfacedLevel();
        _isGameStarted = true;
        _run.StartTimer();
        // The equation on the board was laid out before _isGameStarted was set, so its options are
        // still locked.
        UnlockAnswers();
        BackButton.Interactable = true;
    }

    /// <summary>Opens a popup and waits until it has closed, with the screen at the latest.</summary>
    private async Task Show<T>(ZumScreenData? data = null)
        where T : ZumScreen
    {
        var opened = await ScreenManager.OpenPopupAsync<T>(data);
        // Without an opened popup or a completion source there is nothing to wait for, and the
        // sequence goes straight on.
        if (opened?.ScreenCloseCompletionSource is { } closed)
            await closed.Task;
        RequireLife();
    }

    /// <summary>Throws where the screen has gone, which ends the sequence that calls it.</summary>
    private void RequireLife()
    {
        // The exception unwinds through the awaiting methods, so no later step, such as starting
        // the timer or opening the home screen, runs for a closed screen.
        if (_life.IsCancellationRequested)
            throw new TaskCanceledException();
    }

    /// <summary>
    /// The handler hears the same signal and resumes the timer; here only the flag is cleared that
    /// holds back the back button and OnApplicationPause.
    /// </summary>
    private void OnQuitPopupCancelled(BonusPuzzlePopupCancelBtnClicked signal) => _isQuitPopupOpen = false;

    private void OnApplicationPause(bool isPaused)
    {
        if (!_isGameStarted)
            return;

        // If the app returns while the quit popup is open, the clock stays stopped until the popup
        // is cancelled.
        if (isPaused)
            _run.PauseTimer();
        else if (!_isQuitPopupOpen)
            _run.ResumeTimer(default);
    }
}
