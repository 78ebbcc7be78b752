using System.Text;
using System.Text.RegularExpressions;

namespace Numora.Profile;

internal static partial class PlayerNames
{
    public const int Longest = 14;
    private const int Shortest = 2;

    public static bool HasRightLength(string typed) => typed.Length is >= Shortest and <= Longest;

    /// <summary>
    /// The name without what other players could not read; null when too little remains. Letters only lose their accents:
    /// Zoé becomes Zoe.
    /// </summary>
    public static string? Clean(string typed)
    {
        var name = Refused().Replace(typed.Normalize(NormalizationForm.FormD), "").Trim();
        return HasRightLength(name) ? name : null;
    }

    [GeneratedRegex("[^a-zA-Z0-9 ]")]
    private static partial Regex Refused();
}
