using System.Globalization;
using Engine.Hosting;
using Newtonsoft.Json;

namespace Tolvane.Common;

/// <summary>How the whole process reads and writes JSON; the boot applies it before anything is loaded.</summary>
public static class JsonDefaults
{
    /// <summary>One for all, since it remembers every type that it has seen.</summary>
    private static readonly NullFreeContracts Contracts = new();

    /// <summary>Nulls are left out, and what a text holds replaces what a record was constructed with.</summary>
    public static void Apply()
    {
        JsonConvert.DefaultSettings = () => new JsonSerializerSettings
        {
            NullValueHandling = NullValueHandling.Ignore,
            ObjectCreationHandling = ObjectCreationHandling.Replace,
            Culture = CultureInfo.InvariantCulture,
            ContractResolver = Contracts,
        };
        GameHost.Require().Content.ReadObject = JsonConvert.DeserializeObject;
    }
}
