using Engine.Scene;
using Numora.Grants;
using Numora.Leaderboard;
using Numora.Look.Painters;
using Numora.Screens.Features;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Grants;
using Tolvane.Leaderboards;
using Tolvane.Screens;
using Tolvane.Timing;

namespace Numora.BonusPuzzle.Standings;

/// <summary>How far the gems of a run carry the player. Where the day ends meanwhile, its reward is given here.</summary>
internal sealed class BonusPuzzleGameOverLeaderBoardPopup : BaseClimbPopup
{
    /// <summary>So many seconds before the end of the day a tap does not close the popup any more: the reward is about to come.</summary>
    private const int LastSeconds = 2;

    private readonly ButtonCountdown _countdown = new();
    private bool _hasDayEnded;

    protected override RaisedPart LiftedPart => DayRows.LiftedPart;

    protected override RaisedPart LandedPart => DayRows.OwnPart;

    protected override bool CanClose => SecondsLeft is < 0 or >= LastSeconds;

    /// <summary>The end of the day is told a moment after it has come, and its reward then closes the popup.</summary>
    protected override bool ClosesByItself => !_hasDayEnded && Math.Abs(SecondsLeft) >= LastSeconds;

    private double SecondsLeft => CommonUtil.GetSecondsUntil(Data.End);

    private static BonusPuzzleLeaderboardManager Leaderboard => DependencyProvider.Get<BonusPuzzleLeaderboardManager>();

    public override void Initialize(ZumScreenData? data)
    {
        base.Initialize(data);
        DependencyProvider.Get<SignalBus>().Register<BonusPuzzleLeaderboardEnded>(OnLeaderboardEnded);
        TimerText.Node.Parent!.SetActive(SecondsLeft > 0);
        if (SecondsLeft > 0)
            _countdown.StartUntil(Data.End, ShowTime, Leaderboard.RefreshLeaderboardState);
    }

    public override void DoBeforeClose()
    {
        _countdown.Stop();
        DependencyProvider.Get<SignalBus>().Unregister<BonusPuzzleLeaderboardEnded>(OnLeaderboardEnded);
        TrackResult(BonusPuzzleTrack.Close);
        base.DoBeforeClose();
    }

    protected override Dictionary<string, Node> Fill(IReadOnlyList<LeaderboardPanelData> rows) => DayRows.Fill(List, rows, RankRows.FarBeside);

    protected override void SendTracking(string action) => BonusPuzzleTrack.Dialog(
        DependencyProvider.Get<BonusPuzzleHandler>().GetTrackP(),
        Data.HostScreen,
        BonusPuzzleTrack.Leaderboard,
        action,
        $"{New.Position}_{Old.Position - New.Position}");

    private void ShowTime(long seconds) => TimerText.Text = TimeFormat.GetTimerStringWithFormat(seconds, TimeFormatEnum.XDHXMM);

    private void TrackResult(string action) =>
        BonusPuzzleTrack.Dialog("", Data.HostScreen, BonusPuzzleTrack.Results, action, $"{New.Position}");

    private void OnLeaderboardEnded(BonusPuzzleLeaderboardEnded signal)
    {
        _hasDayEnded = true;
        ShowReward().FireAndForgetSafeAsync(Dudodu.Instance);
    }

    private async Task ShowReward()
    {
        TrackResult(BonusPuzzleTrack.View);
        var grants = DependencyProvider.Get<BonusPuzzleHandler>().ClaimRewards();
        if (grants.Count > 0)
        {
            TrackResult(BonusPuzzleTrack.Claim);
            var opened = await ScreenManager.OpenPopupAsync<GenericGrantPopupWithCurrencyRefresh>(new GenericGrantPopupData(grants, 0));
            if (opened?.ScreenCloseCompletionSource is { } closed)
                await closed.Task;
        }

        TrackResult(BonusPuzzleTrack.Continue);
        Close(ScreenAnimationType.None);
    }
}
