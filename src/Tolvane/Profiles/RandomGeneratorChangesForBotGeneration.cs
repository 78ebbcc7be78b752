namespace Tolvane.Profiles;

/// <summary>How the names of a group of bots are mixed; all from 0 to 1.</summary>
/// <param name="SeededRealNamesInBotsProbability">Share of those with a real first name.</param>
/// <param name="RealNamesInBots2DigitNumbersProbability">How many of the first names stay without a number.</param>
/// <param name="NamesFromCountry">How many of the first names come from the player's country.</param>
/// <param name="NamesFromRegion">How many come from its neighbours; the rest comes from anywhere.</param>
public readonly record struct RandomGeneratorChangesForBotGeneration(
    float SeededRealNamesInBotsProbability,
    float RealNamesInBots2DigitNumbersProbability,
    float NamesFromCountry,
    float NamesFromRegion);
