/*
 * Checks the words that stand over the board when a certain Relax level opens: they let the board
 * be played, go away on a press, and fit their place in each checked language. Both tests open the
 * same level and reach the view through the gameplay screen, which must therefore be a
 * ModeGameplayScreen.
 */
using Numora.Board;
using Numora.Play.Series;
using Numora.Play.Words;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Profiles;

namespace Numora.Tests.Play;

public sealed class WordsBeforeLevelTests : LevelRun
{
    private const int LevelWithWords = 156;

    private static PuzzleIntroToasterView Words => ((ModeGameplayScreen)Screen).IntroToaster;

    [Fact]
    public void The_board_is_played_while_they_stand_and_a_press_on_them_ends_them()
    {
        Open(LevelMode.Relax, LevelWithWords);
        Place(1);
        Assert.True(Words.Node.ActiveSelf);
        // Exactly one filled cell shows that the tile reached the board although the words were
        // still up.
        Assert.Single(Board.GridController.InputCells, cell => !string.IsNullOrEmpty(cell.Value));

        Game.Tap(Words.Node);
        Game.Advance(0.6);
        Assert.False(Words.Node.ActiveSelf);
        Assert.Contains(Tracks.Rows, row => row.Contains("user_dismiss", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(118, 256)]
    [InlineData(144, 90)]
    [InlineData(108, 90)]
    public void They_fit_in_every_language(int width, int height)
    {
        Open(LevelMode.Relax, LevelWithWords);
        Game.Resize(width, height);
        Game.Advance(1);
        var config = LevelWordsTests.Shipped;
        var faults = new List<string>();
        foreach (var language in ScreenCheck.Languages)
        {
            // The language is set before the texts, since the percentage below is formatted for
            // the current one.
            DependencyProvider.Get<LocalizationWrapper>().SetLanguage(language);
            foreach (var copy in config.EasyMediumIntroCopies.Concat(config.HardEpicIntroCopies))
            {
                // Just the part before the first line break goes into the sentence; the number has
                // a text of its own.
                Words.SentenceText.SetText(copy.CopyTemplate.Split('\n')[0]);
                Words.NumberText.Text = LocalizationManager.LocalizePercentage("88.8");
                faults.AddRange(ScreenCheck.FindFaults(Game, Words.Node).Select(fault => $"{language}: {fault}"));
            }
        }

        // Faults gathered on a view that had already gone would prove nothing, so it must still be
        // standing here.
        Assert.True(Words.Node.ActiveSelf);
        Assert.Empty(faults);
    }
}
