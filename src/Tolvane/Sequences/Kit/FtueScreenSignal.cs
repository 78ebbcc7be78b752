namespace Tolvane.Sequences.Kit;

public enum FtueScreenEnum
{
    Skipped = 0,
    Completed = 1,
}

/// <summary>How a tutorial on the <see cref="FtueScreen"/> ended.</summary>
public readonly record struct FtueScreenSignal(FtueScreenEnum State);
