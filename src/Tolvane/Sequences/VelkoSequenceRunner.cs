using Tolvane.Assets;
using Tolvane.Core;

namespace Tolvane.Sequences;

/// <summary>Plays scripted sequences of the library. None for now.</summary>
public sealed class VelkoSequenceRunner : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } = [typeof(AssetProvider)];

    public bool IsAnyVelkoSequenceRunning() => false;

    public bool IsVelkoSequenceRunning(string name) => false;

    /// <summary>Null where nobody has written it.</summary>
    public VelkoSequencer? GetVelkoSequencer(string name) => null;
}
