
namespace Tolvane.Network.Requests;

/// <summary>Asks a public address that answers everybody who is online.</summary>
internal sealed class TambloInternetCheckWebRequest : SimpleWebRequest
{
    public override Uri URL => ServiceSettings.Current.ProbeUrl;

    public override HTTPMethodType Method => HTTPMethodType.GET;

    public override ContentTypeHeader ContentType => ContentTypeHeader.ApplicationJson;

    public override string RequestIdentifier => nameof(TambloInternetCheckWebRequest);

    public override int TimeOutSeconds => 10;
}
