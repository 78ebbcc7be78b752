/*
 * Shows the badge of the player's league and how many points are missing to the next one, then
 * leads to the main screen of the duels or closes. Initialize fills the image and the text, so the
 * layout must have assigned both before it runs. Both buttons act first and report afterwards.
 */
using Engine.Drawing;
using Numora.Constants;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Duels.Popups;

/// <summary>Reminds of a season that waits.</summary>
internal sealed class BattleModeContinuePopup : QuorrelPopup
{
    public Image BadgeImage { get; set; } = null!;

    public VelkoText WayText { get; set; } = null!;

    private static BattleModeFeature Duels => DependencyProvider.Get<BattleModeFeature>();

    public override void Initialize(ZumScreenData? data)
    {
        var (league, points) = Duels.Progress.Standing;
        // The highest league has none above it, so the step up stops there and the text names that
        // same league.
        var next = (BattleModeLeague)Math.Min((int)league + 1, (int)BattleModeLeague.EternalMaster);
        BadgeImage.Sprite = Duels.GetSpriteForLeague(league);
        WayText.SetText(
            "Only {0} points to {1}!", LeagueRules.GetPointsToLeagueUp(league) - points, LocalizationManager.Localize(LeagueRules.NameOf(next)));
        Report(TrackingConstants.TRACK_VIEW);
    }

    public void OnClaimBtnClicked()
    {
        ScreenManager.OpenScreen<BattleModeScreen>(new ZumScreenData { StartSource = GameTrackingConstants.TRACK_CONTINUE_POPUP });
        Report(TrackingConstants.TRACK_PLAY);
    }

    public void OnCloseBtnClicked()
    {
        Close();
        Report(TrackingConstants.TRACK_CLOSE);
    }

    /// <summary>
    /// League, season and points are read anew for each report, and a popup opened without data
    /// sends an empty source.
    /// </summary>
    private void Report(string action) => Track.AddTracking(
        k: TrackingConstants.TRACK_DIALOG, c: ScreenData?.StartSource ?? "", o: GameTrackingConstants.TRACK_DUELS_CONTINUE, f: action,
        g: DuelStats.Write(Duels.GetCurrentLeague(), Duels.Progress.CurrentSeason), s: $"{Duels.GetCurrentPoints()}");
}
