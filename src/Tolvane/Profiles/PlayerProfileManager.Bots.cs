/*
 * Builds a list of bot profiles in which no name comes twice. Made-up names in the player's
 * country go in first, then first names whose country is drawn by chance from home, the neighbours
 * or the world. All share one dictionary keyed by name, which refuses doubles and keeps the order
 * of insertion, and one generator of random numbers, so a draw added or moved changes the seeded
 * results after it.
 */
using Tolvane.Common;

namespace Tolvane.Profiles;

/// <summary>Names and countries for players whom the game plays itself.</summary>
public sealed partial class PlayerProfileManager
{
    private const int AttemptsAtFirstName = 10;
    private const int YearsOfBirth = 50;

    private bool ShouldSeedRealNames => _settings is { SeedRealNamesInBots: true };

    /// <summary>Made-up names first, then first names. The same seeded generator answers the same profiles.</summary>
    public List<PlayerProfile> GetBotProfiles(int count, RandomGeneratorChangesForBotGeneration rolls, Random? random = null)
    {
        random ??= Random.Shared;
        var country = PlayerCountry;
        // The cast cuts off the fraction: a share of 0.5 of 5 bots gives 2 first names, and the
        // loop from 2 to 4 makes the other 3.
        var firstNames = ShouldSeedRealNames && PlayerProfileConstants.NamesByCountry.ContainsKey(country)
            ? (int)(rolls.SeededRealNamesInBotsProbability * count)
            : 0;
        var profiles = new OrderedDictionary<string, PlayerProfile>();
        for (var i = firstNames; i < count; i++)
            Add(profiles, new PlayerProfile(GetUniqueAlliterativeName(random, profiles), country, IsFromPlayerCountry: true));
        for (var i = 0; i < firstNames; i++)
            AddUniqueProfileFromCountry(DrawCountry(country, rolls, random), rolls, profiles, random);
        return profiles.Values.ToList();
    }

    private static void Add(OrderedDictionary<string, PlayerProfile> profiles, PlayerProfile profile) =>
        profiles.Add(profile.PlayerName, profile);

    private static (string Code, bool IsFromPlayerCountry) DrawCountry(
        string playerCountry, RandomGeneratorChangesForBotGeneration rolls, Random random)
    {
        // One draw decides between three ranges. With 0.5 for the country and 0.25 for the region,
        // 0.4 is home, 0.6 a neighbour and 0.8 the world without home.
        var draw = random.NextDouble();
        if (draw < rolls.NamesFromCountry)
            return (playerCountry, true);

        var isNeighbour = draw < rolls.NamesFromCountry + rolls.NamesFromRegion;
        var others = isNeighbour
            ? PlayerProfileConstants.CountryNeighbourMap[playerCountry]
            : PlayerProfileConstants.WorldCountryCodes.Where(code => code != playerCountry).ToArray();
        return (others[random.Next(others.Length)], false);
    }

    private string GetUniqueAlliterativeName(Random random, OrderedDictionary<string, PlayerProfile> profiles)
    {
        string name;
        do
            name = _nameGenerator.GetAlliterativeName(random);
        while (name == GetPlayerName() || profiles.ContainsKey(name));
        return name;
    }

    private void AddUniqueProfileFromCountry(
        (string Code, bool IsFromPlayerCountry) country,
        RandomGeneratorChangesForBotGeneration rolls,
        OrderedDictionary<string, PlayerProfile> profiles,
        Random random)
    {
        // A name already taken costs an attempt but not the country; after ten, a made-up name
        // fills the place, so each call adds exactly one profile.
        for (var attempt = 0; attempt < AttemptsAtFirstName; attempt++)
        {
            var name = DrawFirstName(country.Code, rolls, random);
            if (profiles.TryAdd(name, new PlayerProfile(name, country.Code, country.IsFromPlayerCountry)))
                return;
        }

        Add(profiles, new PlayerProfile(GetUniqueAlliterativeName(random, profiles), country.Code, country.IsFromPlayerCountry));
    }

    /// <summary>Many add the year of their birth.</summary>
    private static string DrawFirstName(string countryCode, RandomGeneratorChangesForBotGeneration rolls, Random random)
    {
        var names = PlayerProfileConstants.NamesByCountry[countryCode];
        var name = names[random.Next(names.Length)];
        if (random.NextDouble() < rolls.RealNamesInBots2DigitNumbersProbability)
            return name;

        // Both ends count: in 2030 the years run from 1980 to 2030, and 2005 is written as 05.
        var oldest = CommonUtil.GetCurrentTimeDateTime().Year - YearsOfBirth;
        return $"{name}{(oldest + random.Next(YearsOfBirth + 1)) % 100:00}";
    }
}
