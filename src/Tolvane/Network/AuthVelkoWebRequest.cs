using System.Globalization;
using System.Text;
using Engine.Timing;
using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Timing;

namespace Tolvane.Network;

/// <summary>A command whose body carries the time of its making and is signed together with it.</summary>
internal abstract class AuthVelkoWebRequest : BaseVelkoWebRequest
{
    private readonly long _serverTime =
        ServerTimeHandler.GetServerTs() is var known and > 0 ? known : CommonUtil.GetCurrentTimestamp();

    private static string SecretKey =>
        field ??= WebRequestUtils.StringXor(ServiceSettings.Current.KeyA, ServiceSettings.Current.KeyB);

    public override async Task<(bool IsSuccess, string Response)> SendWebRequestAsync() =>
        await GetRequestResponse(await GetRequestObject());

    /// <summary>Sends the command and reads its reply, also that of a failure. Never throws.</summary>
    public async Task<(bool IsSuccess, T? Response)> GetRequestResponse<T>()
    {
        try
        {
            var (isSuccess, response) = await SendWebRequestAsync();
            return (isSuccess, JsonConvert.DeserializeObject<T>(response));
        }
        catch (Exception exception)
        {
            Dudodu.LogException(exception);
            return (false, default);
        }
    }

    protected override Task<string> SerializedJsonTask() =>
        Workers.Run(() => JsonConvert.SerializeObject(new { a = Action, c = Controller, d = Data, ts = _serverTime }));

    /// <summary>The signature covers exactly the text that is sent.</summary>
    protected override async Task<WebRequest> GetRequestObject()
    {
        var request = CreateRequest();
        var body = await SerializedJsonTask();
        request.Body = Encoding.UTF8.GetBytes(body);
        request.SetRequestHeader("X-Signature", WebRequestUtils.ComputeHmacSha256Base64(body, SecretKey));
        request.SetRequestHeader("X-Timestamp", _serverTime.ToString(CultureInfo.InvariantCulture));
        return request;
    }
}
