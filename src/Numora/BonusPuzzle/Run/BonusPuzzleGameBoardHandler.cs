/*
 * Keeps the score of one timed run and decides what follows each answer. A click signal reaches
 * OptionClicked, which updates streak and points, has the screen show them, and hands it
 * ShowNextEquation to call while the rows are faded out. The countdown calls back into OnTimerEnd,
 * which ends the scoring and gives control to the screen. Initialize has to come before the first
 * click, StartTimer begins the minute, and DoBeforeClose undoes the signal registrations and
 * detaches the timer.
 */
using Numora.BonusPuzzle.Equations;
using Numora.BonusPuzzle.Popups;
using Numora.Constants;
using Tolvane.Audio;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Timing;

namespace Numora.BonusPuzzle.Run;

/// <summary>The rules of a run: a minute, and answers that are worth more the more of them in a row are right.</summary>
internal sealed class BonusPuzzleGameBoardHandler(BonusPuzzleGameBoardScreen screen, string startSource, CancellationToken life)
{
    public const int BonusPuzzleGameTimeLimit = 60;

    /// <summary>
    /// Ceiling of what one answer is worth. Right answers in a row earn 1, 2, 3, 4, 5, 6, 6, so
    /// seven of them make 27 points.
    /// </summary>
    private const int MaxPoints = 6;
    private const float Volume = 0.7f;
    private const float BeforeNextEquation = 0.4f;

    /// <summary>Long enough to see which answer was wrong.</summary>
    private const float ShowMistake = 0.18f;
    /// <summary>
    /// Half of a transition fades out, half fades in. After a right answer the swap comes at 0.4 +
    /// 0.725 / 2 = 0.7625 s, after a wrong one at 0.18 + 0.375 / 2 = 0.3675 s.
    /// </summary>
    private const float TransitionAfterRight = 0.725f;
    private const float TransitionAfterWrong = 0.375f;

    private readonly BonusPuzzleGenerator _generator = new();
    private readonly BonusPuzzleHandler _bonusPuzzle = DependencyProvider.Get<BonusPuzzleHandler>();
    private readonly SignalBus _signalBus = DependencyProvider.Get<SignalBus>();
    private readonly TimeManager _timeManager = DependencyProvider.Get<TimeManager>();
    private CountDownTimer? _timer;
    /// <summary>
    /// Remembered from SetupEquation, so that an answer is tracked with the difficulty of the
    /// equation it belongs to.
    /// </summary>
    private DifficultyMode _currentDifficulty;
    /// <summary>
    /// Points of the latest right answer, 0 after a wrong one. Unlike ConsecutiveCorrect it stops
    /// growing at MaxPoints.
    /// </summary>
    private int _multiplier;
    private int _correctAnswerCount;
    private int _wrongAnswerCount;

    public int Score { get; private set; }

    public int MaxStreakAchieved { get; private set; }

    public int ConsecutiveCorrect { get; private set; }

    /// <summary>The time is up: nothing counts any more.</summary>
    public bool IsOver { get; private set; }

    public string TrackG => $"{_correctAnswerCount}_{_wrongAnswerCount}";

    public void Initialize() => _signalBus.Register<BonusPuzzleOptionClickedSignal>(OptionClicked);

    /// <param name="preserveStreak">The equation with which the game was explained counts.</param>
    public void ResetGameMetrics(bool preserveStreak)
    {
        // If the explained equation was answered right once, the multiplier stays at 1 and the
        // next right answer earns 2.
        if (!preserveStreak)
            (MaxStreakAchieved, _multiplier, ConsecutiveCorrect, _correctAnswerCount, _wrongAnswerCount) = (0, 0, 0, 0, 0);
    }

    public void StartTimer()
    {
        BonusPuzzleTrack.Game(_bonusPuzzle.GetTrackP(), "start", f: startSource);
        _timer = new CountDownTimer(BonusPuzzleGameTimeLimit, useUnscaledTime: false, screen.OnTimerValueChanged, OnTimerEnd);
        _timeManager.AttachTimedEvent(_timer);
    }

