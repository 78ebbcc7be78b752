using Newtonsoft.Json.Linq;
using Tolvane.Data;

namespace Tolvane.Config.Remote;

/// <summary>The file takes every new document; the run keeps the first it was given.</summary>
internal sealed class RemoteConfigDataManager() : FileHandler<RemoteConfigData>("remoteConfig.txt")
{
    private RemoteConfigData? _readData;

    public JObject? RemoteConfigDataString
    {
        get => (_readData ?? DataModifier).RemoteConfigDataString;
        set
        {
            Change(data => data.RemoteConfigDataString = value);
            _readData ??= new RemoteConfigData { RemoteConfigDataString = value };
        }
    }
}
