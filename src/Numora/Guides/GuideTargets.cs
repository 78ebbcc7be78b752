/*
 * Matches the top screen together with the feature type and answers the node to point at, with the
 * action a tap on it runs. The same type can thus mean different things: Dc is the feature button
 * after a level, but the play button in the calendar. Each call looks afresh, so the condition,
 * the light, the bubble and the tap step ask separately.
 */
using Numora.BonusPuzzle;
using Numora.BonusPuzzle.Run;
using Numora.Daily;
using Numora.Duels;
using Numora.LevelComplete;
using Numora.Look.Widgets;
using Numora.Play.Series;
using Numora.Screens.Features;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.UI.Buttons;

namespace Numora.Guides;

/// <summary>Finds on the present screen what a guide points at.</summary>
internal static class GuideTargets
{
    /// <summary>Null where the present screen has nothing of the kind.</summary>
    public static GuideTarget? Find(FtueType type) => (ScreenManager.GetTopScreen(), type) switch
    {
        (BaseLevelCompleteScreen screen, FtueType.Dc) => Feature<DailyChallengeButton>(screen),
        (BaseLevelCompleteScreen screen, FtueType.Duels) => Feature<BattleModeButton>(screen),
        (BaseLevelCompleteScreen screen, FtueType.BonusPuzzleIntro) =>
            new GuideTarget(screen.BonusPuzzleButton.Play.Node, screen.OnBonusPuzzleButtonClick),
        (ModeGameplayScreen screen, FtueType.Jigsaw) =>
            new GuideTarget(screen.JigsawReferenceProvider.Node, () => screen.OnJigsawProgressBarClick(isForcedFlow: true)),
        (DailyChallengeScreen screen, FtueType.Dc) => Button(screen.PlayButton),
        (BonusPuzzleGameBoardScreen screen, FtueType.BonusPuzzle) => new GuideTarget(screen.EquationBed.Node, () => { }),
        (BonusPuzzleGameBoardScreen screen, FtueType.BonusPuzzle2) => new GuideTarget(
            screen.GetCorrectAnswerTransform(), () => DependencyProvider.Get<SignalBus>().Fire(default(OnBonusPuzzleFtueHandClick))),
        _ => null,
    };

    /// <summary>
    /// The pattern fails on null as well, so a missing target and one not wholly visible both give
    /// false.
    /// </summary>
    public static bool IsThere(FtueType type) => Find(type) is { IsThere: true };

    /// <summary>
    /// Takes the first feature of that type on the screen, or answers null if there is none. The
    /// overhang adds the label below the button to the target's size and shifts its centre to
    /// match.
    /// </summary>
    private static GuideTarget? Feature<T>(BaseLevelCompleteScreen screen)
        where T : BaseEventButton =>
        screen.Features.All.OfType<T>().FirstOrDefault() is { } feature
            ? Button(feature.Look.Button) with { Overhang = EventButtons.LabelOverhang }
            : null;

    private static GuideTarget Button(VelkoButton button) => new(button.Node, button.Click);
}
