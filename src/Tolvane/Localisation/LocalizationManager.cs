namespace Tolvane.Localisation;

/// <summary>
/// The texts of all languages. The English text is the key. The tables are filled once and outlive a restart.
/// </summary>
public static partial class LocalizationManager
{
    private const string English = "English";

    /// <summary>The language was set; live texts show themselves anew.</summary>
    public static event Action? OnLocalizationChanged;

    /// <summary>Name of the language in the sheets' headers, such as "English" or "French".</summary>
    public static string Language
    {
        get;
        set
        {
            field = value;
            OnLocalizationChanged?.Invoke();
        }
    } = English;

    /// <summary>Language to key to text.</summary>
    internal static Dictionary<string, Dictionary<string, string>> Dictionary { get; } = [];

    public static void AutoLanguage() => Language = English;

    public static bool IsLanguageAvailable(string language) => Dictionary.ContainsKey(language);

    public static bool HasKey(string key) => Dictionary.TryGetValue(Language, out var table) && table.ContainsKey(key);

    /// <summary>The text in the present language, else in English, else the key; an empty cell is none.</summary>
    /// <exception cref="InvalidOperationException">There are tables, but none of the present language.</exception>
    public static string Localize(string key)
    {
        if (Dictionary.Count == 0)
            return key;
        if (!IsLanguageAvailable(Language))
            throw new InvalidOperationException($"Language not found: {Language}");

        return Find(Language, key) ?? Find(English, key) ?? key;
    }

    private static string? Find(string language, string key) =>
        Dictionary.TryGetValue(language, out var table) && table.TryGetValue(key, out var text) && text.Length > 0 ? text : null;
}
