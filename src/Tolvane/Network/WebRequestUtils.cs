/*
 * Turns enum values into HTTP text, judges finished requests, reports failed ones and computes
 * signatures. SimpleWebRequest builds its request with the map and the method names, asks
 * IsSuccess after sending, and calls PerformNetworkErrorTasks on failure. WebRequest writes the
 * error texts declared here and this class recognises them by comparison, so both sides must use
 * the same constants.
 */
using System.Security.Cryptography;
using System.Text;
using Tolvane.Common;

namespace Tolvane.Network;

internal static class WebRequestUtils
{
    internal const string CannotResolveHost = "Cannot resolve destination host";
    internal const string CannotConnect = "Cannot connect to destination host";
    internal const string CannotSecure = "Unable to complete SSL connection";
    internal const string RequestTimeout = "Request timeout";
    internal const string CannotRead = "Unable to read data";

    private const int LongestErrorText = 200;

    /// <summary>Errors that come and go with the connection: worth a breadcrumb, not a report.</summary>
    private static readonly string[] TransientErrors =
        [CannotResolveHost, CannotConnect, CannotSecure, RequestTimeout, CannotRead];

    public static IReadOnlyDictionary<ContentTypeHeader, string> ContentTypeHeaderMap { get; } =
        new Dictionary<ContentTypeHeader, string>
        {
            [ContentTypeHeader.WwwFormUrlencoded] = "application/x-www-form-urlencoded",
            [ContentTypeHeader.ApplicationJson] = "application/json",
            [ContentTypeHeader.TextPlain] = "text/plain",
        };

    /// <summary>The analytics service's log: event, name of its one parameter, value. Set once that service has started.</summary>
    public static Action<string, string, string>? LogAnalyticsEvent { get; set; }

    public static string GetHttpMethodAsString(HTTPMethodType method) => method switch
    {
        HTTPMethodType.GET => "GET",
        HTTPMethodType.PUT => "PUT",
        HTTPMethodType.POST => "POST",
        _ => throw new ArgumentOutOfRangeException(nameof(method), method, null),
    };

    /// <summary>
    /// Of the 2xx codes 200, 201 and 204 pass, while 202, 206 and an unfollowed 302 fail. Codes
    /// below 200 pass too, even 0, which is why IsSuccess tests Result first.
    /// </summary>
    public static bool IsHttpResponseSuccessful(long statusCode) => statusCode is < 202 or 204;

    /// <summary>Whether a message tells of a lost connection.</summary>
    public static bool IsConnectionFailure(string message) =>
        TransientErrors.Except([CannotRead]).Any(error => message.Contains(error, StringComparison.Ordinal));

    /// <summary>Every outcome but a full reply with a good status is a failure.</summary>
    public static bool IsSuccess(WebRequest request) =>
        request.Result == WebResult.Success && IsHttpResponseSuccessful(request.ResponseCode);

    /// <summary>
    /// SimpleWebRequest passes the error text as response, not the reply's body; null counts as
    /// empty.
    /// </summary>
    public static void PerformNetworkErrorTasks(SimpleWebRequest request, string? response, long responseCode)
    {
        var error = (response ?? "").Trim();
        var message = $"Request failed: {request.URL}\n{response}";
        // The whole text must match, so "HTTP/1.1 404 Not Found" is logged as an exception.
        if (TransientErrors.Contains(error))
            Dudodu.Log(message);
        else
            Dudodu.LogException(message);

        // A 404 ends in ":404:HTTP/1.1 404 Not Found" after the identifier and the internet
        // source. Only this report is shortened; the log gets the full text.
        var report = $"{request.RequestIdentifier}{CommonUtil.GetInternetSource()}:{responseCode}:"
            + CommonUtil.MinifyStringByLength(error, LongestErrorText);
        LogAnalyticsEvent?.Invoke("network_error_track", "server_response", report);
    }

    /// <summary>
    /// The 32 bytes of the hash become 44 characters of Base64.
    /// </summary>
    public static string ComputeHmacSha256Base64(string message, string secret) =>
        Convert.ToBase64String(HMACSHA256.HashData(Encoding.UTF8.GetBytes(secret), Encoding.UTF8.GetBytes(message)));

    /// <summary>
    /// Stops at the end of the shorter text: three characters with two give two. Applying the same
    /// b again restores that part of a.
    /// </summary>
    public static string StringXor(string a, string b) =>
        string.Concat(a.Zip(b, (left, right) => (char)(left ^ right)));
}
