using Tolvane.Common;

namespace Tolvane.Network;

/// <summary>A request without a body, described by its properties. It is sent once and then dropped; nothing is retried.</summary>
public abstract class SimpleWebRequest
{
    public abstract Uri URL { get; }

    public abstract HTTPMethodType Method { get; }

    public abstract ContentTypeHeader ContentType { get; }

    /// <summary>Names the request in error reports.</summary>
    public abstract string RequestIdentifier { get; }

    public virtual int TimeOutSeconds => CommonConstants.REQUEST_TIMEOUT;

    /// <summary>Whether it succeeded, and the body that came, also with a failure.</summary>
    public virtual Task<(bool IsSuccess, string Response)> SendWebRequestAsync() => GetRequestResponse(CreateRequest());

    /// <summary>Sends a prepared request and judges its outcome.</summary>
    protected virtual async Task<(bool IsSuccess, string Response)> GetRequestResponse(WebRequest request)
    {
        await request.SendAsync();
        var isSuccess = WebRequestUtils.IsSuccess(request);
        if (!isSuccess)
            WebRequestUtils.PerformNetworkErrorTasks(this, request.Error, request.ResponseCode);
        return (isSuccess, request.Text);
    }

    protected WebRequest CreateRequest()
    {
        var request = new WebRequest(URL, WebRequestUtils.GetHttpMethodAsString(Method)) { TimeOutSeconds = TimeOutSeconds };
        request.SetRequestHeader("Content-Type", WebRequestUtils.ContentTypeHeaderMap[ContentType]);
        return request;
    }
}
