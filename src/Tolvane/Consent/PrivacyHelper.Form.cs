using Engine.Timing;
using Newtonsoft.Json.Linq;
using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Tracking;

namespace Tolvane.Consent;

/// <summary>The question of the consent service: whether it shows, and what the player has said.</summary>
internal sealed partial class PrivacyHelper
{
    private const float BetweenLooks = 0.2f;

    private bool _willUMPBeShown;
    private bool _willUMPBeShownKnown;

    /// <summary>The service has told the outcome since the start.</summary>
    private bool _sessionUmpActionTaken;

    /// <summary>The policy was accepted since the start.</summary>
    private bool _isGDPRActionTaken;

    /// <summary>The player has asked to be asked again.</summary>
    private bool _areOptionsShown;

    public void TryRequestPlatformUMP() => bridge.TryShowPlatformUMP();

    public bool CanRequestAdsUMP() => bridge.GetCanRequestAds();

    public bool GetConsentStatusUMP() =>
        (UMPConsentStatus)bridge.GetCMPConsentStatus() is UMPConsentStatus.NOT_REQUIRED or UMPConsentStatus.OBTAINED;

    public bool IsPrivacyOptionsRequired() => bridge.IsPrivacyOptionsRequired();

    public void ShowPrivacySettingsOption()
    {
        _areOptionsShown = true;
        bridge.ShowPrivacySettingsOption();
    }

    /// <summary>Ends when the service has said that it does not ask, or the player has answered.</summary>
    public async Task AwaitableUmpFlows()
    {
        await CommonUtil.AwaitableWaitForCompletion(() => _willUMPBeShownKnown, LongestWaitInMs);
        while (_willUMPBeShown && !_sessionUmpActionTaken)
            await Delay.Real(BetweenLooks);
    }

    /// <param name="action">What the service reports.</param>
    /// <param name="jsonData">Its payload. What was stored before a failure stays.</param>
    public void OnReceiveCallback(string action, string jsonData)
    {
        var isUnderstood = action switch
        {
            "UpdateShowingUMP" => Guard.Run(() => UpdateShowingUMP(jsonData)),
            "UpdateConsentSettings" => Guard.Run(() => UpdateConsentSettings(jsonData)),
            _ => true,
        };
        if (!isUnderstood)
            Dudodu.Log($"Null in {action}");
    }

    private static void TrackForm(string what, bool value) =>
        Track.AddTracking(TrackingConstants.TRACK_USER, c: "ump_platform", o: what, f: value ? "yes" : "no");

    private void UpdateShowingUMP(string jsonData)
    {
        _willUMPBeShownKnown = true;
        _willUMPBeShown = (bool?)JObject.Parse(jsonData)["ShowingUMP"] ?? _willUMPBeShown;
        TrackForm("to_show", _willUMPBeShown);
        if (!_willUMPBeShown)
            TakeKeptAnswer();
        if (!_willUMPBeShown && _isGDPRActionTaken)
            UpdateConsentAcceptedStatus();
    }

    /// <summary>
    /// The service does not ask who has answered before. Its answer holds where this game's record lacks it or says
    /// something else: the record may be lost, or come from another computer.
    /// </summary>
    private void TakeKeptAnswer()
    {
        var canRequestAds = bridge.GetCanRequestAds();
        if ((UMPConsentStatus)bridge.GetCMPConsentStatus() == UMPConsentStatus.OBTAINED
            && (Data.UMPConsentStatus, Data.CanRequestAds, Data.ConsentStatus) != (UMPConsentStatus.OBTAINED, canRequestAds, canRequestAds))
            Store(UMPConsentStatus.OBTAINED, canRequestAds);
    }

    private void UpdateConsentSettings(string jsonData)
    {
        _sessionUmpActionTaken = true;
        var data = JObject.Parse(jsonData);
        var status = (UMPConsentStatus)((int?)data["ConsentStatus"] ?? 0);
        var canRequestAds = (bool?)data["CanRequestAds"] ?? false;
        if (!_willUMPBeShown && !_areOptionsShown)
            return;

        Store(status, canRequestAds);
        TellOthers();
        if (_isGDPRActionTaken)
            PostUpdatingConsentSettings();
        TrackForm(TrackingConstants.TRACK_CONSENT, Data.ConsentStatus);
    }

    /// <summary>At once: whatever ends the game now, the answer holds.</summary>
    private void Store(UMPConsentStatus status, bool canRequestAds)
    {
        SetConsentStatus(status == UMPConsentStatus.NOT_REQUIRED || (status == UMPConsentStatus.OBTAINED && canRequestAds));
        _privacyDataManager.ChangeAtOnce(stored => (stored.UMPConsentStatus, stored.CanRequestAds) = (status, canRequestAds));
    }

    private static void TellOthers()
    {
        DependencyProvider.Get<AdsManager>().UpdateConsentStatus();
        DependencyProvider.Get<MMPManager>().SetConsentFlags();
    }

    /// <summary>The player has accepted the policy, or nobody has to ask.</summary>
    private void UpdateConsentAcceptedStatus()
    {
        _isGDPRActionTaken = true;
        _privacyDataManager.Change(data => data.IsPrivacyAccepted = true);
        // What the player has told the service holds, also under a new version of the policy.
        if (_willUMPBeShownKnown && !_willUMPBeShown && Data.UMPConsentStatus == UMPConsentStatus.UNKNOWN)
        {
            SetConsentStatus(true);
            _privacyDataManager.Change(data => data.CanRequestAds = true);
        }

        TrackStep("set", $"{Data.ConsentStatus}");
        PostUpdatingConsentSettings();
    }

    private void SetConsentStatus(bool value)
    {
        Track.AddTracking(TrackingConstants.TRACK_CONSENT, "first_mediation", $"{value}", "self");
        _privacyDataManager.Change(data =>
        {
            (data.ConsentStatus, data.DoNotSellDataStatus) = (value, !value);
            (data.AgeRestrictedUserStatus, data.HasSetUserConsent) = (false, true);
        });
    }
}
