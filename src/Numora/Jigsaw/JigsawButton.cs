/*
 * Offers the jigsaw event once its pictures are on the device. Reading IsOnOffer notices a new
 * event through HasPictures and starts PrepareOffer, which loads the level or fetches the
 * pictures. Until that has succeeded the button is not on offer. A click leads to the running
 * event or, through Invite, to the start popup.
 */
using Engine.Scene;
using Numora.Constants;
using Numora.Jigsaw.Popups;
using Numora.Jigsaw.Screens;
using Numora.Screens.Features;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Jigsaw;

/// <summary>The jigsaw event, with the time left of it.</summary>
internal sealed class JigsawButton : BaseEventButton
{
    /// <summary>So many collected pieces are worth a visit.</summary>
    private const int ManyPieces = 5;

    private readonly QivJigsawController _jigsaw = DependencyProvider.Get<QivJigsawController>();
    /// <summary>
    /// No event seen yet, so that the first reading of HasPictures starts the preparation.
    /// </summary>
    private int _event = -1;
    private bool _isEventReady;

    /// <summary>
    /// HasPictures comes last because reading it can start a download; with no running timer or a
    /// locked feature it is not reached.
    /// </summary>
    public override bool IsOnOffer => _jigsaw.IsEventTimerActive && _jigsaw.IsFeatureUnlocked() && HasPictures;

    public override string IconName => "Jigsaw";

    protected override string EventName => "jigsaw";

    /// <summary>Those of an event that has just begun have to be fetched first.</summary>
    private bool HasPictures
    {
        get
        {
            // Change keeps the new index, so repeated readings during one event start the
            // preparation once.
            if (Change(ref _event, _jigsaw.CurrentEventIndex))
            {
                _isEventReady = false;
                PrepareOffer().FireAndForgetSafeAsync(Dudodu.Instance);
            }

            return _isEventReady;
        }
    }

    public static JigsawButton Make(Node parent, float x = 0, float y = 0) =>
        FeatureButton.Make(parent, "jigsaw", x, y, look => new JigsawButton { Look = look });

    public override void OnButtonClicked()
    {
        FireClickTracking();
        if (_jigsaw.IsEventStartedByPlayer)
            ScreenManager.OpenScreen<JigsawScreen>(FromHere);
        else
            Invite().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    public override async Task PrepareOffer()
    {
        if (!_jigsaw.IsFeatureUnlocked())
            return;

        var isHere = await _jigsaw.IsCurrentJigsawEventDownloaded();
        // The level is loaded before the event counts as ready, so a button on offer has its
        // level.
        if (isHere && _jigsaw.IsEventTimerActive)
            await _jigsaw.LoadJigsawLevel();
        _isEventReady = isHere;
        // The flag stays false through the download; a later PrepareOffer that finds the pictures
        // sets it.
        if (!isHere)
            await _jigsaw.DownloadJigsawEvent();
    }

    public override void ShowState()
    {
        // With the event started, 4 pieces leave the dot dark and 5 light it, until the player has
        // ended the event.
        JewelNotif.SetActive(!_jigsaw.IsEventStartedByPlayer
            || (_jigsaw.GetTotalJigsawPiecesCollected() >= ManyPieces && !_jigsaw.IsEventEndedByPlayer));
        if (_jigsaw.IsEventTimerActive)
            ShowTime(_jigsaw.EventRemainingTime);
    }

    /// <summary>The event before may have ended without the player having been told: that comes first.</summary>
    private async Task Invite()
    {
        // Without the old event's pictures its popup is passed over. When it does open, the start
        // popup follows from its close callback, so the two do not stand on each other.
        if (_jigsaw.CanShowEventEndPopup() && await _jigsaw.IsJigsawEventDownloaded(_jigsaw.EventId))
            ScreenManager.OpenPopup<JigsawEventCompletedPopup>(
                new ZumScreenData { StartSource = GameTrackingConstants.TRACK_JIGSAW_START_POPUP, OnCloseCallback = ShowStart });
        else
            ShowStart();

        void ShowStart() => ScreenManager.OpenPopup<JigsawStartPopup>(FromHere);
    }
}
