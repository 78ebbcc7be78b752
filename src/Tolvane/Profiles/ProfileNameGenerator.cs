namespace Tolvane.Profiles;

/// <summary>Makes names such as BoldBison57. The same generator of random numbers gives the same names: three draws for each.</summary>
public sealed class ProfileNameGenerator
{
    private const int SmallestNumber = 10;
    private const int NumberLimit = 100;

    private static string[] Animals => ProfileNameGeneratorConstants.Animals;

    /// <summary>Adjective and animal begin with the same letter.</summary>
    public string GetAlliterativeName(Random? random = null)
    {
        random ??= Random.Shared;
        var adjective = DrawAdjective(random);
        return Join(adjective, Animals.Where(animal => animal[0] == adjective[0]).ToList(), random);
    }

    public string GetRandomName(Random? random = null)
    {
        random ??= Random.Shared;
        return Join(DrawAdjective(random), Animals, random);
    }

    private static string DrawAdjective(Random random) =>
        ProfileNameGeneratorConstants.Adjectives[random.Next(ProfileNameGeneratorConstants.Adjectives.Length)];

    private static string Join(string adjective, IReadOnlyList<string> animals, Random random) =>
        $"{adjective}{animals[random.Next(animals.Count)]}{random.Next(SmallestNumber, NumberLimit)}";
}
