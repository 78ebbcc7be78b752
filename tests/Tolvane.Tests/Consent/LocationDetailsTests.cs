/*
 * Sends a country from a local server through the location fetcher and checks what the device ends
 * up with: two plain letters are taken, anything else leaves the device's own US. "1é" has the
 * right length but fails on its characters.
 */
using Newtonsoft.Json;
using Tolvane.Consent;
using Tolvane.Core;
using Tolvane.House;
using Tolvane.Network;
using Tolvane.Players;
using Tolvane.Tests.Network;

namespace Tolvane.Tests.Consent;

public sealed class LocationDetailsTests
{
    [Theory]
    [InlineData("FR", "FR")]
    [InlineData("FRANCE", "US")]
    [InlineData("../", "US")]
    [InlineData("1é", "US")]
    public void A_country_is_two_letters_or_the_device_knows_better(string answer, string country)
    {
        using var service = new HttpServer(_ => HttpServer.Reply(200, JsonConvert.SerializeObject(new { country_code = answer })));
        using var run = new AssetRun();
        // Set before the fetcher starts, so that its request goes to the local server.
        ServiceSettings.Current = new ServiceSettings { LocationService = service.Url };
        var device = run.Start(new DeviceDetails());
        DependencyProvider.BindInstance(new PrivacyHelper(new HouseConsent()));
        run.Game.Finish(new LocationDetailsFetcher().With().Initialize());

        // The country may arrive after Initialize has finished, so the test waits for it
        // separately.
        run.Game.Wait(() => device.GetCountryCode().Length > 0);

        Assert.Equal(country, device.GetCountryCode());
        ServiceSettings.Current = new ServiceSettings();
    }
}
