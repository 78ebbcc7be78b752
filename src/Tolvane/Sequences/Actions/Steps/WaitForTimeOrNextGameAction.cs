/*
 * Holds a sequence until an awaited name is raised or the time runs out, whichever comes first;
 * Hear sets the flag that the routine checks once a frame.
 */
using System.Collections;
using Engine.Hosting;

namespace Tolvane.Sequences.Actions;

/// <summary>Waits until the player has done something, but not longer than a time.</summary>
public sealed class WaitForTimeOrNextGameAction : GameAction
{
    private bool _isOver;

    /// <summary>Empty waits for nothing.</summary>
    public string ActionName { get; init; } = "";

    /// <summary>Scaled game time.</summary>
    public float DurationInSeconds { get; init; }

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
        // Time is taken off after the frame has passed: 0.05 s at 0.02 s a frame leaves 0.03,
        // 0.01, then -0.01, so three frames are waited. With a duration of 0 or an empty name,
        // none is.
        for (var left = DurationInSeconds; !_isOver && left > 0; left -= GameHost.Require().Clock.Delta)
            yield return null;
        GameActionEvents.OnGameActionCompleted -= Hear;
        OnGameActionCompleted();
    }

    protected override void OnGameActionTerminated() => GameActionEvents.OnGameActionCompleted -= Hear;

    private void Hear(string name) => _isOver |= name == ActionName;
}
