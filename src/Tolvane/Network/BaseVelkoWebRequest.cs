using System.Net;
using System.Text;
using Engine.Timing;
using Newtonsoft.Json;
using Tolvane.Common;

namespace Tolvane.Network;

/// <summary>
/// A command to a backend: an action of a controller, with data. It is sent from the main thread, without being awaited,
/// and each callback is called there at most once.
/// </summary>
public abstract class BaseVelkoWebRequest(
    Action<AuthResponseData>? onRequestSuccess = null,
    Action<string>? onRequestFailed = null,
    Action<string>? onRequestCompleted = null) : SimpleWebRequest
{
    public override string RequestIdentifier => $"{Action}:{Controller}";

    protected abstract string Action { get; }

    protected abstract string Controller { get; }

    /// <summary>Complete before the send; it is written down on a worker.</summary>
    protected Dictionary<string, object> Data { get; } = [];

    public void SendWebRequest() => SendWebRequestRoutine().FireAndForgetSafeAsync(Dudodu.Instance);

    /// <summary>Ends after the last callback. Fails where the command cannot even be written down; nobody is called then.</summary>
    protected async Task SendWebRequestRoutine() => await OrrinWebRequestHandler(await GetRequestObject());

    /// <summary>The request as it goes out.</summary>
    protected virtual async Task<WebRequest> GetRequestObject()
    {
        var request = CreateRequest();
        request.Body = Encoding.UTF8.GetBytes(await GetRequestDataAsStringTask());
        return request;
    }

    protected virtual Task<string> SerializedJsonTask() =>
        Workers.Run(() => JsonConvert.SerializeObject(new { a = Action, c = Controller, d = Data }));

    private async Task<string> GetRequestDataAsStringTask()
    {
        var json = await SerializedJsonTask();
        return ContentType == ContentTypeHeader.ApplicationJson ? json : "data=" + WebUtility.UrlEncode(json);
    }

    private async Task OrrinWebRequestHandler(WebRequest request)
    {
        await request.SendAsync();
        if (!WebRequestUtils.IsSuccess(request))
            ReportFailure(request);
        else if (request.ResponseCode is 200 or 201 && request.Text.Length > 0)
            ReportSuccess(request.Text);
        onRequestCompleted?.Invoke(request.Text);
    }

    private void ReportFailure(WebRequest request)
    {
        onRequestFailed?.Invoke(request.Text);
        WebRequestUtils.PerformNetworkErrorTasks(this, request.Error, request.ResponseCode);
    }

    private void ReportSuccess(string response)
    {
        try
        {
            if (onRequestSuccess != null)
                onRequestSuccess(JsonConvert.DeserializeObject<AuthResponseData>(response)!);
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
        }
    }
}
