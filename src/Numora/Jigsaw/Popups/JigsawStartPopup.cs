/*
 * Presents a new event with its name, time left and first pictures, and lets the player join.
 * Initialize marks the popup as seen, follows the controller's timer and loads the pictures in the
 * background. The start button joins and opens the jigsaw screen, or closes the popup if the event
 * is over. DoBeforeClose ends the tie to the timer.
 */
using Engine.Drawing;
using Engine.Scene;
using Numora.Constants;
using Numora.Jigsaw.Pictures;
using Numora.Jigsaw.Screens;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Timing;
using Tolvane.Tracking;

namespace Numora.Jigsaw.Popups;

/// <summary>Invites to a new jigsaw event.</summary>
internal sealed class JigsawStartPopup : QuorrelPopup
{
    private QivJigsawController _jigsaw = null!;

    public VelkoText EventNameText { get; set; } = null!;

    public VelkoText TimerText { get; set; } = null!;

    /// <summary>For the first pictures of the event.</summary>
    public IReadOnlyList<Image> HeroImages { get; set; } = [];

    public override void Initialize(ZumScreenData? data)
    {
        _jigsaw = DependencyProvider.Get<QivJigsawController>();
        // Counts as seen from the moment it opens, whether or not the player joins.
        _jigsaw.SetStartPopupSeenForEvent(_jigsaw.CurrentEventIndex);
        EventNameText.SetText(_jigsaw.JigsawEventName);
        _jigsaw.OnEventTimerChangedAction += SetTimerText;
        // The action only reports changes, so the first text is set by hand.
        SetTimerText(_jigsaw.EventRemainingTime);
        LoadHeroImages().FireAndForgetSafeAsync(Dudodu.Instance);
        SendTracking(TrackingConstants.TRACK_VIEW);
    }

    /// <summary>
    /// Without this the controller would keep the closed popup referenced and go on calling it at
    /// each change.
    /// </summary>
    public override void DoBeforeClose() => _jigsaw.OnEventTimerChangedAction -= SetTimerText;

    public void EventStartButton()
    {
        // Asked at the tap, because the time can run out while the popup is open.
        if (_jigsaw.IsEventTimerActive)
            Start();
        else
            ClosePopup();
        SendTracking(TrackingConstants.TRACK_START);
    }

    public void ClosePopup()
    {
        SendTracking(TrackingConstants.TRACK_CLOSE);
        Close();
    }

    private void Start()
    {
        // Joins first, so that the screen opens on an event already joined.
        _jigsaw.JoinEvent();
        ScreenManager.OpenScreen<JigsawScreen>(new ZumScreenData { StartSource = GameTrackingConstants.TRACK_JIGSAW_START_POPUP });
    }

    private void SetTimerText(long seconds) => TimerText.Text = TimeFormat.GetTimerStringWithFormat(seconds, TimeFormatEnum.XDHXMM);

    private async Task LoadHeroImages()
    {
        // Picture i goes to image i, one after another, so the middle photo, first in the list, is
        // filled first.
        for (var i = 0; i < HeroImages.Count; i++)
        {
            // The popup can close during a load; the loop then stops before it touches an image.
            var picture = await JigsawPictures.LoadSmall(_jigsaw.CurrentEventIndex, i);
            if (!this.Alive())
                return;

            HeroImages[i].Sprite = picture;
        }
    }

    private void SendTracking(string f) => Track.AddTracking(
        k: TrackingConstants.TRACK_DIALOG,
        c: ScreenData?.StartSource ?? "",
        o: GameTrackingConstants.TRACK_EVENT_START,
        f: f,
        g: _jigsaw.JigsawEventName);
}
