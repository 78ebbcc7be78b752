/*
 * Runs the plays of one step. Play restores the count and starts PlayAll, which waits out the
 * initial delay, begins the first play and then the repeats. Each play must end in
 * MarkAsCompleted, or the next never begins. The waits here hang on Life, so a stop ends them; a
 * failure other than cancellation stops the whole sequence.
 */
using Engine.Timing;
using SkiaSharp;
using Tolvane.Common;

namespace Tolvane.Sequences.Velko;

public abstract partial class VelkoAction
{
    private CancellationTokenSource? _life;

    /// <summary>Cancelled when the step is stopped.</summary>
    protected CancellationToken Life => _life?.Token ?? CancellationToken.None;

    internal void Play()
    {
        Debug("Play Action", SKColors.Yellow);
        if (!Active)
            return;

        // Only a warning: the step still plays, but Life is then None and a stop cannot cancel its
        // waits.
        if (_life == null)
            Dudodu.LogWarning($"The {GetType().Name} action is being played without having been initialized. Call Initialization() first.");
        ResetPlays();
        Run(PlayAll);
        TrackData?.Send();
    }

    /// <summary>One play is over; after the last one the sequence hears of it.</summary>
    protected void MarkAsCompleted()
    {
        IsCompleted = true;
        // The present play is already taken off. With NumberOfRepeats 2 the count starts at 3 and
        // reads 2, 1, 0 as the plays end, so only the third tells the owner.
        if (Timing.RepeatForever || PlaysLeft > 0)
            return;

        Owner?.ActionCompleted(this);
        IsPlaying = false;
        Debug("Complete Action", SKColors.Green);
        Guard.Run(CustomOnPlayerComplete);
    }

    /// <summary>For work that takes time. It runs at once to its first wait.</summary>
    protected void Run(Func<Task> work) => RunGuarded(work).FireAndForgetSafeAsync(Dudodu.Instance);

    private async Task RunGuarded(Func<Task> work)
    {
        try
        {
            await work();
        }
        catch (OperationCanceledException)
        {
            Dudodu.Log($"{Label} cancelled");
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
            Owner?.StopSequencer();
        }
    }

    private async Task PlayAll()
    {
        if (Timing.InitialDelay > 0)
        {
            InInitialDelay = true;
            await Delay.Seconds(Timing.InitialDelay, Life);
            InInitialDelay = false;
        }

        // Has to precede PlayOnce: a step that completes at once sets it back to false.
        IsPlaying = true;
        PlayOnce();
        while (Timing.RepeatForever || PlaysLeft > 0)
        {
            while (!IsCompleted)
                await Delay.Frame(Life);
            await Delay.Seconds(Timing.DelayBetweenRepeats, Life);
            PlayOnce();
        }
    }

    private void PlayOnce()
    {
        IsCompleted = false;
        PlaysLeft--;
        PlayCount++;
        CustomPlayAction();
    }
}