    public void PauseTimer()
    {
        _timer?.PauseTimer();
        // Removing before adding leaves a single registration when two pauses follow each other,
        // as when the app goes to the background while the quit popup is open.
        _signalBus.Unregister<BonusPuzzlePopupCancelBtnClicked>(ResumeTimer);
        _signalBus.Register<BonusPuzzlePopupCancelBtnClicked>(ResumeTimer);
    }

    public void ResumeTimer(BonusPuzzlePopupCancelBtnClicked signal)
    {
        _timer?.ResumeTimer();
        // The screen also calls this directly when the app comes back, so the registration is
        // dropped here and a later cancel signal does not resume again.
        _signalBus.Unregister<BonusPuzzlePopupCancelBtnClicked>(ResumeTimer);
    }

    public void SetupEquation(bool isFtue)
    {
        // Counted before the difficulty is asked for, since that depends on the number of the new
        // equation. The equation of the explanation is easy and touches neither the count nor the
        // difficulty record.
        if (!isFtue)
            _bonusPuzzle.EquationCount++;
        _currentDifficulty = isFtue ? DifficultyMode.Easy : _bonusPuzzle.GetNextDifficulty(_bonusPuzzle.EquationCount);
        var equation = _generator.Generate(_currentDifficulty, isFtue);
        if (!isFtue)
            _bonusPuzzle.RecordDifficulty(_currentDifficulty);
        screen.SetupEquationOnUI(equation);
    }

    public BonusPuzzleGameOverData GetPlayerData() => new(Score, _correctAnswerCount, _wrongAnswerCount);

    public void DoBeforeClose()
    {
        _signalBus.Unregister<BonusPuzzleOptionClickedSignal>(OptionClicked);
        // The screen can close while the timer is paused, with this handler still registered.
        _signalBus.Unregister<BonusPuzzlePopupCancelBtnClicked>(ResumeTimer);
        _timeManager.DetachTimedEvent(_timer);
    }

    private void OnTimerEnd()
    {
        // Set before the screen is told: a transition under way checks it and then brings no
        // further equation, and later clicks are dropped.
        IsOver = true;
        screen.OnTimerEnd().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    private void OptionClicked(BonusPuzzleOptionClickedSignal signal)
    {
        if (IsOver)
            return;

        var answer = signal.IsCorrectOptionClicked ? AnswerRight() : AnswerWrong();
        answer.FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    private Task AnswerRight()
    {
        ConsecutiveCorrect++;
        MaxStreakAchieved = Math.Max(MaxStreakAchieved, ConsecutiveCorrect);
        _multiplier = Math.Min(_multiplier + 1, MaxPoints);
        Score += _multiplier;
        _correctAnswerCount++;
        TrackAnswer("correct");
        Play(AudioConstants.BonusPuzzleCorrectAnswer);
        screen.ShowRightAnswer(ConsecutiveCorrect, _multiplier, Score);
        return screen.PlayEquationTransition(BeforeNextEquation, TransitionAfterRight, ShowNextEquation);
    }

    private Task AnswerWrong()
    {
        (_multiplier, ConsecutiveCorrect) = (0, 0);
        _wrongAnswerCount++;
        TrackAnswer("wrong");
        Play(AudioConstants.BonusPuzzleInCorrectAnswer);
        screen.ShowWrongAnswer();
        return screen.PlayEquationTransition(ShowMistake, TransitionAfterWrong, ShowNextEquation);
    }

    private void ShowNextEquation()
    {
        // Laying out an equation takes blocks from pools that are disposed when the screen closes,
        // so nothing is laid out once the token is cancelled.
        if (!life.IsCancellationRequested)
            SetupEquation(isFtue: false);
    }

    /// <summary>
    /// Callers update the counters first: from a fresh start, the third right answer in a row
    /// reports "3_6", and a wrong one after it "0_6".
    /// </summary>
    private void TrackAnswer(string answer) =>
        BonusPuzzleTrack.Game(_bonusPuzzle.GetTrackP(), "play", answer, $"{ConsecutiveCorrect}_{Score}", $"{_currentDifficulty}");

    private static void Play(string sound) => DependencyProvider.Get<AudioController>().PlaySound(sound, Volume);
}
