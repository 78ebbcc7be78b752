using Tolvane.Common;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Network.Requests;
using Tolvane.Players;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Tolvane.Consent;

/// <summary>
/// Knows what the player has agreed to, and asks where the region or a new version of the policy wants it. Ads start
/// once that is settled.
/// </summary>
internal sealed partial class PrivacyHelper(IConsentBridge bridge) : BaseManager
{
    private const string US_COUNTRY_CODE = "US";
    private const string CALIFORNIA_REGION_CODE = "CA";
    private const int CLIENT_PRIVACY_POLICY_VERSION = 1;
    private const int LongestWaitInMs = 10000;

    private readonly PrivacyDataManager _privacyDataManager = new();
    private int _serverPrivacyPolicyVersion = 1;
    private Task _serverVersionFetchTask = Task.CompletedTask;
    private PrivacyPolicyStatus _privacyPolicyStatus;
    private Action? _onPrivacyAccepted;
    private bool _isLocationFetched;
    private bool _isTriggeredFromGameSide;
    private bool _isPopupOnItsWay;

    public override List<Type> Dependencies { get; } = [typeof(DeviceDetails), typeof(CommonDataHandler), typeof(ScreenManager)];

    /// <summary>The player has not answered yet, or it is not known whether he has to.</summary>
    public bool IsAsking => _isPopupOnItsWay || !IsPlaceKnown;

    private bool IsPlaceKnown => _isLocationFetched || Device.GetCountryCode().Length > 0;

    private PrivacyData Data => _privacyDataManager.DataModifier;

    private DeviceDetails Device => Needed<DeviceDetails>();

    /// <summary>A newer policy than the one that was accepted.</summary>
    private bool IsPrivacyVersionOutdated => Data.IsPrivacyAccepted
        && (Data.ClientPrivacyVersionAccepted < CLIENT_PRIVACY_POLICY_VERSION || Data.ServerPrivacyVersionAccepted < _serverPrivacyPolicyVersion);

    public override async Task Initialize()
    {
        await _privacyDataManager.AsyncLoadDataAndRegisterHandler();
        _serverVersionFetchTask = Guard.Run(FetchServerPrivacyPolicyVersionAsync);
        SeedPrivacyVersionForExistingUsers();
    }

    public override void Dispose() => _privacyDataManager.Dispose();

    public bool GetIsPrivacyAccepted() => Data.IsPrivacyAccepted;

    /// <summary>The region's rule at the last acceptance; unchecked as long as there was none.</summary>
    public PrivacyPolicyStatus GetLastPrivacyPolicyStatus() => Data.PrivacyPolicyStatusLastAccepted;

    /// <summary>Whether what is shown may be chosen for this player.</summary>
    public bool GetConsentStatus() => Data.ConsentStatus;

    public bool GetDoNotSellDataStatus() => Data.DoNotSellDataStatus;

    public bool GetAgeRestrictedUserStatus() => Data.AgeRestrictedUserStatus;

    /// <summary>The country is known as well as it will be.</summary>
    public void OnLocationFetched()
    {
        _isLocationFetched = true;
        ShowGDPRPopup();
    }

    /// <summary>Asks the player, or accepts silently, as soon as the country is known.</summary>
    public async Task TryShowingPrivacyPopup()
    {
        await _serverVersionFetchTask;
        _onPrivacyAccepted = () => DoOnPrivacyAccepted().FireAndForgetSafeAsync(Dudodu.Instance);
        _isTriggeredFromGameSide = true;
        ShowGDPRPopup();
    }

    private static void TrackStep(string what, string value = "") =>
        Track.AddTracking(TrackingConstants.TRACK_PRIVACY, TrackingConstants.TRACK_CONSENT, what, value);

    /// <summary>Who accepted before versions were kept has accepted the first one.</summary>
    private void SeedPrivacyVersionForExistingUsers()
    {
        if (Data.IsPrivacyAccepted)
            _privacyDataManager.Change(data =>
            {
                data.ClientPrivacyVersionAccepted = Math.Max(1, data.ClientPrivacyVersionAccepted);
                data.ServerPrivacyVersionAccepted = Math.Max(1, data.ServerPrivacyVersionAccepted);
            });
    }

