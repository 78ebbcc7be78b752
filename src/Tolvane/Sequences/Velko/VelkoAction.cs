using SkiaSharp;
using Tolvane.Common;
using Tolvane.Tracking;

namespace Tolvane.Sequences.Velko;

/// <summary>
/// One step of a sequence. It takes care of its delays and repeats; a subclass does the work in
/// <see cref="CustomPlayAction"/> and tells the end of each play with <see cref="MarkAsCompleted"/>. A play that fails ends
/// the whole sequence: nobody would ever hear of its end.
/// </summary>
public abstract partial class VelkoAction
{
    public string Label { get; init; } = nameof(VelkoAction);

    /// <summary>False leaves the step out.</summary>
    public bool Active { get; init; } = true;

    public VelkoActionTiming Timing { get; init; } = new();

    public VelkoActionChannel? Channel { get; init; }

    /// <summary>Sent when the step is due, also where it then waits for its delay.</summary>
    public SerializedTrackData? TrackData { get; init; }

    /// <summary>Holds up the steps after it: a sequence with one of these is played step by step.</summary>
    public virtual bool IsPause => false;

    /// <summary>Begins once all steps before it are over.</summary>
    public virtual bool HoldingPause => false;

    /// <summary>Begins as a holding pause, then leads back.</summary>
    public virtual bool LooperPause => false;

    /// <summary>Where a looper leads back to.</summary>
    public virtual bool LooperStart => false;

    /// <summary>From the first play to the end of the last one.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>The present play is over.</summary>
    public bool IsCompleted { get; private set; }

    public bool InInitialDelay { get; private set; }

    /// <summary>Still to begin in this run.</summary>
    public int PlaysLeft { get; private set; }

    /// <summary>Begun since the initialisation.</summary>
    public int PlayCount { get; private set; }

    protected VelkoSequencer? Owner { get; private set; }

    private bool DebugMode { get; set; }

    internal void PreInitialization(bool debugMode)
    {
        DebugMode = debugMode;
        Guard.Run(CustomPreInitialization);
    }

    internal async Task Initialization(VelkoSequencer owner)
    {
        Debug("Initialization Action", SKColors.Gray);
        (Owner, InInitialDelay, PlayCount) = (owner, false, 0);
        _life = new CancellationTokenSource();
        ResetPlays();
        await Guard.Run(() => CustomInitialization(owner));
    }

    internal void ResetAction()
    {
        ResetPlays();
        Guard.Run(CustomReset);
    }

    internal void SkipToTheEnd()
    {
        Debug("SkipToTheEnd Action", SKColors.Red);
        Guard.Run(CustomSkipToTheEnd);
    }

    internal void Stop()
    {
        Debug("Stop Action", SKColors.Red);
        _life?.Cancel();
        IsPlaying = false;
        Guard.Run(CustomStopAction);
    }

    /// <summary>Others wait for it. An endless step is never over, whether it has begun or not.</summary>
    internal bool HasActionStillPlaying() => Active && (
        IsPlaying && !Timing.ExcludeFromHoldingPauses
        || Timing.RepeatForever
        || InInitialDelay
        || IsPlaying && !IsCompleted);

    /// <summary>The sequence is gone, with whatever ended it.</summary>
    internal void SequenceDestroyed()
    {
        _life?.Cancel();
        Guard.Run(OnDestroy);
    }

    /// <summary>How long the steps after a pause are held up.</summary>
    protected internal virtual Task Pause(CancellationToken token) => Task.CompletedTask;

    protected virtual void CustomPreInitialization()
    {
    }

    protected virtual Task CustomInitialization(VelkoSequencer owner) => Task.CompletedTask;

    protected abstract void CustomPlayAction();

    /// <summary>Takes away what the step has put on the screen.</summary>
    protected virtual void CustomStopAction()
    {
    }

    protected virtual void CustomSkipToTheEnd()
    {
    }

    protected virtual void CustomReset()
    {
    }

    protected virtual void CustomOnPlayerComplete()
    {
    }

    protected virtual void OnDestroy()
    {
    }

    private void ResetPlays() => PlaysLeft = Math.Max(0, Timing.NumberOfRepeats) + 1;

    private void Debug(string what, SKColor colour)
    {
        if (DebugMode)
            Dudodu.Log($"VelkoSequencer :: VelkoAction ({Label}) :: {what}", colour);
    }
}
