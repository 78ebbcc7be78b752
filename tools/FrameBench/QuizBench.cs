/*
 * Plays the bonus puzzle in the running game with right answers only and times the frames that
 * follow each. Run first has to get past the tap area and wait until the back button can be used.
 * All times go into one list, from which the slowest twentieth is left out.
 */
using Engine.Hosting.Headless;
using Numora.BonusPuzzle.Run;
using Playtest;
using Tolvane.Screens;

namespace FrameBench;

/// <summary>A long streak in the bonus puzzle: answers as fast as the equations come.</summary>
internal static class QuizBench
{
    private const int WarmUp = 4;
    private const int Answers = 12;

    public static IEnumerable<Figure> Run(HeadlessOptions window)
    {
        using var game = new HeadlessGame(window);
        KnownPlayer.SkipFirstSteps(game.DataFolder, 35);
        game.StartNumora();
        ScreenManager.OpenScreen<BonusPuzzleGameBoardScreen>();
        game.AdvanceUntil(() => game.FindAll("TapArea").Exists(game.IsReachable), 20);
        game.Tap(game.Find("TapArea"));
        game.AdvanceUntil(() => ScreenManager.GetTopScreen() is BonusPuzzleGameBoardScreen { BackButton.Interactable: true }, 20);
        // These answers bring the streak under way and are not timed.
        QuizPlayer.Answer(game, $"right {WarmUp}");
        var times = new List<double>();
        for (var answer = 0; answer < Answers; answer++)
        {
            // Answering lies outside the timing; only the 66 frames after it count.
            QuizPlayer.Answer(game, "right");
            for (var frame = 0; frame < 66; frame++)
                times.Add(Figure.Time(() => game.Step()));
        }

        times.Sort();
        // Twelve answers give 792 times, so index 752 is taken and 39 slower frames are passed
        // over.
        yield return new Figure("a streak in the bonus puzzle, 95 of 100 frames", times[(int)(times.Count * 0.95)], 16);
    }
}
