using Engine.Scene;
using SkiaSharp;
using Tolvane.Common;

namespace Tolvane.Sequences.Velko;

/// <summary>
/// Plays the steps of one sequence, once: all together, or one after the other where some of them are pauses. Without a
/// pause the sequence ends with a step that is excluded from holding pauses, or when it is stopped. Its node ends with it.
/// </summary>
public sealed partial class VelkoSequencer : Component
{
    private readonly VelkoSequencerConfigAsset _config;
    private readonly bool _debugMode;
    private readonly CancellationTokenSource _life = new();
    private readonly TaskCompletionSource _ended = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private bool _hasStopped;

    internal VelkoSequencer(VelkoSequencerConfigAsset config, bool debugMode)
    {
        (_config, _debugMode) = (config, debugMode || config.DebugMode);
        Debug("Construct Sequencer", SKColors.Black);
        ActionsList = config.MakeActions();
        foreach (var action in ActionsList)
            action.PreInitialization(_debugMode);
    }

    public event Action? OnInitializationComplete;

    public event Action? OnPlay;

    /// <summary>The last step is over.</summary>
    public event Action? OnComplete;

    public event Action? OnSkipToTheEnd;

    /// <summary>Ended before its last step.</summary>
    public event Action? OnStop;

    public IReadOnlyList<VelkoAction> ActionsList { get; }

    public string SequencerName => _config.SequencerName;

    public bool IsPlaying { get; private set; }

    public bool SkippingToTheEnd { get; private set; }

    /// <summary>Does nothing while it plays.</summary>
    public async Task Initialization()
    {
        Debug("Initialization Sequencer", SKColors.Gray);
        if (IsPlaying)
            return;

        foreach (var action in ActionsList)
            await action.Initialization(this);
        OnInitializationComplete?.Invoke();
    }

    /// <summary>Begins at once; the answer ends with the sequence, however that comes about.</summary>
    public Task PlaySequence()
    {
        Debug("Play Sequencer", SKColors.Yellow);
        if (IsPlaying)
            return _ended.Task;
        if (!IsActiveAndEnabled || !_config.CanPlay())
            return Task.CompletedTask;

        foreach (var action in ActionsList.Where(action => action.Active))
            action.ResetAction();
        IsPlaying = true;
        PlayGuarded().FireAndForgetSafeAsync(Dudodu.Instance);
        return _ended.Task;
    }

    /// <summary>Gives every step the chance to show its end, then stops.</summary>
    public void SkipToTheEnd()
    {
        Debug("SkipToTheEnd Sequencer", SKColors.Red);
        SkipGuarded().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    /// <summary>Ends here, and takes away whatever the steps have put on the screen.</summary>
    public void StopSequencer()
    {
        if (_hasStopped || IsDestroyed)
            return;

        _hasStopped = true;
        Debug("Stop Sequencer", SKColors.Red);
        _life.Cancel();
        Guard.Run(() => OnStop?.Invoke());
        foreach (var action in ActionsList)
            action.Stop();
        Destroy(Node);
    }

    /// <summary>The last play of a step is over.</summary>
    internal void ActionCompleted(VelkoAction action)
    {
        if (IsPlaying && (SkippingToTheEnd || !HasActionStillPlaying()))
            Complete();
    }

    /// <summary>Whoever waits for the end goes on, also where the game takes everything down.</summary>
    protected override void OnDestroyed()
    {
        IsPlaying = false;
        _life.Cancel();
        foreach (var action in ActionsList)
            action.SequenceDestroyed();
        _ended.TrySetResult();
    }

    private static void Destroy(Node node)
    {
        if (node.Alive())
            node.Destroy();
    }

    private void Complete()
    {
        IsPlaying = false;
        Guard.Run(() => OnComplete?.Invoke());
        Debug("Complete Sequencer", SKColors.Green);
        Destroy(Node);
    }

    private void Debug(string what, SKColor colour)
    {
        if (_debugMode)
            Dudodu.Log($"VelkoSequencer ({SequencerName}) :: {what}", colour);
    }
}
