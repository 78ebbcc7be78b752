using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Tolvane.CrossPromotion.Data;

/// <summary>A part of the record that all games of the maker share. What another game knows beyond this one is written back as it was.</summary>
public abstract class SharedObject
{
    [JsonExtensionData]
    public IDictionary<string, JToken> AdditionalData { get; set; } = new Dictionary<string, JToken>();
}
