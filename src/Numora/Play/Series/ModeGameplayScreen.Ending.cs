/*
 * Runs the end of a solved level in two halves: Pay records and grants at once, and the function
 * it returns shows the result. ShowReward prepares the reward scene, then goes one by one through
 * the cell animations, closing words, jigsaw and popups before the scene plays. OpenNextLevel is
 * handed to the scene as the way on when the rewards cannot be shown.
 */
using System.Globalization;
using Engine.Timing;
using Numora.Board;
using Numora.Play.Screens;
using Numora.Popups;
using Numora.Screens.Scenes;
using Tolvane.Common;
using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Popups;
using Tolvane.Screens;
using Tolvane.Sequences.Velko;

namespace Numora.Play.Series;

/// <summary>From the last correct tile to the rewards. A step that fails is left out.</summary>
internal sealed partial class ModeGameplayScreen
{
    private const float BetweenLooks = 0.4f;
    private const float AfterSequence = 1;

    /// <summary>
    /// Whatever must not be lost is done before the return. If the show is cut short, the rewards
    /// have been handled already.
    /// </summary>
    protected override Func<Task> Pay(LevelCompleteSignal signal)
    {
        var solved = Describe(signal);
        Guard.Run(() => Remember(signal));
        var reward = LevelGrant.Give(solved);
        return () => ShowReward(solved, reward);
    }

    private async Task ShowReward(SolvedLevel solved, LevelReward reward)
    {
        Guard.Run(() => _jigsaw?.EndLevel());
        var scene = new RewardScene<SolvedLevel, LevelReward>(RewardTemplates.Level, ContentToReParent!, OpenNextLevel);
        // Prepared before the waits, so that the controller already holds the reward when
        // PlayAndLeadOn asks for it. If this fails, that call opens the next level instead.
        scene.Prepare(solved, reward);
        await Step.Take(WaitForCellAnimations);
        await Step.Take(() => ShowOutro(solved.LevelDifficulty, reward.Mistakes));
        await Step.Take(ShowLastPiece);
        await Step.Take(OpenAutoPopups);
        await Step.Take(ShowJigsawTutorial);
        await Step.Take(WaitUntilUndisturbed);
        scene.PlayAndLeadOn();
    }

    /// <summary>
    /// Asks Player for the index, because LevelIndex still names the level just solved.
    /// </summary>
    private void OpenNextLevel() => ScreenManager.OpenScreen<ModeGameplayScreen>(
        new ModeGameplayScreenData(Player.GetCurrentLevelIndex(GetLevelMode), GetLevelMode, isRestart: false)
        {
            HostScreen = ScreenManager.GetCurrentScreen(),
        });

    private SolvedLevel Describe(LevelCompleteSignal signal) => new(
        LevelIndex,
        LevelProgress,
        GetLevelMode,
        signal.Difficulty,
        Landscape,
        signal.Equations,
        GamePlayReferencesProvider.RackRectNode,
        GamePlayReferencesProvider.CellsContainer,
        UiManager.LbStarsCount.Node,
        GamePlayTopHud,
        room => TryShowInterstitialAds(isLevelStart: false, room),
        Board!.RackController.TotalTilesInRack);

    private void Remember(LevelCompleteSignal signal)
    {
        // Only these two difficulties feed the average move time. 90 seconds for 30 tiles give 3
        // seconds a tile, and Math.Max keeps the divisor at 1 or more.
        if (signal.Difficulty is LevelDifficulty.Easy or LevelDifficulty.Medium)
            Player.SetAvgMoveTimePerModeAndDiff(
                signal.Difficulty.ToString(),
                LevelProgress.GetTimeSpentOnGameBoardInSeconds / (float)Math.Max(1, Board!.RackController.TotalTilesInRack));
        LevelProgress.AddToTotalEquationsSolved(signal.Equations.Count);
        // The invariant culture keeps the day's text the same whatever language the device uses.
        var today = CommonUtil.GetCurrentTimeDateTime().ToString(PlayerProgressManager.DayFormat, CultureInfo.InvariantCulture);
        Player.SetAvgLevelsClearedPerDay(today, 1);
        if (GetLevelMode == LevelMode.Expert)
            Player.IncrementExpertGamesPlayedToday();
        else
            Player.IncrementRelaxGamesPlayedToday();
    }

    private Task OpenAutoPopups()
    {
        // Below RateUsMinLevel completed levels no popup is tried. Above it, the popup manager
        // also gets a task that ends when the closing words have gone.
        var limits = DependencyProvider.Get<RemoteConfigManager>().GetRemoteConfigData<AutoPopupRuntimeBehaviour>();
        return Player.TotalModeLevelsCompleted >= limits.RateUsMinLevel
            ? DependencyProvider.Get<PopupManager>().ShowAutoPopup(NumoraPopupLocation.OnLevelCompleted, Delay.Until(() => OutroTextView.Gone.IsCompleted, Life))
            : Task.CompletedTask;
    }

    /// <summary>
    /// Looks again every 0.4 seconds while a sequence runs, then leaves 1 second of calm. If none
    /// runs at the start, it returns without either wait.
    /// </summary>
    private static async Task WaitUntilUndisturbed()
    {
        var sequences = DependencyProvider.Get<VelkoSequenceRunner>();
        if (!sequences.IsAnyVelkoSequenceRunning())
            return;

        while (sequences.IsAnyVelkoSequenceRunning())
            await Delay.Seconds(BetweenLooks);
        await Delay.Seconds(AfterSequence);
    }
}
