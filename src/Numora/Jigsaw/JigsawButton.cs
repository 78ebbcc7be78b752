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
    private bool _isEventReady;

    public override bool IsOnOffer => _isEventReady && _jigsaw.IsEventTimerActive && _jigsaw.IsFeatureUnlocked();

    public override string IconName => "Jigsaw";

    protected override string EventName => "jigsaw";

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

    public override void PrepareOffer()
    {
        if (_jigsaw.IsFeatureUnlocked())
            Prepare().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    public override void FollowOffer() => _jigsaw.OnCooldownTimerEndedAction += OnNextEvent;

    public override void LeaveOffer() => _jigsaw.OnCooldownTimerEndedAction -= OnNextEvent;

    protected override void OnEnabled()
    {
        JewelNotif.SetActive(!_jigsaw.IsEventStartedByPlayer
            || (_jigsaw.GetTotalJigsawPiecesCollected() >= ManyPieces && !_jigsaw.IsEventEndedByPlayer));
        if (!_jigsaw.IsEventTimerActive)
            return;

        _jigsaw.OnEventTimerChangedAction += ShowTime;
        ShowTime(_jigsaw.EventRemainingTime);
    }

    protected override void OnDisabled() => _jigsaw.OnEventTimerChangedAction -= ShowTime;

    /// <summary>The event before may have ended without the player having been told: that comes first.</summary>
    private async Task Invite()
    {
        if (_jigsaw.CanShowEventEndPopup() && await _jigsaw.IsJigsawEventDownloaded(_jigsaw.EventId))
            ScreenManager.OpenPopup<JigsawEventCompletedPopup>(
                new ZumScreenData { StartSource = GameTrackingConstants.TRACK_JIGSAW_START_POPUP, OnCloseCallback = ShowStart });
        else
            ShowStart();

        void ShowStart() => ScreenManager.OpenPopup<JigsawStartPopup>(FromHere);
    }

    private void OnNextEvent()
    {
        _isEventReady = false;
        PrepareOffer();
    }

    /// <summary>The button waits for the event's pictures.</summary>
    private async Task Prepare()
    {
        var isHere = await _jigsaw.IsCurrentJigsawEventDownloaded();
        if (isHere && _jigsaw.IsEventTimerActive)
            await _jigsaw.LoadJigsawLevel();
        _isEventReady = isHere;
        TellOfferChanged();
        if (!isHere)
            await _jigsaw.DownloadJigsawEvent();
    }
}
