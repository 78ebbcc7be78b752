/*
 * Checks that an attribution link carries the device id only after consent. The id is cached
 * before the first comparison, so its absence there is due to consent and not to a missing id.
 * Then the country and the answer about the consent form are set, the privacy popup runs, and the
 * same link is built again.
 */
using Tolvane.Common;
using Tolvane.Consent;
using Tolvane.CrossPromotion;
using Tolvane.House;
using Tolvane.Players;

namespace Tolvane.Tests.CrossPromotion;

public sealed class AttributionLinksTests : IDisposable
{
    private readonly AssetRun _run = new();

    [Fact]
    public void A_link_names_the_device_only_with_the_players_consent()
    {
        // The ampersand and equals sign inside the affiliate value are escaped, so it cannot add a
        // second pcid.
        var start = $"abc?pcid=qiv&paffid=u%26pcid%3Dx&paffn=adwall&_smtype=3&p=android&ve={CommonUtil.GetOsVersion()}";
        var device = _run.Start(new DeviceDetails());
        var privacy = _run.Start(new PrivacyHelper(new HouseConsent()));
        _run.Game.Wait(CommonUtil.CacheDeviceIdAsync());
        Assert.Equal($"{start}&redirect=false", Link);

        device.SetCountryCode("JP");
        privacy.OnReceiveCallback("UpdateShowingUMP", """{"ShowingUMP":false}""");
        _run.Game.Wait(privacy.TryShowingPrivacyPopup());
        _run.Game.Advance(0.1);
        Assert.True(privacy.GetConsentStatus());
        Assert.Equal($"{start}&aifa={CommonUtil.CachedDeviceId}&redirect=false", Link);
    }

    public void Dispose() => _run.Dispose();

    /// <summary>
    /// Builds the link anew on each read, so it reflects the consent at that moment.
    /// </summary>
    private static string Link => AttributionLinks.Build("abc", "qiv", "u&pcid=x", "adwall");
}
