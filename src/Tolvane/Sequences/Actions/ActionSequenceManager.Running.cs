/*
 * Runs sequences in two slots, a main one and a sub one, each with a queue for requests that come
 * while it is taken. A runner is set up, put in its slot and begun; its end or failure comes back
 * through events. At its end the status is written, listeners are told and the slot is freed for
 * the next request. A kill takes the handlers off first, so that it does not count as an end.
 */
using System.Collections;
using Engine.Scene;
using Tolvane.Common;

namespace Tolvane.Sequences.Actions;

/// <summary>The two places where sequences run, and those who wait for them.</summary>
public sealed partial class ActionSequenceManager
{
    private const string NoExecutor = "GameActionsExecutor is missing. Add component.";

    private readonly Queue<Request> _seqQueue = new();
    private readonly Queue<Request> _subSeqQueue = new();
    private GameActionSequence? _seqComp;
    private GameActionSequence? _subSeqComp;

    /// <summary>
    /// LoopCount 0 sets no limit; with 3, another round follows while ExecutionCount is 1 or 2, and
    /// none at 3.
    /// </summary>
    private static bool ShouldLoopSequence(GameActionSequence runner) =>
        runner.Loop && (runner.LoopCount == 0 || runner.ExecutionCount < runner.LoopCount);

    /// <summary>
    /// The slot must be empty by now: begin is the public entry, which would put the request back
    /// at the end of the queue.
    /// </summary>
    private static void BeginNext(Queue<Request> queue, Action<string, SequenceTrackData> begin)
    {
        if (queue.TryDequeue(out var next))
            begin(next.Name, next.TrackData);
    }

    private static void Discard(ref GameActionSequence? runner)
    {
        var former = runner;
        runner = null;
        former?.Destroy();
    }

    /// <summary>None where the sequence cannot begin; the reason is reported.</summary>
    private GameActionSequence? MakeRunner(string name, SequenceTrackData trackData, bool isSub)
    {
        var asset = GetGameActionAsset(name);
        if (GameActionsExecutor == null)
            Dudodu.LogError(NoExecutor);
        else if (IsSequenceInPlay(name))
            Dudodu.LogError("ExecuteSequence : Sequence already in play");
        else if (asset == null)
            Dudodu.LogError($"ExecuteSequence : Nobody has written '{name}'");
        else
            return MakeRunner(GameActionsExecutor.Node, asset, trackData, isSub);
        return null;
    }

    private GameActionSequence MakeRunner(Node node, GameActionSequenceAsset asset, SequenceTrackData trackData, bool isSub)
    {
        var runner = node.Add(new GameActionSequence(this) { IsSubSequence = isSub });
        runner.Setup(asset, trackData);
        return runner;
    }

    private void Begin(GameActionSequence runner)
    {
        // Attached before playing, because steps that all end at once complete the sequence inside
        // Play.
        runner.SequenceCompleted += OnSequenceCompletedInQueue;
        runner.SequenceFailed += OnSequenceFailed;
        Play(runner);
    }

    private void Play(GameActionSequence runner)
    {
        // Written first: a sequence that ends within the call would otherwise stay marked as in
        // play.
        Statuses[runner.Sequence] = ActionExecutionStatus.IN_PLAY;
        runner.ExecuteSequence();
    }

    private void OnSequenceCompletedInQueue(GameActionSequence runner)
    {
        var isKept = GetGameActionAsset(runner.Sequence)?.ShouldSaveStatus == true;
        Statuses[runner.Sequence] = isKept ? ActionExecutionStatus.COMPLETE : ActionExecutionStatus.NONE;
        // The slot is still taken here, so when a main sequence ends, another one that a listener
        // asks for joins the queue.
        GameActionEvents.RaiseOnSequenceComplete(runner.Sequence);
        if (runner == _subSeqComp)
            EndSubSequence(runner);
        else if (runner == _seqComp)
            EndMainSequence();
    }

    private void EndMainSequence()
    {
        Discard(ref _seqComp);
        BeginNext(_seqQueue, ExecuteSequence);
        GlobalSkipActionsFlag = false;
    }

    private void EndSubSequence(GameActionSequence runner)
    {
        if (ShouldLoopSequence(runner))
        {
            StartRoutine(ReExecuteSequence(runner));
            return;
        }

        Discard(ref _subSeqComp);
        if (_subSeqQueue.Count == 0)
            Dudodu.LogError($"SubSequence Count {_subSeqQueue.Count}");
        BeginNext(_subSeqQueue, ExecuteSubSequence);
    }

    /// <summary>In the next frame: rounds whose steps all end at once would otherwise begin within each other.</summary>
    private IEnumerator ReExecuteSequence(GameActionSequence runner)
    {
        yield return null;
        // During the frame a kill may have emptied the slot or given it to another runner; this
        // round is then dropped.
        if (runner != _subSeqComp || GetGameActionAsset(runner.Sequence) is not { } asset)
            yield break;

        runner.Setup(asset, trackData: null);
        // Play and not Begin: the handlers of the first round are still attached, and a second
        // pair would handle each end twice.
        Play(runner);
    }

    /// <summary>The player must not be left with half a sequence.</summary>
    private void OnSequenceFailed(GameActionSequence runner, Exception exception)
    {
        Dudodu.LogException(exception);
        if (runner != _seqComp && runner != _subSeqComp)
            return;

        // A failing sub-sequence takes the main one with it: if B fails beside A, both are killed
        // and A is reported. The name is read before the kill empties the slots.
        var name = (_seqComp ?? runner).Sequence;
        if (_seqComp != null)
            KillCurrentSequence();
        else
            KillCurrentSubSequence();
        SequenceFailed?.Invoke(name);
    }

    /// <summary>
    /// Leaves the queues alone; the callers decide whether the next request begins.
    /// </summary>
    private void Kill(ref GameActionSequence? slot)
    {
        if (slot is not { } runner)
            return;

        if (Statuses.ContainsKey(runner.Sequence))
            Statuses[runner.Sequence] = ActionExecutionStatus.KILLED;
        runner.SequenceCompleted -= OnSequenceCompletedInQueue;
        runner.SequenceFailed -= OnSequenceFailed;
        runner.KillSequence();
        Discard(ref slot);
    }

    private sealed record Request(string Name, SequenceTrackData TrackData);
}
