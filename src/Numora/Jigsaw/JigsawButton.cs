using Engine.Scene;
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

    private QivJigsawController? _jigsaw;
    private bool _isEventReady;

    public override bool IsOnOffer => _isEventReady && Jigsaw is { IsEventTimerActive: true } jigsaw && jigsaw.IsFeatureUnlocked();

    public override string IconName => "Jigsaw";

    protected override string EventName => "jigsaw";

    private static QivJigsawController? Jigsaw => DependencyProvider.TryGetInstance<QivJigsawController>();

    public static JigsawButton Make(Node parent, float x = 0, float y = 0) =>
        FeatureButton.Make(parent, "jigsaw", x, y, look => new JigsawButton { Look = look });

    public override void OnButtonClicked()
    {
        FireClickTracking();
        if (_jigsaw?.IsEventStartedByPlayer == true)
            ScreenManager.OpenScreen<JigsawScreen>(FromHere);
        else
            ScreenManager.OpenPopup<JigsawStartPopup>(FromHere);
    }

    public override void PrepareOffer()
    {
        if (Jigsaw is { } jigsaw && jigsaw.IsFeatureUnlocked())
            Prepare(jigsaw).FireAndForgetSafeAsync(Dudodu.Instance);
    }

    public override void FollowOffer()
    {
        if (Jigsaw is { } jigsaw)
            jigsaw.OnCooldownTimerEndedAction += OnNextEvent;
    }

    public override void LeaveOffer()
    {
        if (Jigsaw is { } jigsaw)
            jigsaw.OnCooldownTimerEndedAction -= OnNextEvent;
    }

    protected override void OnEnabled()
    {
        _jigsaw = Jigsaw;
        if (_jigsaw == null)
            return;

        JewelNotif.SetActive(!_jigsaw.IsEventStartedByPlayer
            || (_jigsaw.GetTotalJigsawPiecesCollected() >= ManyPieces && !_jigsaw.IsEventEndedByPlayer));
        if (!_jigsaw.IsEventTimerActive)
            return;

        _jigsaw.OnEventTimerChangedAction += ShowTime;
        ShowTime(_jigsaw.EventRemainingTime);
    }

    protected override void OnDisabled()
    {
        if (_jigsaw != null)
            _jigsaw.OnEventTimerChangedAction -= ShowTime;
    }

    private void OnNextEvent()
    {
        _isEventReady = false;
        PrepareOffer();
    }

    /// <summary>The button waits for the event's pictures.</summary>
    private async Task Prepare(QivJigsawController jigsaw)
    {
        var isHere = await jigsaw.IsCurrentJigsawEventDownloaded();
        if (isHere && jigsaw.IsEventTimerActive)
            await jigsaw.LoadJigsawLevel();
        _isEventReady = isHere;
        TellOfferChanged();
        if (!isHere)
            await jigsaw.DownloadJigsawEvent();
    }
}
