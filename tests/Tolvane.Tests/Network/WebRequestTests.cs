/*
 * Sends web requests to a small local server and checks what the game makes of the replies:
 * statuses, broken or slow transfers, oversized bodies, signatures and redirects. It also covers
 * the settings that hold the service addresses, and the answers given when there are none.
 * Settings and the analytics hook are static, so the tests change them for the whole process and
 * Dispose puts them back. Send drives the game until a request is done.
 */
using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Linq;
using Tolvane.Common;
using Tolvane.Network;
using Tolvane.Network.Requests;
using Tolvane.Timing;

namespace Tolvane.Tests.Network;

public sealed class WebRequestTests : IDisposable
{
    private readonly GameRun _game = new();
    private readonly List<string> _events = [];

    public WebRequestTests()
    {
        ThreadDispatcher.TryCreateInstance();
        // Failed requests report here; the tests count these lines and read the reason from them.
        WebRequestUtils.LogAnalyticsEvent = (name, parameter, value) => _events.Add($"{name}/{parameter}/{value}");
    }

    /// <summary>
    /// A 200 or 204 succeeds and other statuses in the 200s do not. The success callback also needs
    /// a body: an empty 200 is a success that calls only completed.
    /// </summary>
    [Theory]
    [InlineData(200, "body", true, "success,completed")]
    [InlineData(200, "", true, "completed")]
    [InlineData(204, "", true, "completed")]
    [InlineData(202, "body", false, "failed,completed")]
    [InlineData(205, "", false, "failed,completed")]
    [InlineData(404, "body", false, "failed,completed")]
    [InlineData(500, "", false, "failed,completed")]
    public void The_status_decides_what_counts_as_success(int status, string body, bool isSuccess, string callbacks)
    {
        // The case's text only says whether there is a body; what travels is a small JSON object
        // that the tracking request can read.
        using var server = new HttpServer(_ => HttpServer.Reply(status, body.Length > 0 ? """{"d":{}}""" : ""));
        var called = new List<string>();

        var answer = Send(new Plain(server.Url));
        new TrackingWebRequestTo(server.Url, _ => called.Add("success"), _ => called.Add("failed"), _ => called.Add("completed")).SendWebRequest();
        // Completed comes last on success and on failure, so once it is there the list of
        // callbacks is whole.
        _game.Wait(() => called.Contains("completed"));

        Assert.Equal((isSuccess, body.Length > 0), (answer.IsSuccess, answer.Response.Length > 0));
        Assert.Equal(callbacks, string.Join(',', called));
        // Two requests went out, the plain one and the tracking one, and each failure reports one
        // event.
        Assert.Equal(isSuccess ? 0 : 2, _events.Count);
    }

