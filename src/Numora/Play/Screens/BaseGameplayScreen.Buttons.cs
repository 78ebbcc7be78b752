using Engine.Drawing;
using Engine.Timing;
using Numora.Board;
using Numora.Constants;
using Numora.Screens.TopBars;
using Tolvane.Common;
using Tolvane.Core;

namespace Numora.Play.Screens;

/// <summary>What the player presses beside the board.</summary>
internal abstract partial class BaseGameplayScreen
{
    /// <summary>
    /// Keys reach buttons that lie under the cover of a blocked screen, so every button of the screen goes through here.
    /// </summary>
    public void Press(Action action)
    {
        if (!TouchAvoider.ActiveSelf)
            action();
    }

    /// <summary>As <see cref="Press"/>, for what makes no sense before the board stands.</summary>
    public void PressWithBoard(Action action)
    {
        if (Board != null)
            Press(action);
    }

    public void UndoBtn()
    {
        Board?.TouchHandler.DoUndo();
        TrackGame(GameTrackingConstants.TRACK_UNDO, g: TrackGProgress, s: GameTrackingConstants.TRACK_SELF);
    }

    /// <summary>Begins the same level anew.</summary>
    public virtual void ResetLvlBtn()
    {
        TrackGame(GameTrackingConstants.TRACK_RESET);
        _boardClock.Bank();
        LevelProgress.UpdateLevelIndex(LevelIndex);
        LevelProgress.UpdateGrid(null);
        LevelProgress.UpdateActionStack([]);
        LevelProgress.SetLeaderBoardStars(0);
        LevelProgress.SetTotalMistakesMade(0);
        LevelProgress.SetLastCorrectPlacementTimeStamp(0);
        TouchAvoider.SetActive(true);
        Restart().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    public void ShareButton()
    {
        Share().FireAndForgetSafeAsync(Dudodu.Instance);
        TrackGame(GameTrackingConstants.TRACK_SHARE, g: TrackGProgress);
    }

    /// <summary>Opens the makers' tools for this board.</summary>
    public virtual void CheatsBtn() => OpenCheats(new CheatsPopupData(Board!, this));

    protected static void OpenCheats(CheatsPopupData level) => DependencyProvider.Get<ITopBarDoors>().OpenCheats(level);

    /// <summary>Opens this level again.</summary>
    protected abstract void RestartLevel();

    private async Task Restart()
    {
        await Guard.Run(() => TryShowInterstitialAds(isLevelStart: false));
        RestartLevel();
    }

    private async Task Share()
    {
        await Delay.Frame();
        using var picture = ScreenCapture.Take();
        await LevelShare.Send(picture);
    }
}
