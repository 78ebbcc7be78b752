/*
 * Checks who is asked for consent, what an answer leads to and what outlasts a restart. Start
 * replaces the PrivacyHelper with a new one, Settle gives the device a place and takes the helper
 * through location and popup, and Answer sends the result of the platform's form. StartedAds
 * counts the calls it gets, which shows whether consent took effect. The AssetRun and the ads
 * object live through all starts of a test, so stored answers are found again and the counts add
 * up.
 */
using Engine.Timing;
using Tolvane.Consent;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Network;
using Tolvane.Players;
using Tolvane.Tests.Data;
using Tolvane.Tests.Network;

namespace Tolvane.Tests.Consent;

/// <summary>Who is asked, and what the answers come to. Without screens a question stays open: nothing is accepted.</summary>
public sealed class PrivacyHelperTests : IDisposable
{
    private const string NotAsked = """{"ShowingUMP":false}""";
    private const string Asked = """{"ShowingUMP":true}""";

    private readonly HttpServer _policy;
    private readonly AssetRun _run;
    private readonly DeviceDetails _device;
    private readonly ScriptedBridge _bridge = new();
    private readonly StartedAds _ads = new();
    private PrivacyHelper _privacy = null!;
    private int _version = 1;

    public PrivacyHelperTests()
    {
        // The version is read at each request, so raising it before Start publishes a newer
        // policy.
        _policy = new HttpServer(_ => HttpServer.Reply(200, $"{_version}"));
        _run = new AssetRun();
        ServiceSettings.Current = new ServiceSettings { ContentHost = _policy.Url };
        _device = _run.Start(new DeviceDetails());
        DependencyProvider.BindInstance<AdsManager>(_ads);
        Start();
    }

    [Theory]
    [InlineData("us", "ca", "", true)]
    [InlineData("US", "NY", "NA", false)]
    [InlineData("XX", "", "eu", true)]
    [InlineData("DE", "", "", true)]
    [InlineData("JP", "", "", false)]
    [InlineData("ZZ", "", "", true)]
    [InlineData("", "", "", true)]
    public void Europe_California_and_the_unknown_are_asked(string country, string region, string continent, bool isAsked)
    {
        // Case does not matter. The continent alone is enough for XX, the country alone for DE,
        // and a place that is unknown or empty is treated like Europe.
        Settle(country, region, continent);
        Assert.Equal(!isAsked, _privacy.GetIsPrivacyAccepted());
        // Ads wait as long as the question is open.
        Assert.Equal(isAsked ? 0 : 1, _ads.Starts);
        Assert.Equal(!isAsked, _privacy.GetConsentStatus());
    }

