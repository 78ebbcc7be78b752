/*
 * Shows the highest league reached last season and then passes on to the popup of the new one.
 * Initialize fills the widgets and stores when the popup was seen. Claiming first flies a second
 * badge to the trophies, closing goes on at once; both end in TellNewSeason, and a shared flag
 * lets just one of them get there.
 */
using System.Collections;
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Engine.Timing;
using Numora.Constants;
using Numora.Look;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Duels.Popups;

/// <summary>How far the player came last month. The badge flies to the other trophies, where it stays.</summary>
internal sealed class BattleModeSeasonEndPopup : QuorrelPopup
{
    private const float FlightSeconds = 0.7f;

    /// <summary>
    /// Set by either button and not reset here, so a second tap, or closing during the flight,
    /// can't open the next popup twice.
    /// </summary>
    private bool _isClaimed;

    public Image BadgeImage { get; set; } = null!;

    public VelkoText EventText { get; set; } = null!;

    /// <summary>All but the badge that flies.</summary>
    public CanvasGroup PopupContent { get; set; } = null!;

    public Image MovingBadgeImage { get; set; } = null!;

    /// <summary>The way to the trophies, which stands at the same place on all screens.</summary>
    public Node Medals { get; set; } = null!;

    private static BattleModeFeature Duels => DependencyProvider.Get<BattleModeFeature>();

    private static BattleModeSeasonData? Season => Duels.Progress.LastSeason;

    public override void Initialize(ZumScreenData? data)
    {
        // The new month may have begun already, with its lowest league.
        BadgeImage.Sprite = MovingBadgeImage.Sprite = Duels.GetSpriteForLeague(Season?.HighestBattleModeLeagueReached ?? Duels.GetCurrentLeague());
        // Going back from the start of the current season crosses the year correctly: from January
        // it gives December, month 12, entry 11.
        EventText.SetText($"{GameConstants.MONTHS[Duels.Progress.SeasonStart.AddMonths(-1).Month - 1]} event has ended");
        MovingBadgeImage.Node.SetActive(false);
        // Stored on showing, not on claiming, so the popup counts as seen even if neither button
        // is pressed.
        Duels.SetLastBattleModeSeasonEndPopupSeenTimeStamp(CommonUtil.GetCurrentTimestamp());
        Report(TrackingConstants.TRACK_VIEW);
    }

    public void OnClaimBtnClicked()
    {
        if (_isClaimed)
            return;

        _isClaimed = true;
        Report(TrackingConstants.TRACK_CLAIM);
        StartRoutine(FlyAway());
    }

    public void OnCloseBtnClicked()
    {
        if (_isClaimed)
            return;

        _isClaimed = true;
        TellNewSeason();
        Report(TrackingConstants.TRACK_CLOSE);
    }

    private IEnumerator FlyAway()
    {
        var badge = MovingBadgeImage.Node;
        var ease = Theme.Style.Motion.Ease.InOut;
        // The buttons stop working before the fade starts, while the flying badge lies outside
        // this group and stays visible.
        PopupContent.Interactable = false;
        badge.SetActive(true);
        Tween.Alpha(PopupContent, 0, 0.2f);
        Tween.Position(badge.Rect, Medals.Rect.WorldCentre, FlightSeconds, ease);
        Tween.Scale(badge.Rect, 0.2f, FlightSeconds, ease);
        yield return Wait.Seconds(FlightSeconds);
        badge.SetActive(false);
        // Fills the routine up to one second, 0.7 for the flight and 0.3 of rest, before the next
        // popup comes.
        yield return Wait.Seconds(1 - FlightSeconds);
        TellNewSeason();
    }

    private void TellNewSeason()
    {
        ScreenManager.OpenPopup<BattleModeNewSeasonPopup>(new ZumScreenData { StartSource = ScreenManager.GetCurrentScreen() });
        Close();
    }

    private void Report(string action) => Track.AddTracking(
        k: TrackingConstants.TRACK_DIALOG, c: ScreenData?.StartSource ?? "", o: GameTrackingConstants.TRACK_DUELS_COMPLETE, f: action,
        g: DuelStats.Write(Duels.GetCurrentLeague(), Season), s: $"{Duels.GetCurrentPoints()}");
}
