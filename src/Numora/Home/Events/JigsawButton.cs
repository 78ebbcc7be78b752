/*
 * Leads to the jigsaw screen once the player has started the event, and to the start popup before
 * that or without a controller. OnEnabled fetches the controller, sets the dot and follows the
 * timer; OnDisabled lets go of it.
 */
using Numora.Jigsaw;
using Tolvane.Core;
using Tolvane.Screens;

namespace Numora.Home.Events;

/// <summary>The jigsaw event, with the time left of it.</summary>
internal sealed class JigsawButton : BaseEventButton
{
    /// <summary>So many collected pieces are worth a visit.</summary>
    private const int ManyPieces = 5;

    private QivJigsawController? _jigsaw;

    protected override string EventName => "jigsaw";

    public override void OnButtonClicked()
    {
        FireClickTracking();
        if (_jigsaw?.IsEventStartedByPlayer == true)
            ScreenManager.OpenScreen<JigsawScreen>(FromHere);
        else
            ScreenManager.OpenPopup<JigsawStartPopup>(FromHere);
    }

    protected override void OnEnabled()
    {
        _jigsaw = DependencyProvider.TryGetInstance<QivJigsawController>();
        if (_jigsaw == null)
            return;

        // Lit until the event is started, then again from the fifth piece until the player has
        // ended it: 4 pieces leave it dark.
        JewelNotif.SetActive(!_jigsaw.IsEventStartedByPlayer
            || (_jigsaw.GetTotalJigsawPiecesCollected() >= ManyPieces && !_jigsaw.IsEventEndedByPlayer));
        if (!_jigsaw.IsEventTimerActive)
            return;

        _jigsaw.OnEventTimerChangedAction += ShowTime;
        // Shown at once, so that the label need not wait for the timer's next change.
        ShowTime(_jigsaw.EventRemainingTime);
    }

    protected override void OnDisabled()
    {
        if (_jigsaw != null)
            _jigsaw.OnEventTimerChangedAction -= ShowTime;
    }
}