    /// <summary>
    /// The number before the colon is the status that had arrived by then. In the last case 50
    /// bytes are announced and three come, so the report keeps 200 although the request fails;
    /// silence ends after the one second that Plain allows.
    /// </summary>
    [Theory]
    [InlineData(null, "0:")]
    [InlineData("", "0:Request timeout")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 50\r\n\r\ncut", "200:Unable to read data")]
    public void A_reply_that_does_not_come_whole_is_a_failure(string? reply, string report)
    {
        using var server = new HttpServer(_ => reply);

        Assert.False(Send(new Plain(server.Url)).IsSuccess);

        Assert.StartsWith($"network_error_track/server_response/plain{CommonUtil.GetInternetSource()}:{report}", Assert.Single(_events));
    }

    [Theory]
    [InlineData(true, WebResult.Success)]
    [InlineData(false, WebResult.DataProcessingError)]
    public void A_slow_transfer_may_take_its_time_where_only_silence_counts(bool countsSilence, WebResult result)
    {
        // Pauses of 0.3 seconds stay below the limit of one second, but the pieces together take
        // longer. Counting silence, the limit begins again with each piece; otherwise it covers
        // the whole transfer and ends it.
        using var server = new HttpServer(_ => HttpServer.Reply(200, new string('x', 1000))) { PauseBetweenPieces = TimeSpan.FromSeconds(0.3) };
        var request = new WebRequest(new Uri(server.Url), "GET") { TimeOutSeconds = 1, TimeOutCountsSilence = countsSilence };

        _game.Wait(request.SendAsync());

        Assert.Equal(result, request.Result);
    }

    [Fact]
    public void A_packed_reply_without_end_is_given_up()
    {
        using var packed = new MemoryStream();
        // Seventy mebibytes of zeros pack into a small body, so only the unpacked size can make
        // the request give up. The inner using closes the gzip stream before the bytes are taken,
        // as its last block is written only then.
        using (var gzip = new GZipStream(packed, CompressionLevel.Fastest))
            for (var i = 0; i < 70; i++)
                gzip.Write(new byte[1024 * 1024]);
        // Latin-1 turns each byte into one character and back, so packed data survives as the
        // string that Reply takes.
        var body = Encoding.Latin1.GetString(packed.ToArray());
        using var server = new HttpServer(_ => HttpServer.Reply(200, body, "Content-Encoding: gzip\r\n"));
        var request = new WebRequest(new Uri(server.Url), "GET");

        _game.Wait(request.SendAsync());

        // Giving up also drops what was unpacked so far: no data is left to be mistaken for a
        // reply.
        Assert.Equal((WebResult.DataProcessingError, 0), (request.Result, request.Data.Length));
    }

    [Fact]
    public void A_signed_command_can_be_checked_by_its_receiver()
    {
        using var server = new HttpServer(_ => HttpServer.Reply(200, """{"d":"thanks"}"""));
        ServiceSettings.Current = new ServiceSettings { TelemetryCollector = server.Url, KeyA = "abc", KeyB = "ABD" };

        var (isSuccess, response) = _game.Wait(
            new TrackingWebRequestV2(new[] { new { k = "größe" } }).GetRequestResponse<TrackingRequestV2Response>());

        var request = Assert.Single(server.Requests);
        // The signature covers the bytes as they were sent, so the body goes back to bytes before
        // it is hashed, and only then is it read as UTF-8. The umlaut in the data would show a
        // wrong encoding at either step.
        var bytes = Encoding.Latin1.GetBytes(request.Body);
        var body = JObject.Parse(Encoding.UTF8.GetString(bytes));
        Assert.Equal((true, "thanks"), (isSuccess, response!.Data));
        Assert.Equal(("POST", "/tracking"), (request.Method, request.Path));
        // The expected key is KeyA combined with KeyB by exclusive or, character by character: a
        // with A gives 0x20, b with B gives 0x20, and c with D gives 0x27.
        Assert.Equal(Convert.ToBase64String(HMACSHA256.HashData("  \x27"u8, bytes)), request.Headers["X-Signature"]);
        // Header and signed body must carry the same timestamp, so that a receiver can hold one
        // against the other.
        Assert.Equal((string)body["ts"]!, request.Headers["X-Timestamp"]);
        Assert.Equal("größe", (string?)body["d"]!["trackData"]![0]!["k"]);
    }

    [Fact]
    public void A_password_follows_no_redirect_and_never_travels_in_clear()
    {
        using var thief = new HttpServer(_ => HttpServer.Reply(200, "{}"));
        // The redirect leads to the other server, which counts its requests; following it would
        // hand that server the password header and bring a success.
        using var server = new HttpServer(_ => HttpServer.Reply(302, headers: $"Location: {thief.Url}\r\n"));
        ServiceSettings.Current = new ServiceSettings { TimeService = server.Url, TimePassword = "secret", LocationService = "http://192.0.2.1" };

        Assert.False(Send(new VelkoTimeWebRequest()).IsSuccess);
        Assert.False(Send(new VelkoLocationWebRequest()).IsSuccess);

        Assert.Equal("secret", Assert.Single(server.Requests).Headers["password"]);
        Assert.Empty(thief.Requests);
        // Failed requests are written to the reports, and the password must not appear there
        // either.
        Assert.DoesNotContain(_game.Reports.All(), line => line.Contains("secret"));
    }

    [Fact]
    public void Without_addresses_the_game_answers_for_every_service()
    {
        // No service has an address here, so the requests are answered without a server, in the
        // same form a service would use.
        var location = JObject.Parse(Send(new VelkoLocationWebRequest()).Response);
        Assert.Equal(2, ((string)location["country_code"]!).Length);
        Assert.Equal(2, ((string)location["continent_code"]!).Length);
        Assert.True(int.Parse(Send(new PrivacyPolicyVersionWebRequest()).Response) > 0);
        Assert.Equal((true, ""), Send(new TambloInternetCheckWebRequest()));

        Assert.True(Send(new VelkoTimeWebRequest()).IsSuccess);
        _game.Advance(30);
        // Server time is set once by the answer and then has to keep pace with the game's clock
        // for thirty seconds.
        Assert.Equal(CommonUtil.GetCurrentTimestamp(), ServerTimeHandler.GetServerTs());
    }

    [Fact]
    public void Settings_come_from_the_file_and_above_it_from_the_surroundings()
    {
        var file = Path.Combine(_game.Folder, "services.json");
        File.WriteAllBytes(file, """{"ProbeHost":"https://probe.example","KeyA":"abc","CrossPromotionPackages":["a.b"]}"""u8);

        // The second argument stands in for the environment: it knows one name, whose value wins
        // over the file's, and null leaves the file's value in place.
        var settings = ServiceSettings.Read(file, name => name == "NUMORA_KEY_A" ? "xyz" : null);

        Assert.Equal("https://probe.example/generate_204", settings.ProbeUrl.AbsoluteUri);
        Assert.Equal(("xyz", "a.b"), (settings.KeyA, Assert.Single(settings.CrossPromotionPackages)));
    }

    /// <summary>
    /// In the first case four of five entries are wrong: a host without a scheme, an object and a
    /// list in place of text, and text in place of a list. In the second only two of the three odd
    /// entries count, and in the third a null list is a mistake as well.
    /// </summary>
    [Theory]
    [InlineData("""{"ProbeHost":"example.com","TimeService":{"a":1},"KeyA":["x"],"CrossPromotionPackages":"a.b","KeyB":"abc"}""", 4)]
    [InlineData("""{"probeHost":"/etc","TermsPage":7,"KeyB":"abc","Unknown":[]}""", 2)]
    [InlineData("""{"CrossPromotionPackages":null,"KeyB":"abc"}""", 1)]
    public void A_mistake_in_the_settings_is_told_and_counts_as_empty(string text, int mistakes)
    {
        var file = Path.Combine(_game.Folder, "services.json");
        File.WriteAllBytes(file, Encoding.UTF8.GetBytes(text));

        // The whole object is compared, so a mistake must neither leave a trace of its value nor
        // cost the good KeyB beside it.
        Assert.Equivalent(new ServiceSettings { KeyB = "abc" }, ServiceSettings.Read(file, _ => null));

        _game.Wait(() => _game.Reports.All().Count(line => line.Contains("counts as empty", StringComparison.Ordinal)) == mistakes);
    }

    public void Dispose()
    {
        WebRequestUtils.LogAnalyticsEvent = null;
        ServiceSettings.Current = new ServiceSettings();
        _game.Dispose();
    }

    private (bool IsSuccess, string Response) Send(SimpleWebRequest request) => _game.Wait(request.SendWebRequestAsync());

    private sealed class Plain(string url) : SimpleWebRequest
    {
        public override Uri URL => new(url);

        public override HTTPMethodType Method => HTTPMethodType.GET;

        public override ContentTypeHeader ContentType => ContentTypeHeader.TextPlain;

        public override string RequestIdentifier => "plain";

        /// <summary>
        /// Keeps the case of the silent server short.
        /// </summary>
        public override int TimeOutSeconds => 1;
    }

    /// <summary>
    /// Replaces the address that the base class would use by the test server's, and passes the
    /// three callbacks on in the order success, failed, completed.
    /// </summary>
    private sealed class TrackingWebRequestTo(
        string url, Action<AuthResponseData> success, Action<string> failed, Action<string> completed)
        : BaseVelkoWebRequest(success, failed, completed)
    {
        public override Uri URL => new(url);

        public override HTTPMethodType Method => HTTPMethodType.POST;

        public override ContentTypeHeader ContentType => ContentTypeHeader.ApplicationJson;

        protected override string Action => "do";

        protected override string Controller => "it";
    }
}
