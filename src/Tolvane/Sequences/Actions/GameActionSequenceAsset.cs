using Tolvane.Assets;

namespace Tolvane.Sequences.Actions;

/// <summary>An authored sequence. Its steps are templates: every run plays copies of them.</summary>
public sealed class GameActionSequenceAsset : VelkoAsset
{
    public required string SequenceName { get; init; }

    /// <summary>A condition of <see cref="AuthoredNames"/> that must hold for a main sequence to begin; empty for none.</summary>
    public string Requirements { get; init; } = "";

    /// <summary>A sub-sequence begins again when it ends.</summary>
    public bool Loop { get; init; }

    /// <summary>Runs in all; 0 for ever.</summary>
    public int LoopCount { get; init; }

    /// <summary>Once ended, a main sequence never begins again.</summary>
    public bool ShouldSaveStatus { get; init; } = true;

    public required IReadOnlyList<GameAction> ActionsList { get; init; }
}
