using Engine.Scene;

namespace Tolvane.Sequences.Actions;

/// <summary>Holds the authored sequences; the running ones live on its node.</summary>
public sealed class GameActionExecutor : Component
{
    public required IReadOnlyList<GameActionSequenceAsset> SeqList { get; init; }
}
