/*
 * Carries the shared ad logic over to a service that gives out one object per ad unit. The objects
 * live in _ads under their unit id: SetupAds creates them, the AdNetwork methods look them up, and
 * ResetAdsCallbacks destroys them. InitializeAdUnits must run before InitializeAdsSDK, so that
 * InitSuccess is heard; OnInitSuccess then repeats the consent and calls InitializeAdTypes, which
 * sets up the kinds one by one.
 */
using Tolvane.Ads.Data;
using Tolvane.Common;
using Tolvane.Tracking;

namespace Tolvane.Ads.Mediation;

/// <summary>The service that has an object for each unit. It knows no ads at the start of the game.</summary>
internal sealed class SecondMediationAdsHandler(ISecondAdService service) : BaseAdsHandler
{
    private const string Name = "second_mediation";

    /// <summary>
    /// Owned by this handler. It must hold every key that is in the Data of a kind, since the
    /// shared code takes keys from there and looks them up here.
    /// </summary>
    private readonly Dictionary<string, IAdObject> _ads = [];

    public override bool IsMediationActive => AdsAsset is { SecondMediationSettings.ShouldEnable: true } && AdsRuntimes.ShouldEnableSecondMediation;

    public override bool IsFullScreenAdOpen => service.IsFullScreenAdOpen;

    protected override string ILRDTrackingK => "second_mediation_ilrd";

    protected override string LTVTrackingK => "second_mediation_ltv";

    protected override string EventsTrackingK => Name;

    protected override string AdTrackingK => "ad_tracking_second";

    private string UserId => UserDataHandler.GamePlayerId;

    public override void InitializeAdUnits()
    {
        PlatformData = AdsAsset!.SecondMediationSettings.AndroidData;
        Banners.TakeKeys(PlatformData.BannersKey, AdsRuntimes.SecondMediationAndroidBannerAdUnitIds);
        Interstitials.TakeKeys(PlatformData.InterstitialKey, AdsRuntimes.SecondMediationAndroidInterstitialAdUnitIds);
        // App open ads take no keys here, so InitializeAdTypes passes over them and SetupAds sees
        // just the three other kinds.
        RewardedAds.TakeKeys(PlatformData.RewardedAdsKey, AdsRuntimes.SecondMediationAndroidRewardedAdUnitIds);
        if (UserId.Length > 0)
            Guard.Run(() => service.SetUserId(UserId));
        service.InitSuccess += OnInitSuccess;
    }

    public override void InitializeAdsSDK()
    {
        Track.AddTracking(Name, "init", "pre_start", $"{AdsInitInProgress}", $"{DidAdsInitialized}");
        if (AdsInitInProgress || DidAdsInitialized)
            return;

        // The player's choice goes out before Init, so that the service starts with it.
        // OnInitSuccess sends it again, as it stands by then.
        UpdateConsentStatus();
        AdsInitInProgress = true;
        Track.AddTracking(Name, "init", "start");
        service.Init(AdsAsset!.SecondMediationSettings.AndroidKey, UserId);
    }

    /// <summary>Each network that the service works with wants to be told in words of its own.</summary>
    public override void UpdateConsentStatus()
    {
        // Read once, so that all networks are told the same.
        var isRestricted = PrivacyHelper.GetAgeRestrictedUserStatus();
        foreach (var key in new[] { "NetworkA_AgeRestricted", "NetworkB_TFCD", "NetworkC_coppa", "NetworkD_coppa" })
            Tell(key, isRestricted);
        service.SetConsent(PrivacyHelper.GetConsentStatus());
        Tell("do_not_sell", PrivacyHelper.GetDoNotSellDataStatus());
        Tell("is_child_directed", isRestricted);
        // These two are sent only for a restricted player; for others they are not mentioned at
        // all, not even as "false".
        if (isRestricted)
        {
            Tell("is_deviceid_optout", true);
            Tell("Family_Self_Certified_SDKS", true);
        }

        // Goes past Tell, because this key takes "1" or "0" where the others take "true" or
        // "false".
        service.SetMetaData("NetworkE_COPPA", isRestricted ? "1" : "0");
        Tell("NetworkF_COPPA", isRestricted);
        Tell("NetworkG_COPPA", isRestricted);
    }

    public override void ShowTestSuite() => service.LaunchTestSuite();

    /// <summary>
    /// The key must have been through SetupAds. The indexer throws KeyNotFoundException for one
    /// that has no object, and so it does in the three methods below.
    /// </summary>
    protected override void AdNetworkLoad(AdUnits units, string key) => _ads[key].Load();

    protected override void AdNetworkShow(AdUnits units, string key) => _ads[key].Show();

    protected override bool AdNetworkIsReady(AdUnits units, string key) => _ads[key].IsReady;

    protected override void AdNetworkHideBanner(string key) => _ads[key].Hide();

    protected override void SetupAds(AdUnits units)
    {
        foreach (var key in units.Keys)
        {
            var ad = _ads[key] = service.Create(units.Format, key, PlatformData.BannerPosition);
            // Subscribed before anything is loaded, so the first answer is not missed.
            ad.Happened += happened => OnAdEvent(units.Format, Translate(units, happened));
            units.Add(key);
            TrackRequest(units, key);
        }

        units.LastRequestTimestamp = CommonUtil.GetCurrentTimestamp();
        // Loading waits until the loop is done. With banners A and B, a LoadBannerAds inside the
        // first round would go through both keys and find no object for B. These methods also do
        // nothing unless DidAdsInitialized is set, which InitializeAdTypes does before it calls
        // SetupAds.
        if (units == Banners)
            LoadBannerAds();
        else if (units == Interstitials)
            TryLoadInterstitial();
        else
            LoadRewardedVideo();
    }

    protected override void ResetAdsCallbacks()
    {
        service.InitSuccess -= OnInitSuccess;
        foreach (var ad in _ads.Values)
            ad.Destroy();
        _ads.Clear();
        // Data has to be emptied along with _ads: a key left there would make the next question
        // about a ready ad look up an object that is gone.
        foreach (var units in new[] { Banners, Interstitials, RewardedAds })
            units.Data.Clear();
    }

    private void OnInitSuccess()
    {
        // InitializeAdsSDK stays closed all the same, since InitializeAdTypes raises
        // DidAdsInitialized below.
        AdsInitInProgress = false;
        UpdateConsentStatus();
        Track.AddTracking(Name, "init", TrackingConstants.TRACK_SUCCESS);
        Track.AddTracking(TrackingConstants.TRACK_CONSENT, Name, $"{PrivacyHelper.GetConsentStatus()}", "sdk");
        InitializeAdTypes();
    }

    /// <summary>The service does not tell when a banner pays: it does when it shows.</summary>
    private AdEvent Translate(AdUnits units, AdEvent happened) =>
        units == Banners && happened.Step == AdStep.Displayed ? happened with { Step = AdStep.RevenuePaid } : happened;

    /// <summary>
    /// Written out by hand, as bool.ToString would give "True" and "False" with capitals.
    /// </summary>
    private void Tell(string key, bool value) => service.SetMetaData(key, value ? "true" : "false");
}
