namespace Tolvane.Sequences.Velko;

/// <summary>When a step begins, and how often it is played. Times are seconds.</summary>
public sealed record VelkoActionTiming
{
    /// <summary>As soon as its present play is over, nobody waits for the step any more.</summary>
    public bool ExcludeFromHoldingPauses { get; init; }

    public float InitialDelay { get; init; }

    /// <summary>Plays after the first one.</summary>
    public int NumberOfRepeats { get; init; }

    public bool RepeatForever { get; init; }

    public float DelayBetweenRepeats { get; init; } = 1;
}
