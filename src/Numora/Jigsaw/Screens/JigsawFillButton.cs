/*
 * Lets the player place jigsaw pieces by press, by hold or by key, and shows the count in hand. A
 * press starts the Hold routine, which calls OnButtonHold at a fixed interval until StopHold ends
 * it; a key goes through Click and calls it once. The screen does the placing, and the controller
 * is asked for the count each time, so none is stored here. Initialize must run before counts or
 * presses are handled, because it sets both references.
 */
using System.Collections;
using System.Globalization;
using Engine.Input;
using Engine.Timing;
using Numora.Constants;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.Localisation;
using Tolvane.Tracking;
using Tolvane.UI.Buttons;

namespace Numora.Jigsaw.Screens;

/// <summary>Places a piece with each press, and one after the other while it is held. It breathes while there are pieces.</summary>
internal sealed class JigsawFillButton : VelkoButton
{
    private const float RepeatRate = 0.3f;

    private BaseJigsawScreen _screen = null!;
    private QivJigsawController _jigsaw = null!;
    private Routine? _holding;

    /// <summary>Pieces in hand.</summary>
    public VelkoText CountText { get; set; } = null!;

    public Breath Breath { get; set; } = null!;

    /// <summary>Where pieces come from.</summary>
    public HintLine Toaster { get; set; } = null!;

    public void Initialize(BaseJigsawScreen screen, QivJigsawController jigsaw)
    {
        (_screen, _jigsaw) = (screen, jigsaw);
        // Breath must be set by now, because PulsateButton switches it.
        PulsateButton(true);
    }

    public void UpdateCount()
    {
        var count = _jigsaw.GetTotalJigsawPiecesCollected();
        CountText.Text = count.ToString(CultureInfo.InvariantCulture);
        var colour = Theme.Style.Colour;
        CountText.Node.Parent!.Get<PartView>()!.Part = Parts.Badge(count > 0 ? colour.CoralDeep : colour.PlumLight);
    }

    /// <summary>
    /// With no pieces the pulse stays off even when asked for. The count is read only during this
    /// call, so a later change of the count does not switch the pulse.
    /// </summary>
    public void PulsateButton(bool on) => Breath.Enabled = on && _jigsaw.GetTotalJigsawPiecesCollected() > 0;

    /// <summary>There is nothing left to place pieces on.</summary>
    public void DisableButton() => this.Face().LooksDisabled = true;

    public void StopHold()
    {
        _holding?.Stop();
        // Without this OnPointerDown would refuse the next press, as it takes a routine that is
        // not null for a running hold.
        _holding = null;
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (_holding != null || !IsInteractable)
            return;

        _holding = StartRoutine(Hold());
        PulsateButton(false);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        base.OnPointerUp(e);
        StopHold();
    }

    public override void OnPointerCancel(PointerEvent e)
    {
        base.OnPointerCancel(e);
        StopHold();
    }

    /// <summary>The press has placed its piece already.</summary>
    public override void OnPointerClick(PointerEvent e)
    {
    }

    /// <summary>By key: one piece.</summary>
    public override void Click()
    {
        if (!IsActiveAndEnabled || !IsInteractable)
            return;

        PulsateButton(false);
        OnButtonHold();
    }

    protected override void OnDisabled()
    {
        // A button disabled in the middle of a hold stops placing, and is ready for a new press
        // when it returns.
        StopHold();
        base.OnDisabled();
    }

    private IEnumerator Hold()
    {
        while (true)
        {
            OnButtonHold();
            yield return Wait.Seconds(RepeatRate);
        }
    }

    private void OnButtonHold()
    {
        // Checked at every step, since a hold can fill the picture while it goes on.
        if (_jigsaw.IsEventEndedByPlayer || _screen.IsPictureFull)
            return;

        // With an empty hand the view is tracked only when TryShow returns true, not at each step
        // of the hold.
        if (_jigsaw.GetTotalJigsawPiecesCollected() > 0)
            _screen.OnFillBtnClick();
        else if (Toaster.TryShow("Collect pieces in levels!"))
            Track.AddTracking(
                k: TrackingConstants.TRACK_DIALOG, o: GameTrackingConstants.TRACK_COLLECT_PUZZLES_TOASTER, f: TrackingConstants.TRACK_VIEW);
    }
}
