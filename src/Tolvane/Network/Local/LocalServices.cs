/*
 * Builds replies inside the process: small JSON objects for time, location and tracking, files
 * from disk for the rest. LocalBackend calls Answer with a path that is already unescaped and has
 * no leading slash. Files go out through FileOf, whose ETag lets LocalBackend answer 304 when the
 * caller holds the same content. TryFind stands before each file access, so a missing file or a
 * refused name becomes a 404.
 */
using System.Net;
using System.Net.Http.Headers;
using System.Security.Cryptography;
using System.Text;
using Engine.Hosting;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tolvane.Common;
using Tolvane.Data;

namespace Tolvane.Network.Local;

/// <summary>
/// What the services would say. Documents lie in the player's cloud folder; files of the content host and the remote
/// configuration ship with the game. Telemetry is thanked for and forgotten.
/// </summary>
internal static class LocalServices
{
    private const string DocumentsPath = "documents/";

    /// <summary>
    /// Fixed names come first, then the documents prefix, and what remains is looked up under
    /// "host". "documents/saves/12" loses its prefix and gains an ending, so "saves/12.json" is
    /// sought in the cloud folder.
    /// </summary>
    public static HttpResponseMessage Answer(HttpMethod method, string path, string body) => path switch
    {
        "generate_204" => new HttpResponseMessage(HttpStatusCode.NoContent),
        "time" => Json(Time()),
        "location" => Json(Location()),
        "tracking" => Json(Thanks(body)),
        "remote-configuration" => FileOf(Path.Combine(GameHost.Require().ContentFolder, "settings"), "remote-configuration.json"),
        _ when path.StartsWith(DocumentsPath, StringComparison.Ordinal) =>
            Document(method, Path.Combine(DataFolders.Cloud, "documents"), path[DocumentsPath.Length..] + ".json"),
        _ => FileOf(Path.Combine(GameHost.Require().ContentFolder, "host"), path),
    };

    private static object Time()
    {
        // The clock is read once, so that both fields tell the same moment.
        var now = GameHost.Require().Clock.UtcNow;
        return new { serverUtc = new DateTimeOffset(now).ToUnixTimeSeconds(), isoTime = now };
    }

    private static object Location()
    {
        var country = CommonUtil.GetCountryCodeFromNative();
        return new { country_code = country, region_code = "", continent_code = Continents.Of(country) };
    }

    /// <summary>
    /// The V2 action gets "d" as text because TrackingRequestV2Response reads a string there; other
    /// actions get an empty object.
    /// </summary>
    private static object Thanks(string body) =>
        (string?)JObject.Parse(body)["a"] == CommonConstants.ACTION_TRACK_V2 ? new { d = "ok" } : new { d = new JObject() };

    private static HttpResponseMessage Json(object content) => new(HttpStatusCode.OK)
    {
        Content = new StringContent(JsonConvert.SerializeObject(content), Encoding.UTF8, "application/json"),
    };

    private static HttpResponseMessage Document(HttpMethod method, string folder, string name)
    {
        if (method != HttpMethod.Delete)
            return FileOf(folder, name);
        if (!TryFind(folder, name, out var path))
            return new HttpResponseMessage(HttpStatusCode.NotFound);

        File.Delete(path);
        return Json(new { });
    }

    private static HttpResponseMessage FileOf(string folder, string name)
    {
        if (!TryFind(folder, name, out var path))
            return new HttpResponseMessage(HttpStatusCode.NotFound);
        var bytes = File.ReadAllBytes(path);
        var answer = new HttpResponseMessage(HttpStatusCode.OK) { Content = new ByteArrayContent(bytes) };
        // The tag depends on the bytes alone, so rewriting a file with equal content keeps it.
        // EntityTagHeaderValue demands the inner quotes.
        answer.Headers.ETag = new EntityTagHeaderValue($"\"{Convert.ToHexStringLower(SHA256.HashData(bytes))}\"");
        return answer;
    }

    /// <summary>
    /// The path may be used only after true; an ArgumentException from combining the names counts
    /// as not found.
    /// </summary>
    private static bool TryFind(string folder, string name, out string path)
    {
        try
        {
            path = SafePath.Combine(folder, name);
            return File.Exists(path);
        }
        catch (ArgumentException)
        {
            path = "";
            return false;
        }
    }
}
