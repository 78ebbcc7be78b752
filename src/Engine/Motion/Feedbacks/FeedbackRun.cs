/*
 * Drives one play of a player's schedule. Advance turns the clock's delta into run time, MoveTo
 * hands each entry the time since its own start, and EndOrLoop closes or restarts the round. Stop
 * ends the run quietly, while SkipToEnd and a natural end report to the player's Finish, which
 * raises completion only if this run is still its current one.
 */
using System.Numerics;
using Engine.Running;
using Engine.Scene;
using Engine.Timing;

namespace Engine.Motion.Feedbacks;

/// <summary>One play of a feedback player, from its start to its end.</summary>
internal sealed class FeedbackRun(FeedbackPlayer player, FeedbackSchedule schedule, Vector3 position, float intensity) : IMotion
{
    private const double Tolerance = 0.00001;

    private readonly float _delay = player.InitialDelay;
    private double _time;
    private bool _isOver;

    EngineObject IMotion.Owner => player;

    bool IMotion.IsOver => _isOver;

    bool IMotion.IsEndless { get; } = schedule.LoopsForEver || schedule.Entries.Exists(entry => entry.Step.Repeats < 0);

    /// <summary>
    /// A multiplier of 2 halves the advance: one second of clock moves the run by 0.5. The floor
    /// keeps a multiplier of 0 from dividing by zero.
    /// </summary>
    void IMotion.Advance(GameClock clock) =>
        MoveTo(_time + (player.Unscaled ? clock.UnscaledDelta : clock.Delta) / Math.Max(0.0001f, player.TimeMultiplier));

    /// <summary>A step does not want to be begun anew now.</summary>
    public bool HoldsOffReplay => schedule.Entries.Any(entry => entry is { IsRunning: true, Step.HoldsOffReplay: true });

    /// <param name="time">Seconds since the start, initial delay included.</param>
    public void MoveTo(double time)
    {
        _time = time;
        var place = time - _delay;
        if (place < -Tolerance)
            return;

        // The flag is checked again for each entry, because a step's own code may stop the player
        // halfway through the loop.
        foreach (var entry in schedule.Entries)
            if (!_isOver && !entry.IsOver)
                Move(entry, (float)(place - entry.Start));

        if (!_isOver && place >= schedule.Length - Tolerance)
            EndOrLoop(place);
    }

    public void Stop()
    {
        if (_isOver)
            return;

        _isOver = true;
        foreach (var entry in schedule.Entries)
            if (entry.IsRunning)
                Guarded.Run(entry.Step.Stop, player);
    }

    /// <summary>What ends last is applied last, since it would have had the last word.</summary>
    public void SkipToEnd()
    {
        if (_isOver)
            return;

        // Set before the steps run, so that a step which stops the player here finds the run
        // already over.
        _isOver = true;
        foreach (var entry in schedule.Entries.OrderBy(entry => entry.Start + entry.Length).ToArray())
            Guarded.Run(() => entry.Finish(schedule.IsBackwards, position, intensity), player);
        player.Finish(this);
    }

    private void EndOrLoop(double place)
    {
        if (schedule.LoopsForEver && schedule.Length > 0)
        {
            // Without the reset, MoveTo would pass over the finished entries in the next round.
            foreach (var entry in schedule.Entries)
                entry.Reset();
            MoveTo(_delay + place % schedule.Length);
            return;
        }

        foreach (var entry in schedule.Entries)
            if (!entry.IsOver)
                return; // an endless step plays on until somebody stops it

        _isOver = true;
        player.Finish(this);
    }

    private void Move(ScheduledStep entry, float time)
    {
        try
        {
            entry.MoveTo(time, schedule.IsBackwards, position, intensity);
        }
        catch (Exception exception)
        {
            // A step that throws counts as over, so it is not tried again on the next frame and
            // does not hold up the end.
            entry.GiveUp();
            Guarded.Report(exception, player);
        }
    }
}
