using Tolvane.Core;
using Tolvane.Players;

namespace Tolvane.Config.Remote;

/// <summary>Remote configuration that a developer has overridden on this device. There are no developer tools yet, so none.</summary>
public sealed class RuntimeCheatsManager : BaseManager, IFeatureToCome
{
    public override List<Type> Dependencies { get; } = [typeof(UserDataHandler)];

    /// <summary>The entries in force, for the tools to list.</summary>
    public IReadOnlyDictionary<string, RemoteConfigObject> OgRemoteConfigs { get; set; } = new Dictionary<string, RemoteConfigObject>();

    /// <summary>Key to JSON text.</summary>
    public IReadOnlyDictionary<string, string> GetCheatedRemoteConfigs() => new Dictionary<string, string>();

    public void RemoveDeprecatedCheatedRemoteConfigs()
    {
    }
}
