namespace Tolvane.Sequences.Actions;

/// <summary>How far a named sequence has come; stored as its number.</summary>
public enum ActionExecutionStatus
{
    /// <summary>Ended, and free to begin again.</summary>
    NONE = 0,

    /// <summary>Ended for good: as a main sequence it never begins again.</summary>
    COMPLETE = 1,
    IN_PLAY = 2,
    NOT_STARTED = 3,
    KILLED = 4,
}
