/*
 * Fits the shared climb popup to the weekly league by supplying its marked rows, their looks and
 * the tracking. It also runs a week timer, made in Initialize, started in PostShow and stopped in
 * DoBeforeClose, whose callback closes the popup.
 */
using Engine.Scene;
using Numora.Constants;
using Numora.Look.Painters;
using Numora.Screens;
using Tolvane.Core;
using Tolvane.Leaderboards;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Screens;

namespace Numora.Leaderboard;

/// <summary>How far the stars of a level carry the player in his weekly league.</summary>
internal sealed class GameOverLeaderBoardPopup : BaseClimbPopup
{
    private WeekTimer _timer = null!;

    protected override RaisedPart LiftedPart => RankRows.LiftedPart;

    protected override RaisedPart LandedPart => RankRows.LandedPart;

    public override void Initialize(ZumScreenData? data)
    {
        base.Initialize(data);
        _timer = new WeekTimer(TimerText, () => Close(ScreenAnimationType.None));
        _timer.Show();
    }

    public override void PostShow()
    {
        _timer.Start();
        base.PostShow();
    }

    public override void DoBeforeClose()
    {
        _timer.Stop();
        base.DoBeforeClose();
    }

    /// <summary>
    /// The climb looks up a node by name for each row of the new list, so the old and the new rows
    /// have to pass through the same marking.
    /// </summary>
    protected override IReadOnlyList<LeaderboardPanelData> ListOf(List<LeaderboardPanelData> rows) => RankRows.WithMarks(rows);

    protected override Dictionary<string, Node> Fill(IReadOnlyList<LeaderboardPanelData> rows) =>
        RankRows.Fill(List, rows, RankRows.FarBeside);

    /// <summary>
    /// Positions count from zero: a climb from 7 to 4 is sent as "8_3", the old rank and the places
    /// gained.
    /// </summary>
    protected override void SendTracking(string action) => DialogTrack.Add(
        c: Data.HostScreen,
        o: GameTrackingConstants.TRACK_LB_POPUP,
        f: action,
        g: $"{Old.Position + 1}_{Old.Position - New.Position}",
        s: $"{DependencyProvider.Get<WeeklyBotLeaguesLeaderboardManager>().GetCurrentLeagueIndex()}");
}
