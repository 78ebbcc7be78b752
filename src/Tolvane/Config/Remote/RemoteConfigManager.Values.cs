using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tolvane.Common;
using Tolvane.Tracking;

namespace Tolvane.Config.Remote;

public sealed partial class RemoteConfigManager
{
    private static readonly Dictionary<string, RemoteConfigObject> Cache = [];
    private static readonly Dictionary<string, string> StringCache = [];

    private readonly Dictionary<Type, object> _remoteConfigCache = [];

    /// <summary>0 where there is no entry.</summary>
    public static int GetVariant(string key) => Cache.GetValueOrDefault(key)?.Variant ?? 0;

    public static RemoteConfigObject GetConfigDetails(string key) => Cache.GetValueOrDefault(key) ?? CreateEmptyConfigObject();

    public static RemoteConfigObject CreateEmptyConfigObject() => new();

    /// <summary>The entry's JSON text, empty where there is none.</summary>
    public string GetRuntimeValue(string key) => StringCache.GetValueOrDefault(key, "");

    public string GetExperimentValue(string key) => GetRuntimeValue(key);

    public int GetExperimentVariant(string key) => GetVariant(key);

    /// <inheritdoc cref="GetRemoteConfigData{T}(string)"/>
    public T GetRemoteConfigData<T>()
        where T : class, IKeyedRuntime, new() =>
        GetRemoteConfigData<T>(T.Key);

    /// <summary>
    /// The feature's settings. One object for each type and run: the first key it is asked for decides, so a type
    /// belongs to one key.
    /// </summary>
    public T GetRemoteConfigData<T>(string key)
        where T : class, new()
    {
        if (_remoteConfigCache.TryGetValue(typeof(T), out var known))
            return (T)known;
        var data = new T();
        Read(key, text => data = JsonConvert.DeserializeObject<T>(text) ?? data);
        _remoteConfigCache[typeof(T)] = data;
        return data;
    }

    /// <summary>As the generic form, but what was read before a failure stays.</summary>
    public object GetRemoteConfigData(string key, Type type)
    {
        if (_remoteConfigCache.TryGetValue(type, out var known))
            return known;
        var data = Activator.CreateInstance(type)!;
        Read(key, text => JsonConvert.PopulateObject(text, data));
        return _remoteConfigCache[type] = data;
    }

    private void Read(string key, Action<string> read)
    {
        var text = GetRuntimeValue(key);
        if (text.Length == 0)
            return;
        try
        {
            read(text);
        }
        catch (Exception exception)
        {
            Dudodu.Log(key);
            Dudodu.LogException(exception);
        }
    }

    private static void FillCaches(JObject document)
    {
        foreach (var (key, entry) in document)
            TryStore(key, entry!.ToString());
    }

    /// <summary>An entry that cannot be read is reported and changes nothing.</summary>
    private static void TryStore(string key, string text)
    {
        try
        {
            Cache[key] = JsonConvert.DeserializeObject<RemoteConfigObject>(text) ?? throw new JsonSerializationException("No entry");
            StringCache[key] = text;
        }
        catch (Exception exception)
        {
            Dudodu.Log(key);
            Dudodu.LogException(exception);
        }
    }

    /// <summary>An entry whose key ends with the player's country takes the place of the general one.</summary>
    private static void OverrideByCountry(string suffix)
    {
        foreach (var countryKey in Cache.Keys.Where(key => key.EndsWith(suffix, StringComparison.Ordinal)).ToList())
        {
            var key = countryKey.Replace(suffix, "");
            var (general, country) = (GetConfigDetails(key), Cache[countryKey]);
            Track.AddTracking(
                TrackingConstants.TRACK_EXPERIMENT_OVERIDE, key, $"{general.Version}", $"{general.Variant}",
                countryKey, $"{country.Version}", $"{country.Variant}");
            Cache[key] = new RemoteConfigObject { Variant = country.Variant, Version = country.Version, Parameters = country.Parameters };
            StringCache[key] = StringCache[countryKey];
        }
    }

    private void OverrideByDeveloper()
    {
        var cheats = Needed<RuntimeCheatsManager>();
        cheats.OgRemoteConfigs = new Dictionary<string, RemoteConfigObject>(Cache);
        var overrides = cheats.GetCheatedRemoteConfigs();
        if (overrides.Count == 0)
            return;
        foreach (var (key, text) in overrides)
            if (StringCache.ContainsKey(key))
                TryStore(key, OverrideShape.Restore(text, Cache[key]));
        cheats.RemoveDeprecatedCheatedRemoteConfigs();
    }
}
