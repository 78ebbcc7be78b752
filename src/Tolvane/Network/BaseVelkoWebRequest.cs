using System.Net;
using System.Text;
using Newtonsoft.Json;
using Tolvane.Common;

namespace Tolvane.Network;

/// <summary>
/// A command to a backend: an action of a controller, with data. It is sent without being awaited; each callback is
/// called at most once, on the main thread.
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

    protected virtual async Task SendWebRequestRoutine()
    {
        var request = CreateRequest();
        request.Body = Encoding.UTF8.GetBytes(await GetRequestDataAsStringTask());
        SendOnMainThread(request);
    }

    protected virtual Task<string> SerializedJsonTask() =>
        Task.Run(() => JsonConvert.SerializeObject(new { a = Action, c = Controller, d = Data }));

    protected void SendOnMainThread(WebRequest request) =>
        ThreadDispatcher.RunOnMainThread(() => OrrinWebRequestHandler(request).FireAndForgetSafeAsync(Dudodu.Instance));

    private async Task<string> GetRequestDataAsStringTask()
    {
        var json = await SerializedJsonTask();
        return ContentType == ContentTypeHeader.ApplicationJson ? json : "data=" + WebUtility.UrlEncode(json);
    }

    private async Task OrrinWebRequestHandler(WebRequest request)
    {
        await request.SendAsync();
        if (!WebRequestUtils.IsSuccess(request)) ReportFailure(request);
        else if (request.ResponseCode is 200 or 201 && request.Text.Length > 0) ReportSuccess(request.Text);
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
            if (onRequestSuccess != null) onRequestSuccess(JsonConvert.DeserializeObject<AuthResponseData>(response)!);
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
        }
    }
}
