/*
 * Runs the full jigsaw screen: it sets up the power-up and the finished pictures, handles the back
 * and info buttons, and leaves to the home screen. When the base screen calls ShowEventCompleted,
 * the pictures of the event are loaded in the background, and only then does the gallery replace
 * the board.
 */
using Engine.Scene;
using Numora.Constants;
using Numora.Jigsaw.Pictures;
using Numora.Jigsaw.Popups;
using Numora.Popups;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Popups;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Jigsaw.Screens;

internal sealed class JigsawScreen : BaseJigsawScreen
{
    public JigsawMultiplierPowerUp JigsawMultiplierPowerUp { get; set; } = null!;

    /// <summary>Picture and buttons, which make room for the finished pictures.</summary>
    public Node GameBoard { get; set; } = null!;

    public Node Boxes { get; set; } = null!;

    public PicturePages EventCompletedContent { get; set; } = null!;

    public override void Initialize(ZumScreenData? data)
    {
        JigsawMultiplierPowerUp.Initialize(null);
        // Called for a swipe and also for a click on a picture on the wall, so both are tracked as
        // a scroll.
        EventCompletedContent.Swiped = () => SendTracking(GameTrackingConstants.TRACK_SCROLL);
        base.Initialize(data);
    }

    /// <summary>Who did not come to read what a jigsaw is, reads it at the next visit.</summary>
    public override void PostShow() =>
        DependencyProvider.Get<PopupManager>().ShowAutoPopup(NumoraPopupLocation.JigsawEventStarted).FireAndForgetSafeAsync(Dudodu.Instance);

    public void OnBackBtnClick()
    {
        HomeDoor.Open();
        SendTracking(TrackingConstants.TRACK_BACK);
    }

    public void OnInfoButtonClick()
    {
        ScreenManager.OpenPopup<JigsawInfoPopup>(new ZumScreenData { StartSource = GameTrackingConstants.TRACK_INFO });
        SendTracking(GameTrackingConstants.TRACK_INFO);
    }

    protected override void Leave() => HomeDoor.Open();

    protected override void ShowEventCompleted()
    {
        ShowCompletedPictures().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private async Task ShowCompletedPictures()
    {
        // Read once, so that all pictures come from the same event even if the controller moves on
        // during the loading.
        var eventId = Jigsaw.EventId;
        // Loads run side by side, but WhenAll returns them in puzzle order. If one fails, the
        // lines below do not run and the board stays.
        var pictures = await Task.WhenAll(Enumerable.Range(0, Jigsaw.TotalPuzzles).Select(puzzle => JigsawPictures.Load(eventId, puzzle)));
        await JigsawPictures.Prepare(pictures, JigsawScreenLayout.PageSize);
        // The screen may have been left during the two awaits; its nodes must not be touched then.
        if (!this.Alive())
            return;

        GameBoard.SetActive(false);
        // Only the wide window changes: with bar and buttons gone, the boxes move from 522 to the
        // picture's middle at 740.
        JigsawScreenLayout.PlaceBoxes(Boxes, isAlone: true);
        EventCompletedContent.Node.SetActive(true);
        EventCompletedContent.Show(pictures);
    }
}
