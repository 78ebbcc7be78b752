/*
 * Finds an unlocked option that is right or wrong, as asked, and taps its node. Answer looks the
 * option up anew before each tap through AwaitOption, which advances the game until Find has one.
 */
using Engine.Hosting.Headless;
using Numora.BonusPuzzle.Blocks;
using Numora.BonusPuzzle.Run;
using Tolvane.Screens;

namespace Playtest;

/// <summary>Answers the equations of the bonus puzzle.</summary>
internal static class QuizPlayer
{
    /// <param name="game">With a run on show.</param>
    /// <param name="answers">"right" or "wrong", and how often.</param>
    public static void Answer(HeadlessGame game, string answers)
    {
        var parts = answers.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var isRight = parts[0] switch { "right" => true, "wrong" => false, _ => throw new FormatException("write: answer right|wrong [N]") };
        // "right 3" taps three times, "right" once; a count of 0 taps nothing.
        for (var left = parts.Length > 1 ? int.Parse(parts[1]) : 1; left > 0; left--)
            game.Tap(AwaitOption(game, isRight).Node);
    }

    public static BonusPuzzleEquationOptionBlock AwaitOption(HeadlessGame game, bool isRight)
    {
        BonusPuzzleEquationOptionBlock? option = null;
        // The condition also stores what it finds, so the option that ended the wait is the one
        // returned.
        game.AdvanceUntil(() => (option = Find(isRight)) != null, 20);
        return option!;
    }

    /// <summary>
    /// Null while another screen is on top, which keeps the wait going.
    /// </summary>
    private static BonusPuzzleEquationOptionBlock? Find(bool isRight) =>
        (ScreenManager.GetTopScreen() as BonusPuzzleGameBoardScreen)?.ContentToReParent!
        .GetAllInChildren<BonusPuzzleEquationOptionBlock>()
        .FirstOrDefault(option => !option.OptionButton.IsLocked && option.IsCorrectOption == isRight);
}
