using System.Net;
using Tolvane.Network.Local;

namespace Tolvane.Network;

/// <summary>The process's connections. What is addressed to the game itself never reaches them.</summary>
internal static class HttpClients
{
    public static HttpClient Plain { get; } = Create(followRedirects: true);

    /// <summary>For requests that carry a password: a redirect would carry it to somebody else.</summary>
    public static HttpClient WithoutRedirects { get; } = Create(followRedirects: false);

    private static HttpClient Create(bool followRedirects) => new(new LocalBackend
    {
        InnerHandler = new SocketsHttpHandler
        {
            AllowAutoRedirect = followRedirects,
            AutomaticDecompression = DecompressionMethods.All,
            PooledConnectionLifetime = TimeSpan.FromMinutes(5),
            UseCookies = false,
        },
    })
    {
        Timeout = Timeout.InfiniteTimeSpan,
    };
}
