using Tolvane.Assets;

namespace Tolvane.Sequences.Velko;

public sealed class VelkoSequencerConfigAsset : VelkoAsset
{
    public required string SequencerName { get; init; }

    /// <summary>Makes the steps with their channels, anew for each run: none finds what an earlier one has left behind.</summary>
    public required Func<IReadOnlyList<VelkoAction>> MakeActions { get; init; }

    /// <summary>Seconds before the first step.</summary>
    public float InitialDelay { get; init; }

    /// <summary>What the sequence points at is there. Asked whenever somebody wants it.</summary>
    public Func<bool> CanPlay { get; init; } = () => true;

    /// <summary>Tells the log about every step.</summary>
    public bool DebugMode { get; init; }
}
