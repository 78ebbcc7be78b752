/*
 * Keeps the replaced entries in "runtimeCheats.dat", as a map from entry key to JSON text.
 * SetRemoteConfigs swaps the whole map, so a key that the new one lacks is forgotten.
 */
using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Config.Remote;

internal sealed class RuntimeCheatsFileHandler() : FileHandler<RuntimeCheatsDataObject>("runtimeCheats.dat")
{
    public IReadOnlyDictionary<string, string> GetRemoteConfigs() => DataModifier.RemoteConfigs;

    public void SetRemoteConfigs(Dictionary<string, string> remoteConfigs) =>
        Change(data => data.RemoteConfigs = remoteConfigs);
}

internal sealed class RuntimeCheatsDataObject : DataObject
{
    /// <summary>Whole entries by their keys, as JSON texts.</summary>
    [JsonProperty("rc")]
    public Dictionary<string, string> RemoteConfigs { get; set; } = [];
}
