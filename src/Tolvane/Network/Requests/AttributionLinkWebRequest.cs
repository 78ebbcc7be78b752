namespace Tolvane.Network.Requests;

/// <summary>Opens an attribution link, so that the click is counted.</summary>
internal sealed class AttributionLinkWebRequest(string url) : SimpleWebRequest
{
    /// <exception cref="UriFormatException">The link is no absolute address.</exception>
    public override Uri URL => new(url);

    public override HTTPMethodType Method => HTTPMethodType.GET;

    public override ContentTypeHeader ContentType => ContentTypeHeader.ApplicationJson;

    public override string RequestIdentifier => nameof(AttributionLinkWebRequest);
}
