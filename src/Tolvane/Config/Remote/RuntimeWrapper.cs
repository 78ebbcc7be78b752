using System.Globalization;

namespace Tolvane.Config.Remote;

/// <summary>Single values of the remote configuration, and the news that it was synchronised.</summary>
public static class RuntimeWrapper
{
    private static RemoteConfigManager? _remoteConfigManager;

    public static Action? OnRuntimeSynced { get; set; }

    public static void Init(RemoteConfigManager remoteConfigManager) => _remoteConfigManager = remoteConfigManager;

    /// <summary>The whole entry as text, converted; the default where there is no entry.</summary>
    /// <exception cref="FormatException">The text is no such value.</exception>
    public static T? GetRuntimeValue<T>(string key, string defaultValue)
    {
        var text = TextOf(key, defaultValue);
        return text.Length == 0 ? default : ConvertTo<T>(text);
    }

    /// <inheritdoc cref="GetRuntimeValue"/>
    public static List<T> GetRuntimeValueList<T>(string key, string defaultValue, string delimiter)
    {
        var text = TextOf(key, defaultValue);
        return text.Length == 0 ? [] : [.. text.Split(delimiter).Select(ConvertTo<T>)];
    }

    public static void OnRemoteConfigSynced() => OnRuntimeSynced?.Invoke();

    private static string TextOf(string key, string defaultValue) =>
        _remoteConfigManager?.GetRuntimeValue(key) is { Length: > 0 } text ? text : defaultValue ?? "";

    private static T ConvertTo<T>(string text) => (T)Convert.ChangeType(text, typeof(T), CultureInfo.InvariantCulture);
}
