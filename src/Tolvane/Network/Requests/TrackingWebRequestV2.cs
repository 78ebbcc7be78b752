using Tolvane.Common;

namespace Tolvane.Network.Requests;

/// <summary>Telemetry rows as a JSON array, signed. Its reply is a <see cref="TrackingRequestV2Response"/>.</summary>
internal sealed class TrackingWebRequestV2 : AuthVelkoWebRequest
{
    /// <param name="trackDataList">Rows that do not change until the request has been sent.</param>
    public TrackingWebRequestV2(object trackDataList) => Data["trackData"] = trackDataList;

    public override Uri URL => ServiceSettings.Current.TrackingUrl;

    public override HTTPMethodType Method => HTTPMethodType.POST;

    public override ContentTypeHeader ContentType => ContentTypeHeader.ApplicationJson;

    protected override string Action => CommonConstants.ACTION_TRACK_V2;

    protected override string Controller => CommonConstants.CONTROLLER_TRACK;
}
