namespace Tolvane.Profiles;

/// <summary>Someone who takes part in a contest.</summary>
/// <param name="PlayerName">Unique among those who were made together.</param>
/// <param name="CountryCode">Two capitals, or empty.</param>
/// <param name="IsFromPlayerCountry">A neighbour of the player.</param>
public readonly record struct PlayerProfile(string PlayerName, string CountryCode, bool IsFromPlayerCountry);
