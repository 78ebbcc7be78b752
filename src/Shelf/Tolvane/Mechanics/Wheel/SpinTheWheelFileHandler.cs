using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Mechanics.Wheel;

[JsonObject(MemberSerialization.OptIn)]
internal sealed class SpinTheWheelDataObject : DataObject
{
    /// <summary>Spins of today.</summary>
    [JsonProperty("ci")] public int CurrentSpinIndex { get; set; }

    /// <summary>Unix seconds at which the running day was noticed.</summary>
    [JsonProperty("lrt")] public long LastResetTimestamp { get; set; }

    /// <summary>Ever taken, as the following.</summary>
    [JsonProperty("fsc")] public int FreeSpinsCount { get; set; }

    [JsonProperty("w2esc")] public int W2ESpinsCount { get; set; }
}

internal sealed class SpinTheWheelFileHandler() : FileHandler<SpinTheWheelDataObject>("spinTheWheel.dat");
