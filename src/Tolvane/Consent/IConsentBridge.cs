namespace Tolvane.Consent;

/// <summary>
/// The service that asks players for consent where the law wants it. Its answers come as messages for
/// <see cref="PrivacyHelper"/>.
/// </summary>
public interface IConsentBridge
{
    /// <summary>Tells at once whether its question will show ("UpdateShowingUMP"), and later what came of it ("UpdateConsentSettings").</summary>
    void TryShowPlatformUMP();

    bool GetCanRequestAds();

    int GetCMPConsentStatus();

    /// <summary>The player has answered, and may change that.</summary>
    bool IsPrivacyOptionsRequired();

    /// <summary>Asks anew.</summary>
    void ShowPrivacySettingsOption();
}
