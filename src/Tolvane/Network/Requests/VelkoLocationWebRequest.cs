
/*
 * Asks the location service by GET, adding the password between the creation of the request and
 * its sending.
 */
namespace Tolvane.Network.Requests;

/// <summary>Answers {"country_code", "region_code", "continent_code"}.</summary>
internal sealed class VelkoLocationWebRequest : SimpleWebRequest
{
    public override Uri URL => ServiceSettings.Current.LocationUrl;

    public override HTTPMethodType Method => HTTPMethodType.GET;

    public override ContentTypeHeader ContentType => ContentTypeHeader.ApplicationJson;

    public override string RequestIdentifier => nameof(VelkoLocationWebRequest);

    public override int TimeOutSeconds => 5;

    protected override Task<(bool IsSuccess, string Response)> GetRequestResponse(WebRequest request)
    {
        // Marked as secret, so WebRequest refuses an unencrypted address other than loopback and
        // follows no redirect with the password.
        request.SetSecretHeader("password", ServiceSettings.Current.LocationPassword);
        return base.GetRequestResponse(request);
    }
}
