using System.Collections;
using Engine.Scene;
using Engine.Timing;
using Tolvane.Common;

namespace Tolvane.Sequences.Actions;

/// <summary>Plays the steps of one sequence, one after the other. It ends with its component.</summary>
public sealed class GameActionSequence(ActionSequenceManager manager) : Component
{
    private readonly List<GameAction> _seq = [];

    /// <summary>Every step that is over, in that order: a kill cleans up after all of them.</summary>
    private readonly List<GameAction> _savedActionsWhenSequenceKilled = [];
    private string _requirements = "";
    private Routine? _currentActionLogicRoutine;

    /// <summary>No step is left; raised once for each run.</summary>
    internal event Action<GameActionSequence>? SequenceCompleted;

    /// <summary>A step could not do its work.</summary>
    internal event Action<GameActionSequence, Exception>? SequenceFailed;

    public ActionSequenceManager Manager => manager;

    public string Sequence { get; private set; } = "";

    public SequenceTrackData TrackData { get; private set; } = new();

    public bool IsSubSequence { get; init; }

    public bool Loop { get; private set; }

    public int LoopCount { get; private set; }

    /// <summary>Runs so far, the present one included.</summary>
    public int ExecutionCount { get; private set; }

    /// <param name="asset">The steps to play.</param>
    /// <param name="trackData">None keeps that of the run before.</param>
    internal void Setup(GameActionSequenceAsset asset, SequenceTrackData? trackData)
    {
        ExecutionCount++;
        Sequence = asset.SequenceName;
        TrackData = trackData ?? TrackData;
        (_requirements, Loop, LoopCount) = (asset.Requirements, asset.Loop, asset.LoopCount);
        _seq.Clear();
        _savedActionsWhenSequenceKilled.Clear();
        foreach (var template in asset.ActionsList)
        {
            var step = template.Clone();
            step.Initialize(this);
            _seq.Add(step);
        }
    }

    internal bool CheckIfRequirementMet()
    {
        try
        {
            return manager.Names.Holds(_requirements);
        }
        catch (Exception exception)
        {
            Dudodu.LogError($"ActionSeq :: Exception in GameActionSequence: {exception.Message}{exception.StackTrace}");
            return false;
        }
    }

    /// <summary>Begins the next step whose requirement is met, or ends the run.</summary>
    internal void ExecuteSequence()
    {
        while (!IsDestroyed && _seq is [var next, ..])
        {
            if (next.CheckIfRequirementMet())
            {
                Play(next);
                return;
            }

            _seq.RemoveAt(0);
        }

        if (!IsDestroyed)
            SequenceCompleted?.Invoke(this);
    }

    internal void KillSequence()
    {
        foreach (var step in _savedActionsWhenSequenceKilled.Concat(_seq.Take(1)).ToList())
            Terminate(step);
    }

    internal void Fail(Exception exception) => SequenceFailed?.Invoke(this, exception);

    private static void Terminate(GameAction step) => Guard.Run(step.TerminateAction);

    private void Play(GameAction step)
    {
        step.GameActionCompleted += () => Leave(step);
        step.GameActionSkipped += () => Skip(step);
        try
        {
            step.Begin(IsSubSequence);
        }
        catch (Exception exception)
        {
            Fail(exception);
            return;
        }

        var routine = StartRoutine(Guarded(step));
        // A step that ended at once has begun the next one already, whose routine is the present one.
        if (_seq.FirstOrDefault() == step)
            _currentActionLogicRoutine = routine;
    }

    private void Skip(GameAction step)
    {
        Dudodu.Log($"Skipped {step.GetType().Name}");
        Leave(step);
    }

    private void Leave(GameAction step)
    {
        if (_seq.FirstOrDefault() != step)
            return;

        _seq.RemoveAt(0);
        _savedActionsWhenSequenceKilled.Add(step);
        _currentActionLogicRoutine?.Stop();
        _currentActionLogicRoutine = null;
        ExecuteSequence();
    }

    /// <summary>A failure in a step would otherwise leave the player with a sequence that never goes on.</summary>
    private IEnumerator Guarded(GameAction step)
    {
        var course = step.GameActionLogicEnumerator();
        while (true)
        {
            try
            {
                if (!course.MoveNext())
                    yield break;
            }
            catch (Exception exception)
            {
                Fail(exception);
                yield break;
            }

            yield return course.Current;
        }
    }
}