    [Fact]
    public void Who_has_accepted_is_asked_again_where_the_rules_are_others_and_for_a_new_policy()
    {
        Settle("JP");
        Start();
        Settle("JP");
        // One start of the ads for each start of the game.
        Assert.Equal((true, 2), (_privacy.GetIsPrivacyAccepted(), _ads.Starts));

        _version = 2;
        Start();
        Settle("JP");
        Assert.Equal((true, 3), (_privacy.GetIsPrivacyAccepted(), _ads.Starts));

        // Acceptance given in Japan does not hold in France: the question opens again and the
        // count stays at 3.
        Start();
        // Cleared so that only rows from the move to France are searched.
        _run.Tracks.Rows.Clear();
        Settle("FR", "", "EU");
        Assert.Equal(3, _ads.Starts);
        Assert.DoesNotContain(_run.Tracks.Rows, row => row.Contains("post_updating", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(1, false, true)]
    [InlineData(2, true, false)]
    [InlineData(3, true, true)]
    [InlineData(3, false, false)]
    public void The_answer_of_the_form_holds_whatever_follows(int status, bool canRequest, bool hasConsent)
    {
        // The form is announced first, its answer follows, and only then is the location known.
        _privacy.OnReceiveCallback("UpdateShowingUMP", Asked);
        Answer(status, canRequest);
        Settle("JP");
        // Status 1 means consent and 2 none, whatever the second value says; with 3 that value
        // decides. The do-not-sell status is always the opposite here.
        Assert.Equal((hasConsent, !hasConsent), (_privacy.GetConsentStatus(), _privacy.GetDoNotSellDataStatus()));

        _version = 2;
        Start();
        // No form and no answer this time, so the result must come from what was stored, despite
        // the newer policy.
        _privacy.OnReceiveCallback("UpdateShowingUMP", NotAsked);
        Settle("JP");
        Assert.Equal((hasConsent, true), (_privacy.GetConsentStatus(), _privacy.GetIsPrivacyAccepted()));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_answer_that_only_the_service_still_knows_holds(bool isAllowed)
    {
        (_bridge.Status, _bridge.CanRequest) = (3, isAllowed);
        // The bridge is set up before this start and no callback brings an answer, so the helper
        // has to ask the bridge itself. Ads start after a refusal too.
        Start();
        Settle("JP");
        Assert.Equal((isAllowed, !isAllowed, 1), (_privacy.GetConsentStatus(), _privacy.GetDoNotSellDataStatus(), _ads.Starts));
    }

    [Fact]
    public void An_answer_is_on_the_disk_at_once()
    {
        _privacy.OnReceiveCallback("UpdateShowingUMP", Asked);
        Answer(3, canRequest: false);
        // Nothing here asks for a save, so the helper must do it. The file can exist before its
        // content is complete, hence the wait for the workers.
        _run.Game.Wait(() => File.Exists(SaveRun.PathOf("privacy.txt")) && !Workers.AreBusy);
        Assert.Contains("\"dsd\":true", File.ReadAllText(SaveRun.PathOf("privacy.txt")), StringComparison.Ordinal);
    }

    [Fact]
    public void Consent_can_be_taken_back()
    {
        Settle("JP");
        // An answer nobody asked for does not undo the consent.
        Answer(3, canRequest: false);
        Assert.True(_privacy.GetConsentStatus());

        _privacy.ShowPrivacySettingsOption();
        // The same answer counts once the player has opened the settings, and the running ads are
        // told of the change instead of being started again.
        Answer(3, canRequest: false);
        Assert.Equal((false, 1), (_privacy.GetConsentStatus(), _ads.Updates));
    }

    public void Dispose()
    {
        _run.Dispose();
        _policy.Dispose();
    }

    /// <summary>The next start of the game finds what the last one has stored.</summary>
    private void Start()
    {
        if (_privacy != null)
        {
            // Saved before the helper goes, since the next one reads these files. Unbinding then
            // makes room for it.
            _run.Game.Wait(_run.Files.SaveAllFileData());
            _privacy.Dispose();
            DependencyProvider.UnBindInstance(_privacy);
        }

        _privacy = _run.Start(new PrivacyHelper(_bridge));
        _privacy.OnReceiveCallback("UpdateShowingUMP", NotAsked);
    }

    /// <summary>
    /// The bool is written out by hand because C# would print True, which is not JSON.
    /// </summary>
    private void Answer(int status, bool canRequest) => _privacy.OnReceiveCallback(
        "UpdateConsentSettings", $$"""{"ConsentStatus":{{status}},"CanRequestAds":{{(canRequest ? "true" : "false")}}}""");

    private void Settle(string country, string region = "", string continent = "")
    {
        // The place must be complete before the helper hears that the location is there.
        _device.SetCountryCode(country);
        _device.SetRegionCode(region);
        _device.SetContinentCode(continent);
        _privacy.OnLocationFetched();
        _run.Game.Wait(_privacy.TryShowingPrivacyPopup());
        _run.Game.Advance(0.1);
    }

    private sealed class ScriptedBridge : IConsentBridge
    {
        public void TryShowPlatformUMP()
        {
        }

        public int Status { get; set; }

        public bool CanRequest { get; set; } = true;

        public bool GetCanRequestAds() => CanRequest;

        public int GetCMPConsentStatus() => Status;

        public bool IsPrivacyOptionsRequired() => true;

        public void ShowPrivacySettingsOption()
        {
        }
    }

    private sealed class StartedAds : AdsManager
    {
        public int Starts { get; private set; }

        public int Updates { get; private set; }

        public override void InitializeAdsSDK() => Starts++;

        public override void UpdateConsentStatus() => Updates++;
    }
}
