using System.Collections;
using Engine.Timing;

namespace Tolvane.Sequences.Actions;

/// <summary>
/// Plays another sequence and waits until that has ended for good: one that does not keep its status is never waited out.
/// Within a sub-sequence it does nothing.
/// </summary>
public sealed class ExecuteNestedSequenceAction : GameAction
{
    private bool _isOver;

    public string SequenceName { get; init; } = "";

    public SequenceTrackData SequenceTrackData { get; init; } = new();

    protected override void StartGameAction(bool isPartOfSubSequence)
    {
        base.StartGameAction(isPartOfSubSequence);
        GameActionEvents.OnSequenceComplete += Look;
        ActionSequenceManager.SubSequenceRefused += GiveUp;
    }

    protected override void GameActionLogic()
    {
        _isOver = SequenceName.Length == 0 || IsPartOfSubSequence;
        if (!_isOver)
            ActionSequenceManager.ExecuteSubSequence(SequenceName, SequenceTrackData);
    }

    protected override IEnumerator GameActionLogicEnumerator()
    {
        GameActionLogic();
        RunActionChunks();
        if (!_isOver)
            yield return Wait.Until(() => _isOver);
        StopListening();
        OnGameActionCompleted();
    }

    protected override void OnGameActionTerminated() => StopListening();

    private void StopListening()
    {
        GameActionEvents.OnSequenceComplete -= Look;
        ActionSequenceManager.SubSequenceRefused -= GiveUp;
    }

    private void GiveUp(string name) => _isOver |= name == SequenceName;

    private void Look(string name) => _isOver |= ActionSequenceManager.IsSequenceCompleted(SequenceName);
}
