/*
 * Puts the name and description of every chapter into an open chapter introduction, in each
 * language, and collects the texts that do not fit. A second test opens the screen in German and
 * checks the words it chooses by itself.
 */
using Newtonsoft.Json.Linq;
using Numora.LevelComplete;
using Tolvane.Profiles;
using Tolvane.Screens;

namespace Numora.Tests.Screens;

public sealed class ChapterWordsTests : RunningGame
{
    /// <summary>The opening of a chapter is checked with the first one's words only; here are the others.</summary>
    [Fact]
    public void The_words_of_all_chapters_fit_in_every_language()
    {
        var intro = Game.Finish(ScreenManager.OpenScreenAsync<ChapterIntroScreen>(new ChapterIntroScreenData())).Screen;
        Game.Advance(5);
        var faults = new List<string>();
        foreach (var language in ScreenCheck.Languages)
        {
            Get<LocalizationWrapper>().SetLanguage(language);
            foreach (var chapter in JArray.Parse(File.ReadAllText(Path.Combine(Game.Host.ContentFolder, "chapters", "chapters.json"))))
            {
                // The words are written into the one open screen, which spares an opening for each
                // pair of chapter and language. The faults are only asserted at the end, so one
                // run names them all.
                intro.ChapterText.SetText((string)chapter["name"]!);
                intro.DescriptionText.SetText($"{chapter["look"]}\n{chapter["invite"]}");
                faults.AddRange(ScreenCheck.FindFaults(Game, intro.Container!.Node).Select(fault => $"{language}: {fault}"));
            }
        }

        Assert.Empty(faults);
    }

    [Fact]
    public void A_chapter_speaks_the_players_language()
    {
        // The language is set before the screen opens, because here the screen has to find its own
        // words.
        Get<LocalizationWrapper>().SetLanguage("German");
        var intro = Game.Finish(ScreenManager.OpenScreenAsync<ChapterIntroScreen>(new ChapterIntroScreenData())).Screen;
        Assert.StartsWith("Der Riegel ist kühl", intro.DescriptionText.Text, StringComparison.Ordinal);
    }
}
