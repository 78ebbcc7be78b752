using System.Net;
using System.Net.Sockets;
using System.Text;
using Engine.Timing;

namespace Tolvane.Tests.Network;

/// <summary>A real server on the loopback address that answers with the very bytes that a test gives it.</summary>
internal sealed class HttpServer : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly CancellationTokenSource _end = new();
    private readonly Func<Received, string?> _answer;

    /// <param name="answer">Gives the whole reply; null resets the connection, an empty text never answers.</param>
    public HttpServer(Func<Received, string?> answer)
    {
        _answer = answer;
        _listener.Start();
        Url = $"http://127.0.0.1:{((IPEndPoint)_listener.LocalEndpoint).Port}";
        _ = AcceptAll();
    }

    public string Url { get; }

    public List<Received> Requests { get; } = [];

    /// <summary>Nothing is answered before it has ended.</summary>
    public Task Gate { get; set; } = Task.CompletedTask;

    /// <summary>A reply comes in six pieces with this time after each.</summary>
    public TimeSpan PauseBetweenPieces { get; init; }

    /// <param name="status">The status code.</param>
    /// <param name="body">One character for each byte.</param>
    /// <param name="headers">Each line with its end.</param>
    public static string Reply(int status, string body = "", string headers = "") =>
        $"HTTP/1.1 {status} Status\r\nContent-Length: {body.Length}\r\n{headers}Connection: close\r\n\r\n{body}";

    public void Dispose()
    {
        _end.Cancel();
        _listener.Stop();
    }

    private async Task AcceptAll()
    {
        while (!_end.IsCancellationRequested)
        {
            var client = await _listener.AcceptTcpClientAsync(_end.Token).ConfigureAwait(false);
            _ = Workers.Run(() => Serve(client));
        }
    }

    private async Task Serve(TcpClient client)
    {
        using (client)
        {
            var request = await Read(client.GetStream());
            lock (Requests)
                Requests.Add(request);
            await Gate;
            var reply = _answer(request);
            if (reply == null)
                client.Client.LingerState = new LingerOption(true, 0);
            else if (reply.Length == 0)
                await Task.Delay(Timeout.Infinite, _end.Token);
            else
                await Send(client.GetStream(), Encoding.Latin1.GetBytes(reply));
        }
    }

    private async Task Send(NetworkStream stream, byte[] reply)
    {
        foreach (var piece in reply.Chunk(reply.Length / 6 + 1))
        {
            await stream.WriteAsync(piece);
            await Task.Delay(PauseBetweenPieces);
        }
    }

    private static async Task<Received> Read(NetworkStream stream)
    {
        using var reader = new StreamReader(stream, Encoding.Latin1, leaveOpen: true);
        var first = (await reader.ReadLineAsync())!.Split(' ');
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        while (await reader.ReadLineAsync() is { Length: > 0 } line)
        {
            var parts = line.Split(": ", 2);
            headers[parts[0]] = parts[1];
        }

        var body = new char[int.Parse(headers.GetValueOrDefault("Content-Length", "0"))];
        if (body.Length > 0)
            await reader.ReadBlockAsync(body);
        return new Received(first[0], first[1], headers, new string(body));
    }

    /// <param name="Method">GET and the like.</param>
    /// <param name="Path">With the query.</param>
    /// <param name="Headers">By name, in any case.</param>
    /// <param name="Body">One character for each byte.</param>
    internal sealed record Received(string Method, string Path, IReadOnlyDictionary<string, string> Headers, string Body);
}
