/*
 * Runs its chunks, waits for a given or looked-up time, and only then runs its logic and
 * completes.
 */
using System.Collections;
using Engine.Timing;

namespace Tolvane.Sequences.Actions;

public sealed class WaitForTimeGameAction : GameAction
{
    /// <summary>Scaled game time.</summary>
    public float DurationInSeconds { get; init; }

    /// <summary>A duration of <see cref="AuthoredNames"/>, asked where none is given.</summary>
    public string RuntimeDuration { get; init; } = "";

    protected override IEnumerator GameActionLogicEnumerator()
    {
        RunActionChunks();
        // A duration other than 0 wins over the name. With 0 and no name, the wait is 0 seconds.
        var isAsked = DurationInSeconds == 0 && RuntimeDuration.Length > 0;
        yield return Wait.Seconds(isAsked ? ActionSequenceManager.Names.GetSeconds(RuntimeDuration) : DurationInSeconds);
        GameActionLogic();
        OnGameActionCompleted();
    }
}
