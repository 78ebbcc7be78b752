using System.Net;
using Engine.Timing;

namespace Tolvane.Network.Local;

/// <summary>
/// Answers, inside the process, for every service that has no address of its own: the game is whole without a
/// network. It sits where requests leave the program and opens no port.
/// </summary>
public sealed class LocalBackend : DelegatingHandler
{
    /// <summary>No name server knows it, now or ever.</summary>
    private const string Host = "game.invalid";

    /// <summary>A scripted game has lost its connection: nothing answers, whatever it is asked.</summary>
    public static bool IsCutOff { get; set; }

    public static Uri Url(string path) => new($"https://{Host}/{path}");

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
        IsCutOff ? throw new HttpRequestException(HttpRequestError.NameResolutionError)
            : request.RequestUri!.Host == Host ? Workers.Run(() => Answer(request, cancellationToken))
            : base.SendAsync(request, cancellationToken);

    private static async Task<HttpResponseMessage> Answer(HttpRequestMessage request, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        var body = request.Content == null ? "" : await request.Content.ReadAsStringAsync(token);
        var answer = LocalServices.Answer(
            request.Method, Uri.UnescapeDataString(request.RequestUri!.AbsolutePath).TrimStart('/'), body);
        answer.RequestMessage = request;
        return IsKnown(request, answer) ? new HttpResponseMessage(HttpStatusCode.NotModified) : answer;
    }

    private static bool IsKnown(HttpRequestMessage request, HttpResponseMessage answer) =>
        answer.Headers.ETag is { } tag && request.Headers.IfNoneMatch.Contains(tag);
}
