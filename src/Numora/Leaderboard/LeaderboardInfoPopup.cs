/*
 * Explains the weekly league in two picture cards, which the template hands to InfoLayout.Build
 * with callbacks that draw the art on each plate.
 */
using Numora.Constants;
using Numora.Look.Widgets;
using Numora.Popups.Info;
using Numora.Screens;
using Tolvane.Screens;

namespace Numora.Leaderboard;

internal sealed class LeaderboardInfoPopup : BaseInfoPopup
{
    private const float Middle = 181;

    /// <summary>
    /// The 6 and the 3 are fixed words here, while the marks in the standings take their ranks from
    /// the leagues manager.
    /// </summary>
    public static Engine.Scene.ITemplate Template => ScreenTemplate.Of<LeaderboardInfoPopup>((popup, background, content) => InfoLayout.Build(
        popup,
        background,
        content,
        "Weekly league",
        new InfoCard("Every tile you place earns stars", plate => Surfaces.Art(plate, "star", 0, Middle, 230)),
        new InfoCard("The top 6 move up, the top 3 win a gift", plate =>
        {
            Surfaces.Art(plate, "rank-up", -104, Middle, 150);
            WeekGift.Make(plate, 96, Middle - 6, 190);
        })));

    protected override void SendTracking(string action) => DialogTrack.Add(ScreenSource, GameTrackingConstants.TRACK_LB_FTUE, action);
}
