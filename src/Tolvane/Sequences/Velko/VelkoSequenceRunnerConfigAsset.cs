using Tolvane.Assets;

namespace Tolvane.Sequences.Velko;

/// <summary>All authored sequences of the game.</summary>
public sealed class VelkoSequenceRunnerConfigAsset : VelkoAsset
{
    public required IReadOnlyList<VelkoSequencerConfigAsset> Configs { get; init; }

    /// <inheritdoc cref="VelkoSequencerConfigAsset.DebugMode"/>
    public bool DebugMode { get; init; }
}
