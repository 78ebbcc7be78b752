namespace Tolvane.Consent;

/// <summary>Whether players in this region must accept the privacy policy themselves.</summary>
public enum PrivacyPolicyStatus
{
    DID_NOT_CHECKED = 0,
    CHECKED_AND_NOT_REQUIRED = 1,
    CHECKED_AND_REQUIRED = 2,
}

/// <summary>What has come of the consent service's question.</summary>
public enum UMPConsentStatus
{
    UNKNOWN = 0,
    NOT_REQUIRED = 1,
    REQUIRED = 2,
    OBTAINED = 3,
}
