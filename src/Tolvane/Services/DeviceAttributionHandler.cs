using Newtonsoft.Json;
using Tolvane.Common;

namespace Tolvane.Services;

/// <summary>Hears where the device came from. It is rare enough to be worth a report.</summary>
internal sealed class DeviceAttributionHandler
{
    public void OnDeviceAttributionCallback(IReadOnlyDictionary<string, object> attribution) =>
        Dudodu.LogError($"Attribution Info: {JsonConvert.SerializeObject(attribution)}");
}
