using Newtonsoft.Json;
using Tolvane.Data;

namespace Tolvane.Consent;

/// <summary>What the player has agreed to, as "privacy.txt" holds it.</summary>
internal sealed class PrivacyData : DataObject
{
    [JsonProperty("ips")] public bool IsPrivacySettingsShown { get; set; }

    /// <summary>By the player, or silently where nobody has to ask.</summary>
    [JsonProperty("ipa")] public bool IsPrivacyAccepted { get; set; }

    /// <summary>The region's rule at that time.</summary>
    [JsonProperty("ipr")] public PrivacyPolicyStatus PrivacyPolicyStatusLastAccepted { get; set; }

    /// <summary>What is shown may be chosen for this player.</summary>
    [JsonProperty("cs")] public bool ConsentStatus { get; set; }

    [JsonProperty("dsd")] public bool DoNotSellDataStatus { get; set; }

    [JsonProperty("aru")] public bool AgeRestrictedUserStatus { get; set; }

    [JsonProperty("hsuc")] public bool HasSetUserConsent { get; set; }

    [JsonProperty("ucs")] public UMPConsentStatus UMPConsentStatus { get; set; }

    [JsonProperty("cra")] public bool CanRequestAds { get; set; }

    /// <summary>Versions of the policy that were accepted: the program's and the server's. 0 for none.</summary>
    [JsonProperty("cpva")] public int ClientPrivacyVersionAccepted { get; set; }

    [JsonProperty("spva")] public int ServerPrivacyVersionAccepted { get; set; }
}

internal sealed class PrivacyDataManager() : FileHandler<PrivacyData>("privacy.txt");
