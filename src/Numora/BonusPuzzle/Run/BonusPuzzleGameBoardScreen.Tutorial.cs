using Engine.Scene;
using Engine.Timing;
using Numora.Unlocks;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Sequences.Velko;

namespace Numora.BonusPuzzle.Run;

/// <summary>The first run of all begins with an equation that is solved together.</summary>
internal sealed partial class BonusPuzzleGameBoardScreen
{
    private const string FtueName = "bonus_puzzle_ftue";
    private const float BeforeSecondPage = 1.4f;

    private bool _isFtue;

    /// <summary>Tells how points are earned; a tap on it begins the run.</summary>
    public Node SecondPage { get; set; } = null!;

    /// <summary>Where the hand points; its tap answers the equation.</summary>
    public Node GetCorrectAnswerTransform()
    {
        _bonusPuzzleHandler.RegisterWithFtueHandClick();
        return _options.First(option => option.IsCorrectOption).Node;
    }

    public void FtueScreenClicked()
    {
        SecondPage.SetActive(false);
        BonusPuzzleTrack.Dialog("", "", BonusPuzzleTrack.TutorialEnd, BonusPuzzleTrack.Close);
        ShowGameStartScreen().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    /// <summary>Answers false where nobody has written the explanation: then nothing counts as seen.</summary>
    private async Task<bool> TryExplain()
    {
        if (DependencyProvider.Get<VelkoSequenceRunner>().GetVelkoSequencer(FtueName) is not { } sequencer)
            return false;

        _isFtue = true;
        BonusPuzzleTrack.Dialog("", "", BonusPuzzleTrack.Tutorial, BonusPuzzleTrack.View);
        _run.SetupEquation(isFtue: true);
        _signalBus.Register<BonusPuzzleRestartGameboardScreen>(RestartGameScreen);
        await sequencer.Initialization();
        sequencer.PlaySequence().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
        BonusPuzzleTrack.Dialog("", "", BonusPuzzleTrack.TutorialPlays, BonusPuzzleTrack.View);
        return true;
    }

    private void RestartGameScreen(BonusPuzzleRestartGameboardScreen signal)
    {
        _signalBus.Unregister<BonusPuzzleRestartGameboardScreen>(RestartGameScreen);
        ShowSecondPage().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    private async Task ShowSecondPage()
    {
        await Delay.Seconds(BeforeSecondPage, _life.Token);
        BonusPuzzleTrack.Dialog("", "", BonusPuzzleTrack.TutorialEnd, BonusPuzzleTrack.View);
        // The countdown of the run takes its place.
        Gems.HideStreakLabel();
        SecondPage.SetActive(true);
        await Delay.Seconds(FtueProgressManager.ReadingTime, _life.Token);
        DependencyProvider.Get<FtueProgressManager>().SetBonusPuzzleFtueSeen(true);
    }
}
