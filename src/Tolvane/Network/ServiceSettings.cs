using System.Text.RegularExpressions;
using Engine.Hosting;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tolvane.Common;
using Tolvane.Network.Local;

namespace Tolvane.Network;

/// <summary>
/// Addresses and secrets of the services around the game. They come from "services.json" in the player's data folder
/// and, above it, from environment variables: NUMORA_TIME_SERVICE sets <see cref="TimeService"/>. Where an address is
/// empty, the game answers for that service itself.
/// </summary>
public sealed partial record ServiceSettings
{
    private const string FileName = "services.json";
    private const string VariablePrefix = "NUMORA_";

    private static readonly string[] Addresses =
    [
        nameof(ProbeHost), nameof(TimeService), nameof(LocationService), nameof(ContentHost), nameof(TelemetryCollector),
        nameof(CurrencyRates), nameof(RemoteConfiguration), nameof(Documents), nameof(FlagService), nameof(ArchiveServer),
        nameof(ClickLinks), nameof(ImpressionLinks),
    ];

    private static ServiceSettings? _current;

    /// <summary>Read once for the process.</summary>
    public static ServiceSettings Current
    {
        get => _current ??= Read(Path.Combine(GameHost.Require().DataFolder, FileName), Environment.GetEnvironmentVariable);
        set => _current = value;
    }

    /// <summary>Answers 204 at "/generate_204" to everybody who is online.</summary>
    public string ProbeHost { get; init; } = "";

    public string TimeService { get; init; } = "";

    public string TimePassword { get; init; } = "";

    public string LocationService { get; init; } = "";

    public string LocationPassword { get; init; } = "";

    public string ContentHost { get; init; } = "";

    public string TelemetryCollector { get; init; } = "";

    public string CurrencyRates { get; init; } = "";

    public string RemoteConfiguration { get; init; } = "";

    public string Documents { get; init; } = "";

    /// <summary>Answers the flag of a country at "/h240/fr.png". Without an address only flags that ship are shown.</summary>
    public string FlagService { get; init; } = "";

    /// <summary>Where makers keep saved games to share them.</summary>
    public string ArchiveServer { get; init; } = "";

    /// <summary>Name and password for it, with a colon between them.</summary>
    public string ArchivePassword { get; init; } = "";

    /// <summary>Together with <see cref="KeyB"/> it makes the key that signs requests.</summary>
    public string KeyA { get; init; } = "";

    public string KeyB { get; init; } = "";

    /// <summary>Which configuration the remote-configuration service shall answer.</summary>
    public string EnvironmentId { get; init; } = "00000000-0000-0000-0000-000000000000";

    /// <summary>The game's page in a store, for players who want to rate or recommend it.</summary>
    public string StorePage { get; init; } = "";

    /// <summary>The page that tells what happens to the player's data.</summary>
    public string PrivacyPage { get; init; } = "";

    public string TermsPage { get; init; } = "";

    /// <summary>"off" closes the shop that stands in for one that takes money.</summary>
    public string PracticeShop { get; init; } = "";

    /// <summary>"off" ends films, breaks and the strip under the board.</summary>
    public string HouseMessages { get; init; } = "";

    /// <summary>"on" shows the wall of the maker's other games.</summary>
    public string OtherGames { get; init; } = "";

    /// <summary>Counts who has followed a recommendation of another game. Without an address nobody counts.</summary>
    public string ClickLinks { get; init; } = "";

    /// <summary>Counts who has seen one.</summary>
    public string ImpressionLinks { get; init; } = "";

    /// <summary>
    /// Where saved games are kept, e.g. a folder that a cloud drive carries to the player's other machines. The game does not
    /// make it: while it is missing, nothing is kept there.
    /// </summary>
    public string SavedGamesFolder { get; init; } = "";

    /// <summary>Store package identifiers of the games that cross-promotion knows.</summary>
    public IReadOnlyList<string> CrossPromotionPackages { get; init; } = [];

    public Uri ProbeUrl => On(ProbeHost, "generate_204");

    public Uri TimeUrl => TimeService.Length > 0 ? new Uri(TimeService) : LocalBackend.Url("time");

    public Uri LocationUrl => LocationService.Length > 0 ? new Uri(LocationService) : LocalBackend.Url("location");

    public Uri CurrencyRatesUrl => CurrencyRates.Length > 0 ? new Uri(CurrencyRates) : LocalBackend.Url("currency-rates.json");

    public Uri RemoteConfigurationUrl =>
        RemoteConfiguration.Length > 0 ? new Uri(RemoteConfiguration) : LocalBackend.Url("remote-configuration");

    public Uri TrackingUrl => On(TelemetryCollector, "tracking");

    /// <param name="path">Without a leading slash.</param>
    public Uri ContentUrl(string path) => On(ContentHost, path);

    public Uri DocumentUrl(string collection, string id) =>
        On(Documents, $"documents/{Uri.EscapeDataString(collection)}/{Uri.EscapeDataString(id)}");

    internal static void Forget() => _current = null;

    internal static ServiceSettings Read(string file, Func<string, string?> variable)
    {
        var values = ReadFile(file);
        foreach (var property in typeof(ServiceSettings).GetProperties().Where(property => property.CanWrite && property.PropertyType == typeof(string)))
            if (variable(VariablePrefix + InnerCapital().Replace(property.Name, "_").ToUpperInvariant()) is { } value)
                values[property.Name] = value;
        foreach (var value in values.Properties().Where(value => !IsValid(value)).ToList())
        {
            Dudodu.LogError($"{FileName}: {value.Name} makes no sense and counts as empty");
            value.Remove();
        }

        return values.ToObject<ServiceSettings>()!;
    }

    private static bool IsValid(JProperty value)
    {
        var property = typeof(ServiceSettings).GetProperties().FirstOrDefault(
            property => property.CanWrite && property.Name.Equals(value.Name, StringComparison.OrdinalIgnoreCase));
        if (property?.PropertyType != typeof(string))
            return property == null || value.Value is JArray list && list.All(item => item.Type == JTokenType.String);

        return value.Value.Type == JTokenType.String && (!Addresses.Contains(property.Name) || IsAddress((string)value.Value!));
    }

    private static bool IsAddress(string text) =>
        text.Length == 0 || (Uri.TryCreate(text, UriKind.Absolute, out var url) && (url.Scheme == Uri.UriSchemeHttps || url.Scheme == Uri.UriSchemeHttp));

    private static JObject ReadFile(string file)
    {
        try
        {
            return File.Exists(file) ? JObject.Parse(File.ReadAllText(file)) : [];
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or JsonException)
        {
            Dudodu.LogException(exception);
            return [];
        }
    }

    private static Uri On(string host, string path) =>
        host.Length > 0 ? new Uri(new Uri(host.TrimEnd('/') + "/"), path) : LocalBackend.Url(path);

    /// <summary>The place before every capital but the first.</summary>
    [GeneratedRegex("(?<=[a-z])(?=[A-Z])")]
    private static partial Regex InnerCapital();
}
