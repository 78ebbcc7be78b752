namespace Tolvane.Sequences.Actions;

/// <summary>
/// What steps hear of the world and of each other. Process-wide; the lists end with the <see cref="ActionSequenceManager"/>.
/// An event reaches those who listen when its delivery begins.
/// </summary>
public static class GameActionEvents
{
    /// <summary>The player has done what the name says, such as "TAP".</summary>
    public static event Action<string>? OnGameActionCompleted;

    /// <summary>The sequence of that name has ended, or one round of its loop.</summary>
    public static event Action<string>? OnSequenceComplete;

    public static event Action? OnSkipSkippableActionsInCurrentSequence;

    public static void RaiseGameActionComplete(string name) => OnGameActionCompleted?.Invoke(name);

    public static void RaiseOnSequenceComplete(string name) => OnSequenceComplete?.Invoke(name);

    public static void RaiseOnSkipSkippableActionsInCurrentSequence() => OnSkipSkippableActionsInCurrentSequence?.Invoke();

    internal static void Clear()
    {
        OnGameActionCompleted = null;
        OnSequenceComplete = null;
        OnSkipSkippableActionsInCurrentSequence = null;
    }
}
