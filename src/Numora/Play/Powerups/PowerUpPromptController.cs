/*
 * Decides when a helper's button pulses, and reports it to telemetry. Initialize picks one of two
 * ways for the level: beginners are checked after a move by LookForUnnoticedTiles, the others get
 * the timed loop of StartIdleTimer and Prompt, which FollowMove restarts after a good move. That
 * loop is ended through _cts, by TryCancel. Initialize must come before the other calls, as it
 * sets _powerUp and _screen.
 */
using Engine.Timing;
using Numora.Board;
using Numora.Constants;
using Numora.Play.Bubbles;
using Numora.Play.Hints;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Tracking;

namespace Numora.Play.Powerups;

/// <summary>
/// Lets a helper pulse when it would help. Beginners see it once a level, when wrong tiles lie unnoticed on the board;
/// the others after a while without a good move. A bubble on the board comes first.
/// </summary>
internal sealed class PowerUpPromptController : IDisposable
{
    private const int LevelsAsBeginner = 15;
    private const int MovesUntilStop = 2;
    /// <summary>
    /// Compared with &gt;, so it takes two such tiles to start the pulse.
    /// </summary>
    private const int UnnoticedTiles = 1;

    private readonly PlayerProgressManager _playerProgressManager = DependencyProvider.Get<PlayerProgressManager>();
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();
    private BasePowerup _powerUp = null!;
    private IHelpedScreen _screen = null!;
    private PowerUpPromptRuntime _puPromptRuntime = new();
    private CancellationTokenSource? _cts;
    private bool _isBeginner;
    private int _movesPlayed;

    /// <summary>It has pulsed in this level.</summary>
    public bool IsPowerUpAnimated { get; private set; }

    /// <summary>
    /// A limit of -1 means none. With a limit of 2, the counts 0 and 1 still allow a prompt.
    /// </summary>
    private bool MayPromptAgain => _puPromptRuntime.PromptPerLevel == -1
        || _playerProgressManager.GetPuPromptCountInCurrentLevel() < _puPromptRuntime.PromptPerLevel;

    public void Initialize(BasePowerup powerUp, IHelpedScreen screen)
    {
        (_powerUp, _screen) = (powerUp, screen);
        _puPromptRuntime = DependencyProvider.Get<RemoteConfigManager>().GetRemoteConfigData<PowerUpPromptRuntime>();
        _isBeginner = _playerProgressManager.TotalLevelsCompleted < LevelsAsBeginner;
        _signalBus.Register<BubbleSignal>(OnBubbleSignal);
        _cts = new CancellationTokenSource();
        if (!_isBeginner)
            StartIdleTimer();
    }

    /// <param name="targetCellView">None where the tile went back to the rack.</param>
    public void OnMovePlayed(ICellView? targetCellView)
    {
        if (_isBeginner)
            LookForUnnoticedTiles();
        else
            FollowMove(targetCellView);
    }

    public void ForceStop()
    {
        TryCancel();
        _powerUp.StopPulsatingPowerUp();
    }

    public void Dispose()
    {
        // Reports nothing if ForceStop has already ended the wait.
        if (TryCancel())
            Report(GameTrackingConstants.TRACK_DISMISS);
        _signalBus.Unregister<BubbleSignal>(OnBubbleSignal);
    }

    private void LookForUnnoticedTiles()
    {
        // A pulse on move 5 sets the count to 0; move 6 makes it 1, move 7 makes it 2 and stops
        // the pulse. IsPowerUpAnimated stays true, so no second one follows.
        _movesPlayed++;
        if (!IsPowerUpAnimated && _powerUp.IsBaseConditionSatisfiedForPowerUpPrompt()
            && _screen.HintLogic.WronglyPlacedCellsWithCorrectOrInvalidStateCount() > UnnoticedTiles)
        {
            _movesPlayed = 0;
            Pulsate();
            Report(TrackingConstants.TRACK_VIEW);
        }
        else if (_movesPlayed >= MovesUntilStop)
        {
            _movesPlayed = 0;
            _powerUp.StopPulsatingPowerUp();
        }
    }

    /// <summary>A wrong move is no reason to wait longer.</summary>
    private void FollowMove(ICellView? target)
    {
        if (_cts != null)
        {
            // A tile back in the rack (null) or an incorrect cell leaves the timer running; an
            // input cell in another state restarts it.
            if (target is not InputCellView { Cell.CellState: not EquationState.Incorrect })
                return;

            TryCancel();
            Report(GameTrackingConstants.TRACK_USER_DISMISS);
            _powerUp.StopPulsatingPowerUp();
        }

        StartIdleTimer();
    }

    private void StartIdleTimer()
    {
        if (!_powerUp.IsBaseConditionSatisfiedForPowerUpPrompt() || !MayPromptAgain)
            return;

        // Ends an older wait before its source is overwritten, or two loops would run at once.
        TryCancel();
        _cts = new CancellationTokenSource();
        Prompt(_cts.Token).FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    /// <summary>Whoever ends the wait stops the pulse as well. Where nobody does, the next wait begins.</summary>
    private async Task Prompt(CancellationToken token)
    {
        var row = $"{GameTrackingConstants.TRACK_POWERUP_PULSATE}_{_powerUp.PowerUp.Value}";
        // Cancelling ends the method at either delay, so a wait cut short here neither pulses nor
        // adds to the level's count.
        await Delay.Seconds(_puPromptRuntime.IdleTime, token);
        Pulsate();
        _playerProgressManager.AddPuPromptCountInCurrentLevel();
        Report(TrackingConstants.TRACK_VIEW, row);
        await Delay.Seconds(_puPromptRuntime.ActiveTime, token);
        // Both delays are over, so this only clears _cts. If StartIdleTimer then declines, the
        // next move finds null and may try again.
        TryCancel();
        Report(GameTrackingConstants.TRACK_DISMISS, row);
        _powerUp.StopPulsatingPowerUp();
        StartIdleTimer();
    }

    private void Pulsate()
    {
        IsPowerUpAnimated = true;
        _powerUp.PulsatePowerUp();
    }

    private void OnBubbleSignal(BubbleSignal signal)
    {
        if (!signal.Spawned)
            return;

        // Must come before ForceStop, which empties _cts.
        if (_cts != null)
            Report(GameTrackingConstants.TRACK_DISMISS);
        ForceStop();
    }

    /// <summary>Answers whether there was something to end.</summary>
    private bool TryCancel()
    {
        var running = _cts;
        // Emptied before Cancel, because Cancel can run waiting code at once, and that code must
        // not meet the old source.
        _cts = null;
        running?.Cancel();
        running?.Dispose();
        return running != null;
    }

    private void Report(string f, string o = GameTrackingConstants.TRACK_POWERUP_PULSATE) =>
        Track.AddTracking(k: TrackingConstants.TRACK_DIALOG, p: _screen.TrackP, o: o, f: f);
}
