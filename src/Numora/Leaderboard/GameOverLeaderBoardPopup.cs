/*
 * Prepares the popup, starts its animation and handles taps and closing. Initialize picks the
 * player's old and new row from the data, fills the list and makes a RankClimb if the position
 * improved; PostShow then starts the timer and Play. List and TimerText must be set before
 * Initialize, as it uses both. Closing cancels _life, from whose token _show is made, so that
 * waits still pending end with the popup.
 */
using Engine.Motion;
using Engine.Scene;
using Numora.Constants;
using Numora.Grants;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Audio;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Grants.Flights;
using Tolvane.Haptics;
using Tolvane.Leaderboards;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Leaderboard;

/// <summary>
/// How far the stars of a level carry the player: they fly into his row, and the row climbs. It closes by itself; a tap
/// shows the end at once, another one closes.
/// </summary>
internal sealed partial class GameOverLeaderBoardPopup : QuorrelPopup
{
    private const int MaxAnimationStars = 5;
    private const float BeforeStars = 0.2f;
    private const float LiftSeconds = 0.2f;
    private const float LiftScale = 1.1f;
    private const float ClimbSeconds = 0.7f;
    private const float SettleSeconds = 0.2f;
    private const float BeforeClose = 0.8f;

    /// <summary>Until the first star lands.</summary>
    private const float FirstStar = 0.6f;
    private const float CountSeconds = 0.4f;
    private const float PulseSeconds = 0.12f;
    private const float PulseGrowth = 0.03f;

    private GameOverLeaderBoardPopupData _data = null!;
    private LeaderboardPanelData _old = null!;
    private LeaderboardPanelData _new = null!;
    private WeekTimer _timer = null!;
    /// <summary>
    /// Stays null when the player did not move up.
    /// </summary>
    private RankClimb? _climb;
    private readonly CancellationTokenSource _life = new();
    private Skipping _show = null!;
    /// <summary>
    /// Decides what a tap does: skip to the end while false, close once true.
    /// </summary>
    private bool _isAnimCompleted;

    public RowList List { get; set; } = null!;

    public VelkoText TimerText { get; set; } = null!;

    public PooledItemFlyCollectRoutineAnimation Stars { get; set; } = null!;

    /// <summary>
    /// Looked up anew at each use through the list's own row, so it works only after the rows are
    /// filled in.
    /// </summary>
    private WeeklyBotLeaderboardPlayerRankPanel Player => List.Own!.Get<WeeklyBotLeaderboardPlayerRankPanel>()!;

    private static AudioController Audio => DependencyProvider.Get<AudioController>();

    public override void Initialize(ZumScreenData? data)
    {
        // Another type of data fails at this cast; null passes it and fails on the next line.
        _data = (GameOverLeaderBoardPopupData)data!;
        // First throws when no row is the current player's, so both lists must hold one.
        _old = _data.OldPanels.First(row => row.IsCurrentPlayer);
        _new = _data.NewPanels.First(row => row.IsCurrentPlayer);
        _show = new Skipping(_life.Token);
        _timer = new WeekTimer(TimerText, () => Close(ScreenAnimationType.None));
        _timer.Show();
        ShowRows();
        SendTracking(TrackingConstants.TRACK_VIEW);
        FireAnimTracking(TrackingConstants.TRACK_VIEW);
    }

    public override void PostShow()
    {
        _timer.Start();
        // Play is not awaited. When closing cancels it, the wrapper swallows the cancellation.
        Play().FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    public override void DoBeforeClose()
    {
        _timer.Stop();
        _life.Cancel();
    }

    public void OnTapToContinue()
    {
        if (_isAnimCompleted)
        {
            SendTracking(GameTrackingConstants.TRACK_CONTINUE);
            Close(ScreenAnimationType.None);
            return;
        }

        FireAnimTracking(GameTrackingConstants.TRACK_SKIP);
        // The order matters: Play must find the skip when its wait ends, and the tweens must stop
        // before ShowEnd, or they would write over the final state.
        _show.Skip();
        Tween.StopAll(this);
        ShowEnd();
    }

    private void ShowRows()
    {
        // A smaller position is a better place, so 7 to 4 climbs. Otherwise the new rows are shown
        // straight away.
        var climbs = _new.Position < _old.Position;
        var nodes = RankRows.Fill(List, RankRows.WithMarks(climbs ? _data.OldPanels : _data.NewPanels), RankRows.NarrowWidth);
        // The count starts from the old score even when the new rows are listed, because the
        // flying stars add to it.
        ShowStars(_old.PlayerProfileData!.PlayerScore);
        // Needs the filled list, since OwnPlace comes from it. RankClimb starts its scroll from
        // the same 0.5, so the list does not jump when the climb begins.
        List.Scrolled = List.ScrollFor(List.OwnPlace, 0.5f);
        // Made after the fill, because it takes the starting places from the rows now in the list.
        if (climbs)
            _climb = new RankClimb(List, nodes, RankRows.WithMarks(_data.NewPanels));
    }

    private void ShowStars(long count) => Player.StarCountText.Text = $"{count}";
}
