/*
 * Asks the time service and sets the server clock from a successful reply before the caller sees
 * the result. GetRequestResponse adds the password, lets the base class send, then calls
 * DoOnSuccess. InternetCheck runs it beside the public probe and looks only at whether it
 * succeeded.
 */
using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Timing;

namespace Tolvane.Network.Requests;

/// <summary>Sets the server clock.</summary>
internal sealed class VelkoTimeWebRequest : SimpleWebRequest
{
    public override Uri URL => ServiceSettings.Current.TimeUrl;

    public override HTTPMethodType Method => HTTPMethodType.GET;

    public override ContentTypeHeader ContentType => ContentTypeHeader.ApplicationJson;

    /// <summary>Reports count it with the other half of the connectivity check.</summary>
    public override string RequestIdentifier => nameof(TambloInternetCheckWebRequest);

    public override int TimeOutSeconds => 3;

    protected override async Task<(bool IsSuccess, string Response)> GetRequestResponse(WebRequest request)
    {
        request.SetSecretHeader("password", ServiceSettings.Current.TimePassword);
        var answer = await base.GetRequestResponse(request);
        if (answer.IsSuccess)
            DoOnSuccess(answer.Response);
        return answer;
    }

    private static void DoOnSuccess(string text)
    {
        try
        {
            // An empty body, JSON null or a missing isoTime passes the default DateTime on.
            ServerTimeHandler.SetTimeFromServer(JsonConvert.DeserializeObject<VelkoTimeWebResponse>(text)?.IsoTime ?? default);
        }
        catch (JsonException exception)
        {
            // Unreadable JSON is only logged: the service did reply, so the request still counts
            // as a success.
            Dudodu.LogException(exception);
        }
    }
}
