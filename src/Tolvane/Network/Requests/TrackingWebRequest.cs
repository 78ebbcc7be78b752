/*
 * Posts telemetry rows that the caller has already serialized, and hands the three callbacks to
 * the base class. The constructor stores rows and time-out, so an instance is ready for
 * SendTrackingWebRequest at once.
 */
using Tolvane.Common;

namespace Tolvane.Network.Requests;

/// <summary>Telemetry rows as one JSON text, with callbacks.</summary>
internal sealed class TrackingWebRequest : BaseVelkoWebRequest
{
    public TrackingWebRequest(
        string trackDataList,
        Action<AuthResponseData>? onRequestSuccess,
        Action<string>? onRequestFailed,
        Action<string>? onRequestCompleted,
        int timeOutSeconds = CommonConstants.REQUEST_TIMEOUT)
        : base(onRequestSuccess, onRequestFailed, onRequestCompleted)
    {
        // The value is a string, so the rows travel as JSON text within a field, whereas
        // TrackingWebRequestV2 stores the rows object itself.
        Data["trackData"] = trackDataList;
        TimeOutSeconds = timeOutSeconds;
    }

    public override Uri URL => ServiceSettings.Current.TrackingUrl;

    public override int TimeOutSeconds { get; }

    public override HTTPMethodType Method => HTTPMethodType.POST;

    public override ContentTypeHeader ContentType => ContentTypeHeader.ApplicationJson;

    protected override string Action => CommonConstants.ACTION_TRACK;

    protected override string Controller => CommonConstants.CONTROLLER_TRACK;

    /// <summary>Ends after the last callback.</summary>
    public Task SendTrackingWebRequest() => SendWebRequestRoutine();
}
