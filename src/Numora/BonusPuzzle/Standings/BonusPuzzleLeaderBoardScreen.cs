/*
 * Shows the day's standings, or the rows of an ended day while its reward waits to be claimed.
 * Initialize fetches the managers, refreshes the leaderboard, notes the player's place for
 * tracking, draws everything and then listens to signals; DoBeforeClose takes the listeners off
 * again. Claiming and the end of the day both lead back to SetupUIElements, which decides anew
 * from the handler and the leaderboard what to show. The layout must have set List, Podium and the
 * other nodes before Initialize runs.
 */
using Engine.Scene;
using Numora.BonusPuzzle.Popups;
using Numora.Constants;
using Numora.Leaderboard;
using Numora.Screens;
using Numora.Screens.Features;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Leaderboards;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Timing;

namespace Numora.BonusPuzzle.Standings;

/// <summary>How the day stands, or how it ended while its reward waits.</summary>
internal sealed class BonusPuzzleLeaderBoardScreen : ZumScreen
{
    private const int OnPodium = 3;

    private BonusPuzzleHandler _handler = null!;
    private BonusPuzzleLeaderboardManager _leaderboard = null!;
    private SignalBus _signalBus = null!;
    private ButtonCountdown _countdown = null!;
    /// <summary>
    /// Read once in Initialize, so later events carry the place at opening, even if the standings
    /// have moved since. Stays empty when the player is not among the rows.
    /// </summary>
    private string _place = "";
    private bool _hasScrollTracked;

    public RowList List { get; set; } = null!;

    /// <summary>Places 1 to 3.</summary>
    public PodiumColumn[] Podium { get; set; } = [];

    public BonusPuzzleExtendedButton PlayButton { get; set; } = null!;

    public VelkoText TimerText { get; set; } = null!;

    /// <summary>In place of the time while a reward waits.</summary>
    public Node ClaimMark { get; set; } = null!;

    public override void Initialize(ZumScreenData? data)
    {
        _handler = DependencyProvider.Get<BonusPuzzleHandler>();
        _leaderboard = DependencyProvider.Get<BonusPuzzleLeaderboardManager>();
        _signalBus = DependencyProvider.Get<SignalBus>();
        _countdown = new ButtonCountdown();
        // Comes before the first reading of rows, so that place and podium are taken from the
        // refreshed state.
        _leaderboard.RefreshLeaderboardState();
        if (_leaderboard.GetCurrentPlayerPanels().Find(row => row.IsCurrentPlayer) is { } own)
            _place = $"{own.Position}_0";
        // Needs _place, so it must follow the search above. A player in fourth place is sent as
        // "4_0".
        SendTracking(BonusPuzzleTrack.View);
        SetupUIElements();
        _signalBus.Register<BonusPuzzleClaimClickedSignal>(OnRewardClaimed);
        _signalBus.Register<BonusPuzzleLeaderboardEnded>(OnLeaderboardEnded);
        List.View.Scrolled += OnScrollViewChanged;
    }

    public override void DoBeforeClose()
    {
        _countdown.Stop();
        _signalBus.Unregister<BonusPuzzleClaimClickedSignal>(OnRewardClaimed);
        _signalBus.Unregister<BonusPuzzleLeaderboardEnded>(OnLeaderboardEnded);
        List.View.Scrolled -= OnScrollViewChanged;
    }

    public void OnCloseButtonClicked()
    {
        SendTracking(GameTrackingConstants.TRACK_BACK);
        HomeDoor.Open();
    }

    public void OnLeaderboardInfoClicked()
    {
        SendTracking(GameTrackingConstants.TRACK_INFO);
        ScreenManager.OpenPopup<BonusPuzzleInfoPopup>(new ZumScreenData { StartSource = GameTrackingConstants.TRACK_INFO });
    }

    private void OnRewardClaimed(BonusPuzzleClaimClickedSignal signal) => SetupUIElements();

    private void OnLeaderboardEnded(BonusPuzzleLeaderboardEnded signal) => SetupUIElements();

    private void SetupUIElements()
    {
        // A pending reward without a panel gives an empty list: the podium columns are then hidden
        // and the list below is empty.
        ShowLeaderboard(_handler.IsRewardGrantPending() ? _handler.GetPendingRewardsPanel() ?? [] : _leaderboard.GetCurrentPlayerPanels());
        SetupTimer();
        PlayButton.SetupButton(isFromLbScreen: true);
    }

    private void ShowLeaderboard(List<LeaderboardPanelData> rows)
    {
        // With two rows, the columns of rank 1 and 2 show and that of rank 3 is hidden.
        foreach (var column in Podium)
            column.Node.SetActive(rows.Count >= column.Rank);
        // Pairs by position and stops at the shorter side, so Podium has to be in order of rank
        // and the rows in order of place.
        foreach (var (column, row) in Podium.Zip(rows))
            DayPodium.Show(column, row);
        DayRows.Fill(List, rows.Skip(OnPodium), RankRows.Beside);
    }

    private void SetupTimer()
    {
        // This runs again after each signal. Without the stop, an earlier countdown would go on
        // writing the time in cases where no new one starts.
        _countdown.Stop();
        var isRewardWaiting = _handler.IsRewardGrantPending();
        ClaimMark.SetActive(isRewardWaiting);
        // The parent is the plate behind the time, so both vanish together.
        TimerText.Node.Parent!.SetActive(!isRewardWaiting && _leaderboard.IsRunning);
        if (!isRewardWaiting && _leaderboard.IsRunning && _leaderboard.EndTime > CommonUtil.GetCurrentTimeDateTime())
            _countdown.StartUntil(_leaderboard.EndTime, ShowTime, _leaderboard.RefreshLeaderboardState);
    }

    private void ShowTime(long seconds) => TimerText.Text = TimeFormat.GetTimerStringWithFormat(seconds, TimeFormatEnum.XDHXMM);

    private void OnScrollViewChanged(System.Numerics.Vector2 position)
    {
        // Scrolled can be raised many times; one event per opened screen is enough.
        if (_hasScrollTracked)
            return;

        _hasScrollTracked = true;
        SendTracking(GameTrackingConstants.TRACK_SCROLL);
    }

    private void SendTracking(string action)
    {
        BonusPuzzleTrack.Dialog(_handler.GetTrackP(), ScreenData?.StartSource ?? "", BonusPuzzleTrack.Leaderboard, action, _place);
        DialogTrack.Add(ScreenManager.GetCurrentScreen(), GameTrackingConstants.TRACK_LEADERBOARD, action);
    }
}
