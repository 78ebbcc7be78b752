using Tolvane.Assets;

namespace Tolvane.Localisation;

/// <summary>Which sheets hold the texts of the game, in the order in which they are read.</summary>
internal sealed class LocalizationAsset : VelkoAsset
{
    public const string Key = "LocalizationAsset";

    public List<LocalizationSheet> Sheets { get; init; } = [];
}

/// <param name="Name">Names the sheet in messages.</param>
/// <param name="TextAsset">
/// Content key of the sheet, a CSV text: a header with the key column and the names of the languages, then a line for
/// each key.
/// </param>
public sealed record LocalizationSheet(string Name, string TextAsset);
