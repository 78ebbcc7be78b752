/*
 * Holds the configurations of the feature guides, each a name, a condition for playing and a
 * factory for its steps. Three guides are built by PointAt and share one shape: open the guide
 * screen, point until the tap, close. The daily challenge and the bonus puzzle have longer lists
 * of their own, yet open and close the same screen. Order within a list matters, since what one
 * step shows is hidden by a later step from the same GuideSteps.
 */
using Numora.BonusPuzzle.Run;
using Numora.Constants;
using Numora.Daily;
using Numora.LevelComplete;
using Tolvane.Screens;
using Tolvane.Sequences.Velko;
using Tolvane.Sequences.Velko.Steps;

namespace Numora.Guides;

/// <summary>The guides that introduce features: each points at one that has just opened, and a tap leads there.</summary>
internal static class GuideSequences
{
    /// <summary>
    /// Replaces the default 480 between the middles of target and bubble, so the bubble of the
    /// jigsaw guide lies 130 units nearer.
    /// </summary>
    private const float BelowJigsawBar = 350;

    /// <summary>In a wide window the clock is close by.</summary>
    private const float AboveEquation = 340;

    /// <summary>
    /// CanPlay and MakeActions are lambdas, so the top screen is looked up at each call and not
    /// when this asset is built.
    /// </summary>
    public static VelkoSequenceRunnerConfigAsset Asset { get; } = new()
    {
        Configs =
        [
            PointAt(LevelCompleteTutorials.DuelsFtue, FtueType.Duels, "Duels are open! Beat an opponent to the last tile."),
            PointAt(LevelCompleteTutorials.BonusPuzzleIntroFtue, FtueType.BonusPuzzleIntro, "Quick quiz: answer as many as you can!"),
            PointAt(GameTrackingConstants.TRACK_JIGSAW_FILL_FTUE, FtueType.Jigsaw, "You have enough pieces. Fill the picture!", BelowJigsawBar),
            new()
            {
                SequencerName = LevelCompleteTutorials.DcFtue,
                CanPlay = () => GuideTargets.IsThere(FtueType.Dc),
                MakeActions = () => LeadToDailyChallenge(new GuideSteps()),
            },
            new()
            {
                SequencerName = GameTrackingConstants.TRACK_BP_FTUE,
                CanPlay = () => ScreenManager.GetTopScreen() is BonusPuzzleGameBoardScreen,
                MakeActions = () => SolveBonusPuzzle(new GuideSteps()),
            },
        ],
    };

    /// <summary>
    /// A target that is missing, inactive or partly outside the stage makes CanPlay false.
    /// </summary>
    private static VelkoSequencerConfigAsset PointAt(string name, FtueType target, string text, float distance = 480) => new()
    {
        SequencerName = name,
        CanPlay = () => GuideTargets.IsThere(target),
        MakeActions = () =>
        {
            // Made anew for each run: the steps reach what they show or hide through its channels,
            // which two runs must not share.
            var steps = new GuideSteps();
            return [steps.OpenScreen, .. Point(steps, target, text, distance), .. steps.CloseScreen];
        },
    };

    /// <summary>Until the target is tapped.</summary>
    private static VelkoAction[] Point(GuideSteps steps, FtueType target, string text, float distance = 480) =>
    [
        steps.Block, steps.Light(target), steps.Hand(target), steps.Bubble(target, text, distance), steps.AwaitTap(target), GuideSteps.Await(),
        steps.HideBubble, steps.HideHand, steps.HideLight, steps.Unblock,
    ];

    /// <summary>In the calendar the hand stays, and the player is free to do something else.</summary>
    private static IReadOnlyList<VelkoAction> LeadToDailyChallenge(GuideSteps steps) =>
    [
        steps.OpenScreen,
        .. Point(steps, FtueType.Dc, "A new puzzle is waiting every day!"),
        new WaitForScreenOpenAction { ZumScreen = typeof(DailyChallengeScreen) },
        GuideSteps.Await(0.3f),
        steps.BringToFront,
        steps.Block, steps.Light(FtueType.Dc), steps.Hand(FtueType.Dc), steps.Bubble(FtueType.Dc, "No mistakes earn three crowns."),
        steps.AwaitTap(FtueType.Dc), GuideSteps.Await(),
        steps.HideBubble, steps.HideLight, steps.Unblock,
        new WaitForOtherClickVelkoAction(), GuideSteps.Await(),
        steps.HideHand,
        .. steps.CloseScreen,
    ];

    /// <summary>
    /// Two taps under one overlay: Block stays in force between the two lights, and Unblock comes
    /// only after the second tap. The first tap, on the equation or beside it, just moves on; the
    /// second must hit the correct answer, whose press fires a signal.
    /// </summary>
    private static IReadOnlyList<VelkoAction> SolveBonusPuzzle(GuideSteps steps) =>
    [
        steps.OpenScreen,
        steps.Block, steps.Light(FtueType.BonusPuzzle), steps.Bubble(FtueType.BonusPuzzle, "Find the missing result.", AboveEquation),
        steps.AwaitTap(FtueType.BonusPuzzle), GuideSteps.Await(),
        steps.HideBubble, steps.HideLight,
        steps.Light(FtueType.BonusPuzzle2), steps.Hand(FtueType.BonusPuzzle2), steps.AwaitTap(FtueType.BonusPuzzle2), GuideSteps.Await(),
        steps.HideHand, steps.HideLight, steps.Unblock,
        .. steps.CloseScreen,
    ];
}
