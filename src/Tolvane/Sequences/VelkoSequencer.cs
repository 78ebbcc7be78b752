namespace Tolvane.Sequences;

/// <summary>One scripted sequence, such as a tutorial.</summary>
public abstract class VelkoSequencer
{
    public abstract bool IsPlaying { get; }

    /// <summary>Loads what it shows.</summary>
    public abstract Task Initialization();

    /// <summary>Ends with its last step.</summary>
    public abstract Task PlaySequence();
}
