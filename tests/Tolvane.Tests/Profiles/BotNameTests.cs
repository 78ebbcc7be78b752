/*
 * Holds the bot word lists, the country tables and the name generator to agreed shapes. The lists
 * are compared with counts per letter, so adding or removing a word fails until the count strings
 * are changed with it. The generator is checked through Random objects of equal seed, which stay
 * in step only while the same number of draws has been taken from each.
 */
using Tolvane.Profiles;

namespace Tolvane.Tests.Profiles;

public sealed class BotNameTests
{
    private const string AdjectivesOfLetters = "A24 B27 C31 D21 E15 F36 G21 H19 I11 J7 K5 L30 M30 N17 O10 P18 Q3 R31 S73 T21 U13 V9 W20 Y3 Z1";
    private const string AnimalsOfLetters = "A9 B26 C32 D15 E12 F14 G13 H15 I7 J8 K12 L14 M29 N9 O10 P24 Q6 R15 S31 T16 U7 V8 W11 Y5 Z4";

    public static TheoryData<string[], string, string[]> Lists => new()
    {
        { ProfileNameGeneratorConstants.Adjectives, AdjectivesOfLetters, ["Able", "Bold", "Quick", "Fancy", "Magic", "Zany"] },
        { ProfileNameGeneratorConstants.Animals, AnimalsOfLetters, ["Adder", "Badger", "Falcon", "Quokka", "Zebra", "Zeren"] },
    };

    [Theory]
    [MemberData(nameof(Lists))]
    public void Words_are_short_sorted_and_as_many_as_agreed(string[] words, string letters, string[] known)
    {
        // GroupBy yields its groups in order of first appearance, so this text fixes the order of
        // the letters as well as their counts.
        Assert.Equal(letters, string.Join(' ', words.GroupBy(word => word[0]).Select(group => $"{group.Key}{group.Count()}")));
        // A repeated word fails here too, because Distinct shortens the expected sequence.
        Assert.Equal(words.Distinct().Order(StringComparer.Ordinal), words);
        Assert.All(words, word => Assert.Matches("^[A-Z][a-z]{1,5}$", word));
        // The first and last known words must be the ends of the list; those between need only
        // occur somewhere.
        Assert.Equal((known[0], known[^1]), (words[0], words[^1]));
        Assert.Subset(words.ToHashSet(), known.ToHashSet());
    }

    [Fact]
    public void Every_country_has_twenty_first_names_and_neighbours()
    {
        Assert.Equal(17, PlayerProfileConstants.WorldCountryCodes.Length);
        Assert.All(PlayerProfileConstants.WorldCountryCodes, code =>
        {
            var names = PlayerProfileConstants.NamesByCountry[code];
            Assert.Equal(20, names.Distinct().Count(name => name.All(char.IsAsciiLetter)));
            Assert.DoesNotContain(code, PlayerProfileConstants.CountryNeighbourMap[code]);
        });
    }

    [Fact]
    public void A_seeded_generator_repeats_its_names_with_three_draws_each()
    {
        var names = new ProfileNameGenerator();
        var (first, second, counted) = (new Random(7), new Random(7), new Random(7));
        var name = names.GetAlliterativeName(first);
        Assert.Matches("^([A-Z])[a-z]+\\1[a-z]+[1-9][0-9]$", name);
        Assert.Equal(name, names.GetAlliterativeName(second));

        // The first generator has already made one name. Three plain draws bring this one to the
        // same point, so equal names below mean that a name costs three draws.
        for (var i = 0; i < 3; i++)
            counted.Next();
        Assert.Equal(names.GetRandomName(counted), names.GetRandomName(first));
    }
}
