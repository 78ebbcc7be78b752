/*
 * Checks the words around a level: the intro copy with its percentage, the praise at the end, and
 * the seeded roll derived from a level's text. The praise is tested against the shipped
 * configuration, the percentages against a small one made here.
 */
using Engine.Hosting;
using Newtonsoft.Json;
using Numora.Board;
using Numora.Play;
using Numora.Play.Words;
using Tests.Shared;

namespace Numora.Tests.Play;

public sealed class LevelWordsTests : GameTest
{
    internal static PuzzleGratificationConfig Shipped => JsonConvert.DeserializeObject<PuzzleGratificationConfig>(
        File.ReadAllText(Path.Combine(GameHost.Require().ContentFolder, PuzzleGratificationConfig.Key)))!;

    [Theory]
    [InlineData("12_Medium", 1725538081, 0.837981751, 0.143350015)]
    [InlineData("12_Hard", 1172452719, 0.821721436, 0.816012216)]
    [InlineData("12_Relax_Easy", -780107253, 0.475989671, 0.564564401)]
    [InlineData("0_Relax_Easy", 229066594, 0.066927819, 0.164868849)]
    public void A_level_rolls_the_same_everywhere(string text, int seed, double first, double second)
    {
        // Seed and numbers are pinned because they must agree between runs and machines, which
        // string.GetHashCode does not promise in .NET.
        var random = LevelRoll.For(text);
        Assert.Equal(seed, LevelRoll.SeedOf(text));
        Assert.Equal((first, second), (random.NextDouble(), random.NextDouble()), Nearly);
    }

    [Fact]
    public void Percentages_have_a_decimal_only_where_they_need_it()
    {
        var words = new PuzzleGratificationManager(new PuzzleGratificationConfig
        {
            EasyMediumIntroCopies = [new IntroCopyEntry("a", "{x}%", 12, 12), new IntroCopyEntry("b", "{x}%", 12.5f, 12.5f)],
        });
        // The copy varies with the level, so forty levels are asked and the set must hold both
        // forms. In ordinal order "%" comes before ".", which puts "12%" first.
        var copies = Enumerable.Range(0, 40).Select(level => words.TryGetIntroCopy(level, LevelDifficulty.Medium, true)).ToHashSet();
        Assert.Equal(["12%", "12.5%"], copies.Order(StringComparer.Ordinal));
        Assert.Null(words.TryGetIntroCopy(1, LevelDifficulty.Easy, true));
        Assert.Null(words.TryGetIntroCopy(1, LevelDifficulty.Medium, false));
    }

    [Theory]
    [InlineData(0, "Perfect!")]
    [InlineData(1, "Excellent!")]
    [InlineData(2, "Excellent!")]
    [InlineData(5, "Well done!")]
    [InlineData(99, "You did it!")]
    public void Few_mistakes_are_praised_more(int mistakes, string expected) =>
        Assert.Equal(expected, new PuzzleGratificationManager(Shipped).GetOutroText(LevelDifficulty.Easy, mistakes));

    /// <summary>
    /// The expected numbers have nine decimals, so exact equality would fail on their rounding.
    /// </summary>
    private static bool Nearly((double, double) a, (double, double) b) =>
        Math.Abs(a.Item1 - b.Item1) < 1e-8 && Math.Abs(a.Item2 - b.Item2) < 1e-8;
}
