using Engine.Hosting;
using Engine.Timing;
using Numora.Constants;
using Numora.Screens.TopBars;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Play.Screens;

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

    /// <summary>
    /// As <see cref="PressWithBoard"/>, for what costs something or cannot be undone. A press that follows those of another
    /// screen too closely was not meant for what has appeared under the pointer.
    /// </summary>
    public void PressOnPurpose(Action action)
    {
        if (_purpose.IsPressMeant())
            PressWithBoard(action);
    }

    public virtual void OnBackButtonClick() => GamePlayTopHud.OnBackButtonPressed();

    public void UndoBtn()
    {
        Board?.TouchHandler.DoUndo();
        TrackGame(GameTrackingConstants.TRACK_UNDO, g: TrackGProgress, s: GameTrackingConstants.TRACK_SELF);
    }

    /// <summary>Begins the same level anew; asks first where the player's own tiles would go.</summary>
    public virtual void ResetLvlBtn()
    {
        if (Board!.GridController.InputCellViews.Any(cell => cell is { IsPowerUpUsedCell: false, DraggableTile: not null }))
            ScreenManager.OpenPopup<RestartPopup>(new RestartPopupData(BeginAnew));
        else
            BeginAnew();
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
    protected virtual void RestartLevel()
    {
    }

    protected override bool GoBack()
    {
        if (PickHintPowerUp.IsChoosing)
            PickHintPowerUp.PickHintUiCloseBtn();
        else
            Press(OnBackButtonClick);
        return true;
    }

    private void BeginAnew()
    {
        if (IsLevelCompleted || TouchAvoider.ActiveSelf)
            return;

        TrackGame(GameTrackingConstants.TRACK_RESET);
        _boardClock.Bank();
        LevelProgress.BeginAnew(Board!.Level);
        LevelProgress.SetLeaderBoardStars(0);
        LevelProgress.SetTotalMistakesMade(0);
        LevelProgress.SetLastCorrectPlacementTimeStamp(0);
        TouchAvoider.SetActive(true);
        Restart().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private async Task Restart()
    {
        await Guard.Run(() => TryShowInterstitialAds(isLevelStart: false));
        RestartLevel();
    }

    private async Task Share()
    {
        await Delay.Frame();
        using var picture = GameHost.Require().Renderer.Capture();
        await LevelShare.Send(picture);
    }
}
