/*
 * Checks that all footer tabs share one font size after each change of language.
 */
using Tolvane.Footer;
using Tolvane.Profiles;

namespace Numora.Tests.Screens;

public sealed class LanguageChangeTests() : RunningGame(1440, 900)
{
    [Fact]
    public void Words_side_by_side_are_as_large_as_each_other_at_once()
    {
        foreach (var language in ScreenCheck.Languages.Append("English"))
        {
            // No frame is run before the sizes are read, so a size that evens out only later
            // fails.
            Get<LocalizationWrapper>().SetLanguage(language);
            var tabs = Game.Host.Stage.FindAnywhere<BaseFooter>()!.TabContainer.GetAllInChildren<FooterItem>();
            Assert.Single(tabs.Select(tab => tab.Label.ActualFontSize).Distinct());
        }
    }
}
