/*
 * Holds a sequence until an awaited name is raised: the step listens from its start, its routine
 * waits on a flag that Hear sets, and the listener goes on completion or termination.
 */
using System.Collections;
using Engine.Timing;

namespace Tolvane.Sequences.Actions;

/// <summary>Waits until the player has done something; see <see cref="GameActionEvents.OnGameActionCompleted"/>.</summary>
public sealed class WaitForNextGameAction : GameAction
{
    private bool _isOver;

    /// <summary>Empty waits for nothing.</summary>
    public string ActionName { get; init; } = "";

    protected override void StartGameAction(bool isPartOfSubSequence)
    {
        base.StartGameAction(isPartOfSubSequence);
        _isOver = ActionName.Length == 0;
        GameActionEvents.OnGameActionCompleted += Hear;
    }

    protected internal override IEnumerator GameActionLogicEnumerator()
    {
        GameActionLogic();
        RunActionChunks();
        if (!_isOver)
            yield return Wait.Until(() => _isOver);
        // The event is static, so a handler left on it would keep a finished step listening.
        GameActionEvents.OnGameActionCompleted -= Hear;
        OnGameActionCompleted();
    }

    protected override void OnGameActionTerminated() => GameActionEvents.OnGameActionCompleted -= Hear;

    /// <summary>
    /// Once set, the flag stays set: after the awaited "TAP", a different name does not clear it.
    /// </summary>
    private void Hear(string name) => _isOver |= name == ActionName;
}
