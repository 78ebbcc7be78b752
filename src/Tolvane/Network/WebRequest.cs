/*
 * Carries out one HTTP exchange over the shared clients and keeps its outcome in properties.
 * Callers set body, headers and time-out, await SendAsync, and only then read Result,
 * ResponseCode, Error and Text. SendAsync checks secrets, starts the time-out, sends, and takes
 * first the head and then the body. ResponseCode also marks progress: while it is 0, a failure
 * counts as one of the connection. Nothing is reset, so each exchange needs a new instance.
 */
using System.Net.Http.Headers;
using System.Security.Authentication;
using System.Text;

namespace Tolvane.Network;

/// <summary>One HTTP exchange. It never throws: how it went stands in its properties afterwards.</summary>
public sealed class WebRequest(Uri url, string method)
{
    private const int BufferSize = 65536;
    /// <summary>
    /// Counted in unpacked bytes: 16 * 1024 * 1024 = 16,777,216.
    /// </summary>
    private const int LongestReply = 16 * 1024 * 1024;

    private readonly List<(string Name, string Value)> _headers = [];
    private HttpResponseHeaders? _responseHeaders;
    private bool _carriesSecret;

    public Uri Url => url;

    public byte[]? Body { get; set; }

    /// <summary>0 waits for ever.</summary>
    public int TimeOutSeconds { get; set; }

    /// <summary>The time-out begins anew with every piece that arrives.</summary>
    public bool TimeOutCountsSilence { get; set; }

    public WebResult Result { get; private set; }

    /// <summary>0 without a reply.</summary>
    public long ResponseCode { get; private set; }

    /// <summary>Empty after a success.</summary>
    public string Error { get; private set; } = "";

    public byte[] Data { get; private set; } = [];

    /// <summary>
    /// Decoded anew at each read, and as UTF-8 whatever charset the reply names.
    /// </summary>
    public string Text => Encoding.UTF8.GetString(Data);

    public void SetRequestHeader(string name, string value) => _headers.Add((name, value));

    /// <summary>A header that nobody but the addressee may read: encrypted connections only, and no redirects.</summary>
    public void SetSecretHeader(string name, string value)
    {
        _carriesSecret = true;
        SetRequestHeader(name, value);
    }

    public string? GetResponseHeader(string name) =>
        _responseHeaders != null && _responseHeaders.TryGetValues(name, out var values) ? string.Join(", ", values) : null;

    public async Task SendAsync()
    {
        using var silence = new CancellationTokenSource();
        try
        {
            // Stands inside the try, so a refusal ends as ConnectionError with its message in
            // Error, and nothing is sent.
            ThrowIfSecretInClear();
            RestartTimeOut(silence);
            using var message = CreateMessage();
            var client = _carriesSecret ? HttpClients.WithoutRedirects : HttpClients.Plain;
            // Returns once the headers are in, so the status is kept even if the body fails, and
            // ReadBody can limit the size as it arrives.
            using var response = await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, silence.Token);
            TakeHead(response);
            await ReadBody(response, silence);
            // TakeHead has set ProtocolError for 400 and above, and reading the error body must
            // not turn that into a success.
            if (Result == WebResult.InProgress)
                Result = WebResult.Success;
        }
        catch (Exception exception)
        {
            // A time-out before the headers gives ConnectionError. One amid the body gives
            // DataProcessingError, which also replaces the ProtocolError of a 404.
            Result = ResponseCode == 0 ? WebResult.ConnectionError : WebResult.DataProcessingError;
            Error = Describe(exception);
        }
    }

    private void ThrowIfSecretInClear()
    {
        if (_carriesSecret && url.Scheme != Uri.UriSchemeHttps && !url.IsLoopback)
            throw new AuthenticationException("A password needs an encrypted connection");
    }

    private HttpRequestMessage CreateMessage()
    {
        var message = new HttpRequestMessage(new HttpMethod(method), url);
        if (Body != null)
            message.Content = new ByteArrayContent(Body);
        // Request headers reject content headers such as Content-Type, which then go to the
        // content. A GET without a body gets an empty content to carry them.
        foreach (var (name, value) in _headers)
            if (!message.Headers.TryAddWithoutValidation(name, value))
                (message.Content ??= new ByteArrayContent([])).Headers.TryAddWithoutValidation(name, value);
        return message;
    }

    private void TakeHead(HttpResponseMessage response)
    {
        ResponseCode = (long)response.StatusCode;
        _responseHeaders = response.Headers;
        if (ResponseCode < 400)
            return;
        Result = WebResult.ProtocolError;
        Error = $"HTTP/{response.Version} {ResponseCode} {response.ReasonPhrase}";
    }

    /// <summary>
    /// Away from the main thread, where every piece would wait for the next frame. The pieces are unpacked by now: a
    /// small reply may hold any number of them.
    /// </summary>
    private async Task ReadBody(HttpResponseMessage response, CancellationTokenSource silence)
    {
        await using var stream = await response.Content.ReadAsStreamAsync(silence.Token).ConfigureAwait(false);
        using var received = new MemoryStream();
        var buffer = new byte[BufferSize];
        for (int count; (count = await stream.ReadAsync(buffer, silence.Token).ConfigureAwait(false)) > 0;)
        {
            // Checked before writing, so a reply of exactly the limit passes. The exception is no
            // IOException, and Describe therefore hands on its message.
            if (received.Length + count > LongestReply)
                throw new InvalidDataException("The reply is too long");
            received.Write(buffer, 0, count);
            // With 10 seconds and pieces at 8 and 16, the deadline moves to 18 and then 26;
            // without the flag the exchange ends at 10.
            if (TimeOutCountsSilence)
                RestartTimeOut(silence);
        }

        // Assigned only after the last piece, so a broken reply leaves Data empty.
        Data = received.ToArray();
    }

    private void RestartTimeOut(CancellationTokenSource silence)
    {
        if (TimeOutSeconds > 0)
            silence.CancelAfter(TimeSpan.FromSeconds(TimeOutSeconds));
    }

    /// <summary>
    /// The time-out holds the only token, so a cancellation is reported as one. The specific
    /// connection errors must precede the general arm, which applies only once a status has come.
    /// </summary>
    private string Describe(Exception exception) => exception switch
    {
        OperationCanceledException => WebRequestUtils.RequestTimeout,
        HttpRequestException { HttpRequestError: HttpRequestError.NameResolutionError } => WebRequestUtils.CannotResolveHost,
        HttpRequestException { HttpRequestError: HttpRequestError.ConnectionError } => WebRequestUtils.CannotConnect,
        HttpRequestException { HttpRequestError: HttpRequestError.SecureConnectionError } => WebRequestUtils.CannotSecure,
        IOException or HttpRequestException when ResponseCode > 0 => WebRequestUtils.CannotRead,
        _ => exception.Message,
    };
}
