/*
 * Holds its step until the awaited name is raised on a static event. StartGameAction subscribes,
 * the enumerator waits for IsOver, and both completion and termination unsubscribe, so that the
 * event does not keep a finished action alive. A derived class can override IsOver to end the wait
 * for other reasons.
 */
using System.Collections;
using Engine.Timing;

namespace Tolvane.Sequences.Actions;

/// <summary>Waits until the player has done something; see <see cref="GameActionEvents.OnGameActionCompleted"/>.</summary>
public class WaitForNextGameAction : GameAction
{
    private bool _isHeard;

    /// <summary>Empty waits for nothing.</summary>
    public string ActionName { get; init; } = "";

    protected virtual bool IsOver => _isHeard;

    protected override void StartGameAction(bool isPartOfSubSequence)
    {
        base.StartGameAction(isPartOfSubSequence);
        // Reset before listening, so a hit from an earlier run does not count.
        _isHeard = ActionName.Length == 0;
        GameActionEvents.OnGameActionCompleted += Hear;
    }

    protected override IEnumerator GameActionLogicEnumerator()
    {
        GameActionLogic();
        RunActionChunks();
        if (!IsOver)
            yield return Wait.Until(() => IsOver);
        GameActionEvents.OnGameActionCompleted -= Hear;
        OnGameActionCompleted();
    }

    protected override void OnGameActionTerminated() => GameActionEvents.OnGameActionCompleted -= Hear;

    /// <summary>
    /// The |= keeps a hit when other names follow it.
    /// </summary>
    private void Hear(string name) => _isHeard |= name == ActionName;
}
