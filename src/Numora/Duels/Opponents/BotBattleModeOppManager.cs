/*
 * Acts out a BotSchedule as time passes and tells of moves, lost lives and the end through the
 * events of the base class. StartMatch attaches it to the TimeManager, and OnTimeTick then takes
 * at most one loss and one move per tick. The two counters are also the indexes of the next
 * entries, which is why the schedule's lists must be sorted.
 */
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Timing;

namespace Numora.Duels.Opponents;

/// <summary>
/// Plays by its schedule, to the whole second, also while the window is minimised. What is due at one moment follows
/// step by step, so that the player sees every tile.
/// </summary>
internal sealed class BotBattleModeOppManager(BattleModeOpponentData opponentData, BotSchedule schedule) : BattleModeOppManager(opponentData), ITimedEvent
{
    private const float SecondsBetweenMoves = 0.4f;

    private float _elapsed;
    private float _nextMove;
    private float _nextLoss;
    private int _moves;
    private int _livesLost;
    private long _pauseStart;
    private bool _isPlaying;

    private bool IsMoveDue => _moves < schedule.MoveTimes.Count && IsDue(schedule.MoveTimes[_moves], _nextMove);

    private bool IsLossDue => _livesLost < schedule.LifeTimes.Count && IsDue(schedule.LifeTimes[_livesLost], _nextLoss);

    public override void StartMatch()
    {
        _isPlaying = true;
        DependencyProvider.Get<TimeManager>().AttachTimedEvent(this);
    }

    public override void StopMatch()
    {
        // Makes a second call, or one before the start, do nothing; Dispose comes through here
        // too.
        if (!_isPlaying)
            return;

        _isPlaying = false;
        DependencyProvider.TryGetInstance<TimeManager>()?.DetachTimedEvent(this);
    }

    /// <summary>Whoever hears of a step may stop the match.</summary>
    public void OnTimeTick(float deltaTime)
    {
        _elapsed += deltaTime;
        if (_isPlaying && IsLossDue)
            LoseLife();
        // Asked again, because a listener told of the lost life may have stopped the match.
        if (_isPlaying && IsMoveDue)
            Move();
    }

    public bool IsTimeCompleted() => !_isPlaying;

    public void OnApplicationPaused(bool paused)
    {
        var now = CommonUtil.GetCurrentTimestamp();
        // Adds the time spent paused. Zero means that no pause was noted, so a resume without one
        // adds nothing.
        if (!paused && _pauseStart > 0)
            _elapsed += SavedTime.Between(_pauseStart, now);
        _pauseStart = paused ? now : 0;
    }

    public void IncrementTimeViaCheats(long seconds) => _elapsed += seconds;

    /// <summary>
    /// The schedule counts in rounded seconds: 7.4 is due at 7. The second condition spreads
    /// overdue steps, so after a long pause they follow at least 0.4 s apart.
    /// </summary>
    private bool IsDue(float time, float earliest) => _elapsed >= MathF.Round(time) && _elapsed >= earliest;

    private void Move()
    {
        _nextMove = _elapsed + SecondsBetweenMoves;
        TellMove(++_moves);
        // The last tile wins, unless a listener has stopped the match on hearing of it.
        if (_isPlaying && _moves == schedule.MoveTimes.Count)
            TellWin();
    }

    private void LoseLife()
    {
        _nextLoss = _elapsed + SecondsBetweenMoves;
        _livesLost++;
        TellLifeLost();
        if (_isPlaying && _livesLost == BattleModeConstants.Lives)
            TellLoss();
    }
}
