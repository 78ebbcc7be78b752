/*
 * Puts a button on the guide screen's content and, except for the equation, a second one over the
 * target, then waits for a tap. A tap on the target logs, runs its press and completes; a tap
 * beside it completes only where CanBePutAway allows. Two tasks run meanwhile: one stops the whole
 * sequence when the target disappears, the other marks the guide as seen after the reading time.
 * Completion, stop and destruction all remove the buttons and the back handler.
 */
using Engine.Hosting;
using Engine.Scene;
using Engine.Timing;
using Numora.BonusPuzzle.Run;
using Numora.Constants;
using Numora.Daily;
using Numora.LevelComplete;
using Numora.Screens.Scenes;
using Numora.Unlocks;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Sequences.Velko;
using Tolvane.Sequences.Velko.Steps;
using Tolvane.Tracking;
using Tolvane.UI.Buttons;

namespace Numora.Guides;

/// <summary>
/// Waits until the player taps the target. Elsewhere a tap does nothing, but for the guides that may be put away. Where the
/// target goes, the guide goes too: the player could never tap it.
/// </summary>
internal sealed class WaitForFeatureClickVelkoAction : VelkoAction
{
    private VelkoButton? _bgButton;
    private VelkoButton? _featureButton;

    public FtueType FtueType { get; init; }

    /// <summary>A tap beside the target is an answer as well.</summary>
    private bool CanBePutAway => ScreenManager.GetTopScreen() switch
    {
        DailyChallengeScreen => FtueType == FtueType.Dc,
        BonusPuzzleGameBoardScreen => FtueType == FtueType.BonusPuzzle,
        _ => false,
    };

    protected override void CustomPlayAction()
    {
        // Without a visible target or an open guide screen there is nothing to tap, so the whole
        // sequence stops, not just this step.
        if (GuideTargets.Find(FtueType) is not { IsThere: true } target
            || (Channel as ZumScreenActionChannel)?.CurrentScreen?.ContentToReParent is not { } content)
        {
            Owner?.StopSequencer();
            return;
        }

        GameHost.Require().Input.BackHandlers.Add(GoBack);
        _bgButton = TapAnywhere.Make(content, "Beside", OnOverlayClicked);
        // The equation gets no cover: a tap anywhere counts for it, and its press would do
        // nothing.
        if (FtueType != FtueType.BonusPuzzle)
            _featureButton = CoverTarget(content, target);
        Run(() => WatchTarget(target));
        Run(Read);
    }

    /// <summary>Who answers at once has read it too.</summary>
    protected override void CustomOnPlayerComplete()
    {
        RemoveButtons();
        SetSeen();
    }

    protected override void CustomStopAction() => RemoveButtons();

    protected override void OnDestroy() => RemoveButtons();

    private VelkoButton CoverTarget(Node content, GuideTarget target)
    {
        var button = TapAnywhere.Make(content, "Target", () => OnFeatureButtonClicked(target));
        (button.TakesFocus, button.IsDefault) = (true, true);
        // Starts without a size, as AtTarget is told to take the target's.
        button.Node.Rect.Centre(0, 0, 0, 0);
        button.Node.Add(new AtTarget { Target = target, TakesSize = true });
        return button;
    }

    private async Task WatchTarget(GuideTarget target)
    {
        // The loop also ends when this action is over; the check after it keeps a normal
        // completion from stopping the sequence.
        while (IsPlaying && target.Node.Alive() && target.Node.ActiveInHierarchy)
            await Delay.Frame(Life);
        if (IsPlaying)
            Owner?.StopSequencer();
    }

    /// <summary>
    /// Marks the guide as seen even if no tap follows, for instance when the target vanishes later.
    /// </summary>
    private async Task Read()
    {
        await Delay.Seconds(FtueProgressManager.ReadingTime, Life);
        SetSeen();
    }

    private void SetSeen() => DependencyProvider.Get<FtueProgressManager>().SetSeen(Owner!.SequencerName);

    private void OnFeatureButtonClicked(GuideTarget target)
    {
        GuideTrack.Click(FtueType);
        // Asked before the press, which may replace the top screen.
        var isAfterLevel = ScreenManager.GetTopScreen() is BaseLevelCompleteScreen;
        Guard.Run(target.Press);
        if (isAfterLevel && FtueType == FtueType.Dc)
            GuideTrack.Soft(TrackingConstants.TRACK_VIEW);
        MarkAsCompleted();
    }

    private void OnOverlayClicked()
    {
        if (!CanBePutAway)
            return;

        if (FtueType == FtueType.Dc)
            GuideTrack.Soft(GameTrackingConstants.TRACK_OVERLAY_DISMISS);
        MarkAsCompleted();
    }

    /// <summary>As a tap beside the target. What has opened over the guide has its own way back.</summary>
    private bool GoBack()
    {
        if (ScreenManager.IsAnyPopupOpen())
            return false;

        // True is answered even where the guide cannot be put away; OnOverlayClicked then returns
        // without effect.
        OnOverlayClicked();
        return true;
    }

    /// <summary>
    /// May run more than once: the fields are null after the first time, so a later call finds no
    /// button to destroy. The host may be gone by then, hence the null check on Current.
    /// </summary>
    private void RemoveButtons()
    {
        GameHost.Current?.Input.BackHandlers.Remove(GoBack);
        foreach (var button in new[] { _bgButton, _featureButton })
            if (button.Alive())
                button.Node.Destroy();
        _bgButton = _featureButton = null;
    }
}
