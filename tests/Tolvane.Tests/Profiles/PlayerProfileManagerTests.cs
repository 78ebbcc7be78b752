/*
 * Checks the player's own name, the generated bot profiles and the loading of country flags. Start
 * builds the device, gives it a country and then starts the profile manager with it, so the
 * country is known from the beginning. Bots are drawn from seeded Random objects, which makes the
 * expected counts repeatable.
 */
using Tolvane.Downloads;
using Tolvane.Players;
using Tolvane.Profiles;

namespace Tolvane.Tests.Profiles;

public sealed class PlayerProfileManagerTests : IDisposable
{
    private static readonly RandomGeneratorChangesForBotGeneration Rolls = new(0.3f, 0.5f, 0.4f, 0.2f);

    private readonly AssetRun _run = new(null, new PlayerProfileSettingsAsset { DownloadCountryFlags = true, SeedRealNamesInBots = true });

    [Fact]
    public void A_new_player_gets_a_name() => Assert.Matches("^([A-Z])[a-z]+\\1[a-z]+[0-9]{2}$", Start("FR").GetPlayerName());

    /// <param name="country">As the network told it.</param>
    /// <param name="firstNames">How many of 29 have one.</param>
    /// <param name="code">The country of the others.</param>
    [Theory]
    [InlineData("FR", 8, "FR")]
    [InlineData("fr", 8, "FR")]
    [InlineData("SE", 0, "SE")]
    [InlineData("", 0, "")]
    [InlineData("../x", 0, "")]
    [InlineData("F/", 0, "")]
    public void Bots_come_from_the_player_s_country_and_some_from_elsewhere(string country, int firstNames, string code)
    {
        var manager = Start(country);
        var bots = manager.GetBotProfiles(29, Rolls, new Random(3));

        Assert.Equal(29, bots.Select(bot => bot.PlayerName).Distinct().Count());
        // Bots with made-up names come first and those with first names last. For "FR" that is 21
        // of the player's country and then 8 that may come from elsewhere. "SE" keeps its code but
        // yields no first names, and malformed codes such as "F/" end as an empty one.
        Assert.All(bots.SkipLast(firstNames), bot => Assert.Equal((code, true), (bot.CountryCode, bot.IsFromPlayerCountry)));
        Assert.All(bots.TakeLast(firstNames), bot =>
        {
            // A first name may carry digits at its end, which are cut off before the lookup.
            Assert.Contains(bot.PlayerName.TrimEnd([.. "0123456789"]), PlayerProfileConstants.NamesByCountry[bot.CountryCode]);
            Assert.Equal(bot.CountryCode == code, bot.IsFromPlayerCountry);
        });
        Assert.Equal(bots, manager.GetBotProfiles(29, Rolls, new Random(3)));
    }

    [Fact]
    public void Names_that_run_out_are_made_up_and_years_are_those_of_people_alive()
    {
        // 200 bots are far more than a country's twenty first names, so the rest need made-up
        // ones.
        var bots = Start("FR").GetBotProfiles(200, new RandomGeneratorChangesForBotGeneration(1, 0.5f, 1, 0), new Random(3));
        // A name counts as carrying a year only if what precedes its last two characters is a
        // French first name.
        var years = bots.Select(bot => bot.PlayerName)
            .Where(name => PlayerProfileConstants.NamesByCountry["FR"].Contains(name[..^2]))
            .Select(name => int.Parse(name[^2..]));
        // Two-digit years wrap at the century: 76 to 99 and 00 to 26 are one span.
        Assert.All(years, year => Assert.True(year is >= 76 or <= 26));
        Assert.All(bots, bot => Assert.Equal("FR", bot.CountryCode));
    }

    [Fact]
    public void Flags_of_opponents_and_player_are_there_without_a_service()
    {
        var profiles = Start("it");
        // GetFlagTexture gives null until a flag is there, hence the wait. The country was set as
        // "it" but is found as "IT".
        _run.Game.Wait(() => profiles.GetFlagTexture("LK") != null && profiles.GetFlagTexture("IT") != null);
        Assert.Null(profiles.GetFlagTexture("SE"));
    }

    public void Dispose() => _run.Dispose();

    private PlayerProfileManager Start(string country)
    {
        var device = _run.Start(new DeviceDetails());
        device.SetCountryCode(country);
        return _run.Start(new PlayerProfileManager(), device, _run.Start(new DownloadManager()));
    }
}
