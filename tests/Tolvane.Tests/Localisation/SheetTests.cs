/*
 * Loads the real sheets through LocalizationManager and searches them for slips of translators.
 * Both tests empty the static dictionary, wait for the reading to finish and then run a query over
 * all languages. The slips are gathered as text, so a failure names the language and the wording.
 */
using System.Text.RegularExpressions;
using Tolvane.Localisation;

namespace Tolvane.Tests.Localisation;

/// <summary>The sheets that ship with the game.</summary>
public sealed partial class SheetTests : IDisposable
{
    private readonly AssetRun _run = new();

    [Fact]
    public void Every_text_has_a_translation_with_the_same_placeholders()
    {
        LocalizationManager.Dictionary.Clear();
        _run.Game.Wait(LocalizationManager.Read());

        Assert.Empty(_run.Game.Reports.Exceptions());
        Assert.Equal(
            ["English", "French", "German", "Italian", "Portuguese", "Spanish"], LocalizationManager.Dictionary.Keys.Order());
        // The key is the wording to compare with, and its placeholders must come back in the same
        // number. An empty translation is a slip too.
        var slips =
            from language in LocalizationManager.Dictionary
            where language.Key != "English"
            from text in language.Value
            where !PlaceholdersOf(text.Key).SequenceEqual(PlaceholdersOf(text.Value)) || text.Value.Length == 0
            select $"{language.Key}: {text.Key} -> {text.Value}";
        Assert.Empty(slips);
    }

    /// <summary>Apostrophes are round, French signs keep a narrow space before them, Spanish questions begin with their sign.</summary>
    [Fact]
    public void Texts_use_the_signs_of_their_language()
    {
        LocalizationManager.Dictionary.Clear();
        _run.Game.Wait(LocalizationManager.Read());

        // For Spanish the totals count: `¿Listo? ¡Ya!` has two opening and two closing signs.
        var slips =
            from language in LocalizationManager.Dictionary
            from text in language.Value
            where text.Value.Contains('\'')
                || (language.Key == "French" && LooseSign().IsMatch(text.Value))
                || (language.Key == "Spanish" && (text.Value.Count(sign => sign is '!' or '?') != text.Value.Count(sign => sign is '¡' or '¿')))
            select $"{language.Key}: {text.Value}";
        Assert.Empty(slips);
    }

    public void Dispose()
    {
        LocalizationManager.Dictionary.Clear();
        _run.Dispose();
    }

    /// <summary>
    /// Sorted, because a translation may put {1} before {0}.
    /// </summary>
    private static IEnumerable<string> PlaceholdersOf(string text) => Placeholder().Matches(text).Select(match => match.Value).Order();

    /// <summary>
    /// Matches {0} and {0:N0} as well as tags such as &lt;b&gt;.
    /// </summary>
    [GeneratedRegex(@"\{\d[^}]*\}|<[^>]+>")]
    private static partial Regex Placeholder();

    /// <summary>
    /// A character must stand before the sign, so one at the very start passes, while `12:30` is a
    /// slip.
    /// </summary>
    [GeneratedRegex(@"[^\u202F][!?;]|[^\u00A0]:")]
    private static partial Regex LooseSign();
}
