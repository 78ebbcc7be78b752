/*
 * Plays the steps in one of two ways. Without an active pause all are started in one go; otherwise
 * PlayStepByStep goes through them by index, waits where a pause asks for it, lets a looper set
 * the index back and calls Complete itself. SkippingToTheEnd passes over pauses not yet begun and
 * ends the waiting in AwaitActions.
 */
using Engine.Timing;
using Tolvane.Common;
using Tolvane.Sequences.Velko.Steps;

namespace Tolvane.Sequences.Velko;

public sealed partial class VelkoSequencer
{
    private bool HasPause => ActionsList.Any(action => action.Active && (action.IsPause || action.HoldingPause));

    private bool HasActionStillPlaying() => ActionsList.Any(action => action.HasActionStillPlaying());

    private bool AnyPreviousActionStillPlaying(int index) => ActionsList.Take(index).Any(action => action.HasActionStillPlaying());

    /// <summary>A failure must not leave the player under a layer that nobody takes away.</summary>
    private async Task PlayGuarded()
    {
        try
        {
            if (_config.InitialDelay > 0)
                await Delay.Seconds(_config.InitialDelay, _life.Token);
            OnPlay?.Invoke();
            if (HasPause)
                await PlayStepByStep(_life.Token);
            else
                PlayAllActions();
        }
        catch (OperationCanceledException)
        {
            Dudodu.Log("PausedActions cancelled");
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
            StopSequencer();
        }
    }

    private void PlayAllActions()
    {
        // Play runs at once to its first wait and may stop the sequence on the way, so IsPlaying
        // is asked before each step.
        foreach (var action in ActionsList)
            if (IsPlaying)
                action.Play();
    }

    private async Task PlayStepByStep(CancellationToken token)
    {
        for (var i = 0; i < ActionsList.Count; i++)
        {
            var action = ActionsList[i];
            // An endless step before this one holds it up until the token is cancelled.
            if (action.Active && (action.HoldingPause || action.LooperPause))
                while (AnyPreviousActionStillPlaying(i))
                    await Delay.Frame(token);
            action.Play();
            // Play does not throw what its work throws, so a cancellation during it has to be
            // noticed here.
            token.ThrowIfCancellationRequested();
            // A pause's own play waits too, but only to complete itself; this wait is what holds
            // up the next step.
            if (action is { IsPause: true, Active: true } && !SkippingToTheEnd)
                await action.Pause(token);
            // Without an initial delay, Play has already counted this pass. From 2 loops the first
            // pass leaves 1 and leads back, the second leaves 0 and goes on.
            if (action is LooperVelkoAction { Active: true, LeadsBack: true } looper)
            {
                await AwaitActions(token);
                i = FindWayBack(looper, i);
            }
        }

        await AwaitActions(token);
        Complete();
    }

    private async Task AwaitActions(CancellationToken token)
    {
        while (HasActionStillPlaying() && !SkippingToTheEnd)
            await Delay.Frame(token);
    }

    /// <summary>The mark to go back to; the step after it comes next. The first step is no mark: without one all begins anew.</summary>
    private int FindWayBack(LooperVelkoAction looper, int index)
    {
        // Returning the looper's own index lets the caller's i++ move on to the next step.
        if (index == 0 || SkippingToTheEnd)
            return index;

        // With a looper at 5 and its nearest mark at 2, this returns 2 and step 3 plays next.
        for (var i = index - 1; i > 0; i--)
            if (looper.LeadsBackTo(ActionsList[i]))
                return i;

        // The caller's i++ turns this into 0, the first step.
        return -1;
    }

    private async Task SkipGuarded()
    {
        SkippingToTheEnd = true;
        OnSkipToTheEnd?.Invoke();
        foreach (var action in ActionsList.Where(action => action.Active))
            action.SkipToTheEnd();
        // Keeps the flag up for a frame, in which AwaitActions can see it.
        await Delay.Frame(_life.Token);
        SkippingToTheEnd = false;
        StopSequencer();
    }
}
