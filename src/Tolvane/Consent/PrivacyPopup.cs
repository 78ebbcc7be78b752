/*
 * Asks the player to accept the privacy policy and tells whoever opened the popup once he has. The
 * callback travels in PrivacyPopupScreenData: Initialize keeps it, and OnAcceptClicked runs it
 * after calling Close. The two link buttons only report the click and run actions that must have
 * been set from outside.
 */
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Tolvane.Consent;

/// <summary>Shows where the policy can be read, and wants it accepted: nothing else leads on.</summary>
public sealed class PrivacyPopup : FadingPopup
{
    private Action? _onPrivacyAccepted;

    public override BannerPositionEnum BannerPositionEnum => BannerPositionEnum.Hide;

    /// <summary>Opens a page, or says that there is none.</summary>
    public Action OpenPrivacyPolicy { get; set; } = null!;

    public Action OpenTos { get; set; } = null!;

    public override void Initialize(ZumScreenData? data)
    {
        Report("", TrackingConstants.TRACK_VIEW);
        // Data that is missing or of another type leaves this null; accepting then closes the
        // popup but calls nobody back.
        _onPrivacyAccepted = (data as PrivacyPopupScreenData)?.OnPrivacyAccepted;
    }

    public void OnAcceptClicked()
    {
        // A tap during closing would otherwise report and call back once more.
        if (IsClosing)
            return;

        Report("", "accepted");
        Close();
        _onPrivacyAccepted?.Invoke();
    }

    public void OnClickPrivacyPolicy()
    {
        Report(TrackingConstants.TRACK_PRIVACY, TrackingConstants.TRACK_CLICK);
        OpenPrivacyPolicy();
    }

    public void OnClickTos()
    {
        Report("tos", TrackingConstants.TRACK_CLICK);
        OpenTos();
    }

    protected internal override bool GoBack() => true;

    private static void Report(string c, string f) =>
        Track.AddTracking(TrackingConstants.TRACK_DIALOG, c: c, o: TrackingConstants.TRACK_GDPR, f: f);
}

public sealed class PrivacyPopupScreenData(Action onPrivacyAccepted) : ZumScreenData
{
    public Action OnPrivacyAccepted { get; } = onPrivacyAccepted;
}
