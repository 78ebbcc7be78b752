/*
 * Runs the jigsaw popup over a level, both for a normal visit and for the tutorial. Initialize
 * reads from the data which of the two it is, and the overrides called by the base screen then use
 * that flag to send extra tutorial tracking. ShowHand ties the pointing hand to the close button:
 * while one is active the other is not, so hiding the hand is what gives the player the way out.
 */
using Engine.Scene;
using Numora.Constants;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Jigsaw.Screens;

/// <summary>The picture over a level. The tutorial opens it too: then the way out comes with the first tile.</summary>
internal sealed class JigsawGameplayPopup : BaseJigsawScreen
{
    private bool _isForcedFlow;

    public Node CloseButton { get; set; } = null!;

    /// <summary>Points at what to press.</summary>
    public Node FtueHand { get; set; } = null!;

    public override void Initialize(ZumScreenData? data)
    {
        // Null data, or data of another type, counts as a normal visit. The flag is set before
        // base.Initialize, so that an override called from there already finds it.
        _isForcedFlow = (data as JigsawGameplayPopupData)?.IsForcedFlow == true;
        base.Initialize(data);
        ShowHand(_isForcedFlow);
        if (!_isForcedFlow)
            return;

        // The hand points at the button instead, so the button itself stays still.
        FillButton.PulsateButton(false);
        ReportTutorial(GameTrackingConstants.TRACK_POPUP_VIEW);
    }

    public void OnCloseBtnClick()
    {
        // A close in the tutorial sends two events, this one and the popup's usual one.
        if (_isForcedFlow)
            Track.AddTracking(
                k: TrackingConstants.TRACK_GAME, o: GameTrackingConstants.TRACK_JIGSAW_FILL_FTUE, f: TrackingConstants.TRACK_CLOSE, g: Jigsaw.GetTrackF());
        SendTracking(TrackingConstants.TRACK_CLOSE);
        Close();
    }

    /// <summary>
    /// An empty g is replaced by the controller's GetTrackG; a caller that passes text, such as a
    /// box id, keeps its own.
    /// </summary>
    public override void SendTracking(string f, string g = "") => Track.AddTracking(
        k: TrackingConstants.TRACK_DIALOG,
        o: GameTrackingConstants.TRACK_JIGSAW_POPUP,
        f: f,
        g: g.Length > 0 ? g : Jigsaw.GetTrackG(),
        s: Jigsaw.GetTrackS());

    /// <summary>
    /// The type asked for is ignored, here and in OutroAnimation: the popup fades in and out
    /// whatever the caller passes.
    /// </summary>
    public override void IntroAnimation(Action? callback, ScreenAnimationType animationType) =>
        base.IntroAnimation(callback, ScreenAnimationType.FadePopup);

    public override void OutroAnimation(Action? callback, ScreenAnimationType animationType) =>
        base.OutroAnimation(callback, ScreenAnimationType.FadePopup);

    /// <summary>
    /// The level is still there underneath, so closing is enough and no other screen is opened.
    /// </summary>
    protected override void Leave() => Close();

    protected override void ShowEventCompleted()
    {
        FillButton.DisableButton();
        ShowHand(false);
    }

    protected override void OnPictureMissing()
    {
        base.OnPictureMissing();
        // Without a picture no tile can be placed, so OnTilePlaced would not bring the close
        // button back; it has to be done here.
        ShowHand(false);
    }

    protected override void OnTilePlaced()
    {
        ShowHand(false);
        if (_isForcedFlow)
            ReportTutorial(GameTrackingConstants.TRACK_POPUP_FILL);
    }

    /// <summary>A picture that was full already has nothing left to press.</summary>
    protected override void OnPuzzleCompleted()
    {
        ShowHand(false);
        if (_isForcedFlow)
            ReportTutorial(GameTrackingConstants.TRACK_IMAGE_CLAIM);
    }

    protected override void SendClaimTracking(string box)
    {
        base.SendClaimTracking(box);
        if (_isForcedFlow)
            ReportTutorial(GameTrackingConstants.TRACK_MYSTERY_BOX_CLAIM);
    }

    private static void ReportTutorial(string f) =>
        Track.AddTracking(k: TrackingConstants.TRACK_DIALOG, o: GameTrackingConstants.TRACK_JIGSAW_FILL_FTUE, f: f);

    private void ShowHand(bool on)
    {
        FtueHand.SetActive(on);
        CloseButton.SetActive(!on);
    }
}

/// <param name="isForcedFlow">Opened by the tutorial.</param>
internal sealed class JigsawGameplayPopupData(bool isForcedFlow) : ZumScreenData
{
    public bool IsForcedFlow => isForcedFlow;
}
