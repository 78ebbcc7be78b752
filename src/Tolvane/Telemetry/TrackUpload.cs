/*
 * Posts rows in one of two ways: signed, where the response's IsSuccess decides whether they
 * arrived, or as plain JSON, where a callback decides. Immediate rows take the plain way whatever
 * isSigned says, with a time-out of 2 seconds.
 */
using Engine.Timing;
using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Network.Requests;
using Tolvane.Tracking;

namespace Tolvane.Telemetry;

/// <summary>Carries rows to the collector and says whether they have arrived.</summary>
internal sealed class TrackUpload(bool isSigned)
{
    private const int SecondsForImmediateRows = 2;

    public static Task<bool> SendAtOnce(TrackData[] rows) => SendPlain(rows, SecondsForImmediateRows);

    public async Task<bool> Send(TrackData[] rows)
    {
        var hasArrived = isSigned ? await SendSigned(rows) : await SendPlain(rows, CommonConstants.REQUEST_TIMEOUT);
        if (hasArrived)
            Dudodu.Log("Tracking sent successfully ");
        return hasArrived;
    }

    private static async Task<bool> SendSigned(TrackData[] rows) =>
        (await new TrackingWebRequestV2(rows).GetRequestResponse<TrackingRequestV2Response>()).IsSuccess;

    private static async Task<bool> SendPlain(TrackData[] rows, int timeOutSeconds)
    {
        var json = await Workers.Run(() => JsonConvert.SerializeObject(rows));
        var hasArrived = false;
        // The callback sets the flag, so it is read only after the await; if the callback does not
        // run, the rows count as not arrived.
        await new TrackingWebRequest(json, _ => hasArrived = true, null, null, timeOutSeconds).SendTrackingWebRequest();
        return hasArrived;
    }
}
