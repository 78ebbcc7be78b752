using System.Collections;
using Tolvane.Common;

namespace Tolvane.Sequences.Actions;

/// <summary>
/// One step of a sequence. A subclass does its work in <see cref="GameActionLogicEnumerator"/>, which runs at once to its
/// first wait, and ends it with <see cref="OnGameActionCompleted"/>. Each run has copies of its own.
/// </summary>
public abstract partial class GameAction
{
    private bool _isListeningForSkip;

    /// <summary>Runs when the step is over; the next one begins within it.</summary>
    internal event Action? GameActionCompleted;

    internal event Action? GameActionSkipped;

    /// <summary>It ends when the player skips, and is left out after that.</summary>
    public bool IsSkippable { get; init; }

    /// <summary>A condition of <see cref="AuthoredNames"/>; the step is left out where it does not hold.</summary>
    public string Requirement { get; init; } = "";

    /// <summary>What goes on beside the step.</summary>
    public IReadOnlyList<ActionChunk> ActionChunks { get; init; } = [];

    public bool IsPartOfSubSequence { get; private set; }

    public bool IsCompleted { get; protected set; }

    protected GameActionSequence ActionSequence { get; private set; } = null!;

    protected ActionSequenceManager ActionSequenceManager => ActionSequence.Manager;

    private List<ActionChunk> RunningChunks { get; set; } = [];

    public bool CheckIfRequirementMet()
    {
        if (IsSkippable && ActionSequenceManager.GlobalSkipActionsFlag)
            return false;
        try
        {
            return ActionSequenceManager.Names.Holds(Requirement);
        }
        catch (Exception exception)
        {
            Dudodu.LogError($"ActionSeq :: Exception in GameAction: {exception.Message}{exception.StackTrace}");
            return false;
        }
    }

    internal GameAction Clone() => (GameAction)MemberwiseClone();

    internal void Begin(bool isPartOfSubSequence) => StartGameAction(isPartOfSubSequence);

    /// <summary>Runs for every step when its sequence is set up.</summary>
    protected internal virtual void Initialize(GameActionSequence actionSequence)
    {
        ActionSequence = actionSequence;
        CheckAndFireEligibilityTracking();
        RunningChunks = [.. ActionChunks.Select(chunk => chunk.Clone())];
    }

    protected virtual void StartGameAction(bool isPartOfSubSequence)
    {
        CheckAndFireTriggerTracking();
        ListenForSkip(IsSkippable);
        RunningChunks.ForEach(chunk => chunk.StartActionChunk(this));
        IsPartOfSubSequence = isPartOfSubSequence;
        ActionSequenceManager.CurrentlyActiveGameAction = this;
        CheckAndFireViewTracking();
    }

    protected virtual void GameActionLogic()
    {
    }

    /// <summary>The step's own course, stepped once a frame.</summary>
    protected internal virtual IEnumerator GameActionLogicEnumerator()
    {
        GameActionLogic();
        RunActionChunks();
        OnGameActionCompleted();
        yield return null;
    }

    protected void RunActionChunks() => RunningChunks.ForEach(chunk => chunk.RunActionChunk());

    /// <summary>The step has done its work.</summary>
    protected void OnGameActionCompleted()
    {
        IsCompleted = true;
        ListenForSkip(false);
        RunningChunks.ForEach(chunk => chunk.OnActionLogicCompleted());
        CheckAndFireActionTracking();
        GameActionCompleted?.Invoke();
    }

    /// <summary>The step cannot do its work: its sequence ends here.</summary>
    protected void Fail(Exception exception) => ActionSequence.Fail(exception);

    /// <summary>Cleans up. Runs when the sequence is killed, also for steps that were over long before.</summary>
    protected internal virtual void TerminateAction()
    {
        ListenForSkip(false);
        TerminateActionChunks();
        OnGameActionTerminated();
        IsCompleted = true;
    }

    protected virtual void OnGameActionTerminated()
    {
    }

    protected virtual void OnGameActionSkippedBeforeCompletion()
    {
        ListenForSkip(false);
        TerminateActionChunks();
        OnGameActionTerminated();
        IsCompleted = true;
        GameActionSkipped?.Invoke();
    }

    private void TerminateActionChunks() => RunningChunks.ForEach(chunk => chunk.TerminateActionChunk());

    private void ListenForSkip(bool isOn)
    {
        if (_isListeningForSkip == isOn)
            return;

        _isListeningForSkip = isOn;
        if (isOn)
            GameActionEvents.OnSkipSkippableActionsInCurrentSequence += OnGameActionSkippedBeforeCompletion;
        else
            GameActionEvents.OnSkipSkippableActionsInCurrentSequence -= OnGameActionSkippedBeforeCompletion;
    }
}