    private async Task FetchServerPrivacyPolicyVersionAsync()
    {
        var (isSuccess, text) = await new PrivacyPolicyVersionWebRequest().SendWebRequestAsync();
        if (isSuccess && int.TryParse(text.Trim(), out var version) && version > 0)
            _serverPrivacyPolicyVersion = version;
        else
            Dudodu.LogException($"Failed to fetch server privacy policy version. Response: {text}");
    }

    private void ShowGDPRPopup()
    {
        if (!_isTriggeredFromGameSide || IsAsking)
            return;

        if (IsPrivacyVersionOutdated)
        {
            _privacyPolicyStatus = PrivacyPolicyStatus.DID_NOT_CHECKED;
            _privacyDataManager.Change(data => (data.IsPrivacyAccepted, data.PrivacyPolicyStatusLastAccepted) = (false, _privacyPolicyStatus));
        }

        var wasFree = Data.PrivacyPolicyStatusLastAccepted == PrivacyPolicyStatus.CHECKED_AND_NOT_REQUIRED;
        // Who accepted silently may have moved to where he must be asked.
        if (Data.IsPrivacyAccepted ? wasFree && IsRequiredHere() : !wasFree)
            TryShowGDPRPopup();
        else if (Data.IsPrivacyAccepted)
            PostUpdatingConsentSettings();
    }

    private bool IsRequiredHere()
    {
        if (_privacyPolicyStatus == PrivacyPolicyStatus.DID_NOT_CHECKED)
            _privacyPolicyStatus = DecideForRegion();
        return _privacyPolicyStatus == PrivacyPolicyStatus.CHECKED_AND_REQUIRED;
    }

    /// <summary>Europe, California, and wherever nobody knows.</summary>
    private PrivacyPolicyStatus DecideForRegion()
    {
        var country = Device.GetCountryCode().ToUpperInvariant();
        var continent = Device.GetContinentCode().ToUpperInvariant();
        if (continent.Length == 0)
            continent = Continents.Of(country);
        var isCalifornia = country == US_COUNTRY_CODE && Device.GetRegionCode().Equals(CALIFORNIA_REGION_CODE, StringComparison.OrdinalIgnoreCase);
        return country.Length == 0 || isCalifornia || continent is "" or CommonConstants.EUROPE_CONTINENT_CODE
            ? PrivacyPolicyStatus.CHECKED_AND_REQUIRED
            : PrivacyPolicyStatus.CHECKED_AND_NOT_REQUIRED;
    }

    private void TryShowGDPRPopup()
    {
        if (IsRequiredHere())
            AskToAccept().FireAndForgetSafeAsync(Dudodu.Instance);
        else
            UpdateConsentAcceptedStatus();
    }

    /// <summary>Opening takes a few frames, in which somebody else may want to ask as well.</summary>
    private async Task AskToAccept()
    {
        _isPopupOnItsWay = true;
        try
        {
            if (await ScreenManager.OpenPopupAsync<PrivacyPopup>(new PrivacyPopupScreenData(UpdateConsentAcceptedStatus)) is { } opened)
                await opened.Screen.AwaitableZumScreenClose();
        }
        finally
        {
            _isPopupOnItsWay = false;
        }
    }

    private void PostUpdatingConsentSettings()
    {
        TrackStep("post_updating");
        _onPrivacyAccepted?.Invoke();
    }

    private async Task DoOnPrivacyAccepted()
    {
        _onPrivacyAccepted = null;
        IsRequiredHere();
        // Nobody is asked twice because the game ended soon after.
        _privacyDataManager.ChangeAtOnce(data =>
        {
            data.PrivacyPolicyStatusLastAccepted = _privacyPolicyStatus;
            data.ClientPrivacyVersionAccepted = CLIENT_PRIVACY_POLICY_VERSION;
            data.ServerPrivacyVersionAccepted = Math.Max(data.ServerPrivacyVersionAccepted, _serverPrivacyPolicyVersion);
        });
        if (!await CommonUtil.AwaitableWaitForCompletion(() => DependencyProvider.TryGetInstance<AdsManager>() != null, LongestWaitInMs))
            throw new InvalidOperationException("Failed to get ads manager");

        DependencyProvider.Get<AdsManager>().InitializeAdsSDK();
    }
}
