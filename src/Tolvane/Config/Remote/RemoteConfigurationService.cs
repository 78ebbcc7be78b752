/*
 * Asks the service for the configuration document and falls back to the copy kept from an earlier
 * fetch, then to an empty document marked Default. FetchAsync runs that chain and hands the same
 * answer to FetchCompleted and to its caller. UserId and EnvironmentId become part of the
 * request's address, so they have to be set before a fetch. ReadShipped stands apart from the
 * chain: a caller has to turn to it.
 */
using Engine.Hosting;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tolvane.Common;
using Tolvane.Data;
using Tolvane.Network;

namespace Tolvane.Config.Remote;

/// <summary>Fetches the configuration document and remembers the last one for starts without a connection.</summary>
internal sealed class RemoteConfigurationService
{
    private static string CacheFile => Path.Combine(DataFolders.Cache, "remote-configuration.json");

    /// <summary>Whose configuration is asked for.</summary>
    public string UserId { get; set; } = "";

    public string EnvironmentId { get; set; } = "";

    /// <summary>Told the outcome of every fetch, beside the caller.</summary>
    public Action<RemoteConfigurationAnswer>? FetchCompleted { get; set; }

    public async Task<RemoteConfigurationAnswer> FetchAsync()
    {
        var (isSuccess, text) = await new Request(UserId, EnvironmentId).SendWebRequestAsync();
        // A successful request whose text is no JSON object counts like a failed one: ReadFresh
        // gives null and the kept copy is read.
        var answer = (isSuccess ? ReadFresh(text) : null) ?? ReadCached();
        // Runs before the caller resumes, so an exception from the handler reaches the caller in
        // place of the answer.
        FetchCompleted?.Invoke(answer);
        return answer;
    }

    /// <summary>The settings that come with the game.</summary>
    public static async Task<JObject> ReadShipped()
    {
        var path = Path.Combine(GameHost.Require().ContentFolder, "settings", "remote-configuration.json");
        // A file that is missing or cannot be parsed gives an empty document, not null.
        return File.Exists(path) && Parse(await File.ReadAllTextAsync(path)) is { } document ? document : [];
    }

    private static RemoteConfigurationAnswer? ReadFresh(string text)
    {
        if (Parse(text) is not { } document)
            return null;
        try
        {
            // Only text that has parsed gets here, so a broken answer leaves the last readable
            // copy in place.
            SafeFile.WriteAllText(CacheFile, text);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // A failed write costs only the copy for later starts; the fetched document is still
            // returned as Remote.
            Dudodu.LogException(exception);
        }

        return new RemoteConfigurationAnswer(ConfigOrigin.Remote, document);
    }

    private static RemoteConfigurationAnswer ReadCached() =>
        File.Exists(CacheFile) && Parse(File.ReadAllText(CacheFile)) is { } document
            ? new RemoteConfigurationAnswer(ConfigOrigin.Cached, document)
            : new RemoteConfigurationAnswer(ConfigOrigin.Default, []);

    /// <summary>Texts that look like dates stay texts.</summary>
    private static JObject? Parse(string text)
    {
        try
        {
            using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
            // Empty text or a JSON array throws here too, and so ends as null like broken JSON.
            return JObject.Load(reader);
        }
        catch (JsonException exception)
        {
            Dudodu.LogException(exception);
            return null;
        }
    }

    private sealed class Request(string userId, string environmentId) : SimpleWebRequest
    {
        /// <summary>
        /// Escaping keeps an id from splitting the query: a&amp;b is sent as a%26b.
        /// </summary>
        public override Uri URL => new(
            ServiceSettings.Current.RemoteConfigurationUrl,
            $"?user={Uri.EscapeDataString(userId)}&environment={Uri.EscapeDataString(environmentId)}");

        public override HTTPMethodType Method => HTTPMethodType.GET;

        public override ContentTypeHeader ContentType => ContentTypeHeader.ApplicationJson;

        public override string RequestIdentifier => "RemoteConfigurationWebRequest";

        public override int TimeOutSeconds => 10;
    }
}
