
namespace Tolvane.Network.Requests;

/// <summary>Answers the number of the privacy policy that is in force.</summary>
internal sealed class PrivacyPolicyVersionWebRequest : SimpleWebRequest
{
    public override Uri URL => ServiceSettings.Current.ContentUrl("data/privacy_policy_version.txt");

    public override HTTPMethodType Method => HTTPMethodType.GET;

    public override ContentTypeHeader ContentType => ContentTypeHeader.TextPlain;

    public override string RequestIdentifier => nameof(PrivacyPolicyVersionWebRequest);

    public override int TimeOutSeconds => 3;
}
