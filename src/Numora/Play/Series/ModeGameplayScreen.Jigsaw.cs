/*
 * Ties a jigsaw event to the level screen. OpenJigsaw makes the manager once the board has loaded,
 * but only if the event is open to the player; otherwise _jigsaw stays null and its uses are
 * passed over. A press on the bar joins the event and opens the picture, whose closing calls
 * RefreshJigsaw. ShowLastPiece and ShowJigsawTutorial are steps in the level's ending.
 */
using Numora.Board;
using Numora.Constants;
using Numora.Jigsaw;
using Numora.Jigsaw.Levels;
using Numora.Jigsaw.Screens;
using Tolvane.Core;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Play.Series;

/// <summary>While a jigsaw event runs, its pieces lie on the board, and a bar leads to the picture.</summary>
internal sealed partial class ModeGameplayScreen
{
    private JigsawGameplayManager? _jigsaw;

    public JigsawReferenceProvider JigsawReferenceProvider { get; set; } = null!;

    private static QivJigsawController JigsawController => DependencyProvider.Get<QivJigsawController>();

    /// <param name="isForcedFlow">The tutorial leads there.</param>
    public void OnJigsawProgressBarClick(bool isForcedFlow)
    {
        JigsawController.JoinEvent();
        ScreenManager.OpenPopup<JigsawGameplayPopup>(new JigsawGameplayPopupData(isForcedFlow)
        {
            StartSource = ScreenManager.GetCurrentScreen(),
            OnCloseCallback = RefreshJigsaw,
        });
        Track.AddTracking(
            k: TrackingConstants.TRACK_GAME,
            c: GameTrackingConstants.TRACK_JIGSAW_ICON,
            o: JigsawController.GetTrackF(),
            f: JigsawReferenceProvider.IsFull ? "1" : "0");
    }

    private void OpenJigsaw(BoardInPlay board)
    {
        var jigsaw = JigsawController;
        // The feature must be unlocked, the timer running and the event not yet done; a finished
        // one puts no pieces on the board.
        if (!jigsaw.IsFeatureUnlocked() || !jigsaw.IsEventTimerActive || jigsaw.IsCurrentEventDone)
            return;

        _jigsaw = new JigsawGameplayManager(
            jigsaw, JigsawReferenceProvider, board, GetLevelMode, GamePlayReferencesProvider.DraggableTileContainer, DestroyBubble);
        _jigsaw.Initialize();
    }

    private void RefreshJigsaw()
    {
        // The event may have been finished in the popup. The field is kept after Dispose, so
        // closing the screen calls Dispose once more, and the manager has to bear that.
        if (JigsawController.IsCurrentEventDone)
        {
            _jigsaw?.ClearJigsawUI();
            _jigsaw?.Dispose();
        }
        else
        {
            _jigsaw?.SetJigsawSlider(animate: false);
        }
    }

    /// <summary>
    /// Without a jigsaw a completed task is returned, so the ending can await this step without a
    /// check.
    /// </summary>
    private Task ShowLastPiece() => _jigsaw?.PlayDeferredAnimationAsync() ?? Task.CompletedTask;

    private Task ShowJigsawTutorial() => _jigsaw?.CheckAndShowJigsawFtue() ?? Task.CompletedTask;
}
