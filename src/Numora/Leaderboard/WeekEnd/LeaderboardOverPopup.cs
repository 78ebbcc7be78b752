using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Numora.Constants;
using Numora.Grants.Boxes;
using Numora.Look;
using Numora.Look.Widgets;
using Numora.Screens;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Leaderboards;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Screens;
using Tolvane.Tracking;
using Tolvane.UI.Buttons;

namespace Numora.Leaderboard;

/// <summary>The result of a week: the player among his neighbours, his gift, and then the league that follows from it.</summary>
internal sealed class LeaderboardOverPopup : QuorrelPopup
{
    private const int TOTAL_PANELS_TO_DISPLAY = 4;
    private const string Source = "leaderboard";
    private const string Feature = "leaderboard_over";

    private IReadOnlyList<LeaderboardSingleRewardConfig> _rewards = [];
    private string _trackC = "";
    private int _rank;
    private bool _isTaken;

    /// <summary>Rows in a card, and what belongs to them.</summary>
    public CanvasGroup PlayerRankingsSection { get; set; } = null!;

    public Node Rows { get; set; } = null!;

    /// <summary>Takes the result, and then leaves the new league. It stays while one gives way to the other.</summary>
    public VelkoButton Button { get; set; } = null!;

    /// <summary>What the week has changed.</summary>
    public LeagueChange LeagueChange { get; set; } = null!;

    private static WeeklyBotLeaguesLeaderboardManager Leagues => DependencyProvider.Get<WeeklyBotLeaguesLeaderboardManager>();

    public override void Initialize(ZumScreenData? data)
    {
        _trackC = data is { StartSource.Length: > 0 } ? data.StartSource : "auto";
        var rows = Leagues.GetPendingRewards() ?? [];
        var player = rows.FirstOrDefault(row => row.IsCurrentPlayer);
        _rank = player?.Position ?? rows.Count;
        _rewards = player?.RewardsToShowOnPanel ?? [];
        LeagueChange.Prepare(Leagues.GetCurrentLeagueIndex(), Leagues.GetLeagueAfter(_rank));
        LeaderboardOverLayout.AddRows(Rows, [.. Neighbours(rows, _rank - 1)]);
        Button.Label().SetText(_rewards.Count > 0 ? "Claim" : "Continue");
        SendTracking(GameTrackingConstants.TRACK_LB_RESULTS_1, TrackingConstants.TRACK_VIEW, LeagueChange.From);
        FireAnimTracking(TrackingConstants.TRACK_VIEW);
    }

    public override void PostShow()
    {
        if (_rewards.Count > 0)
            LeagueChange.Confetti.Play();
    }

    public void OnButtonClicked()
    {
        if (!_isTaken)
            Take();
        else if (!LeagueChange.IsOver)
            LeagueChange.Finish();
        else if (!IsClosing)
            Leave();
    }

    /// <summary>One row above the player where there is one, then those below him.</summary>
    internal static IEnumerable<LeaderboardPanelData> Neighbours(IReadOnlyList<LeaderboardPanelData> rows, int player) =>
        rows.Skip(Math.Max(0, Math.Min(player - 1, rows.Count - TOTAL_PANELS_TO_DISPLAY))).Take(TOTAL_PANELS_TO_DISPLAY);

    /// <summary>All is given before anything is shown, and in one go with the new league: neither a second tap nor a kill can double it.</summary>
    private void Take()
    {
        _isTaken = true;
        DependencyProvider.Get<SignalBus>().Fire(default(WeeklyBotLeaderboardPendingRewardsGrantedSignal));
        var items = _rewards.Select(reward => new InventoryGrantItem(reward.Quantity, reward.Item)).ToList();
        foreach (var item in items)
            DependencyProvider.Get<InventoryManager>().AddToInventory(item, Source);
        DependencyProvider.Get<CommonDataHandler>().SaveAllFileData().FireAndForgetSafeAsync(Dudodu.Instance);
        SendTracking(
            GameTrackingConstants.TRACK_LB_RESULTS_1,
            items.Count > 0 ? TrackingConstants.TRACK_CLAIM : GameTrackingConstants.TRACK_CONTINUE,
            LeagueChange.From);
        if (items.Count == 0)
            OnLeaderboardCompleted();
        else
            ScreenManager.OpenPopup<MysteryBoxGrantPopup>(new MysteryBoxGrantPopupData(BoxOf(_rank), Feature, items, 0)
            {
                OnCloseCallback = OnLeaderboardCompleted,
            });
    }

    private void Leave()
    {
        SendTracking(GameTrackingConstants.TRACK_LB_RESULTS_2, GameTrackingConstants.TRACK_CONTINUE, LeagueChange.To);
        SendTracking(GameTrackingConstants.TRACK_LB_RESULTS_2, TrackingConstants.TRACK_CLOSE, LeagueChange.To);
        FireAnimTracking(TrackingConstants.TRACK_CLOSE);
        Close(ScreenAnimationType.None);
    }

    private static MysteryBoxType BoxOf(int rank) => rank switch
    {
        1 => MysteryBoxType.RedMysteryBox,
        2 => MysteryBoxType.BlueMysteryBox,
        3 => MysteryBoxType.GreenMysteryBox,
        _ => MysteryBoxType.OrangeMysteryBox,
    };

    private static void FireAnimTracking(string action) =>
        DialogTrack.Add(o: GameTrackingConstants.TRACK_LEVEL_COMPLETE_ANIM, f: action);

    private void OnLeaderboardCompleted()
    {
        if (!this.Alive())
            return;
        SendTracking(GameTrackingConstants.TRACK_LB_RESULTS_2, TrackingConstants.TRACK_VIEW, LeagueChange.To);
        FireAnimTracking(TrackingConstants.TRACK_VIEW);
        Button.Label().SetText("Continue");
        Tween.Alpha(PlayerRankingsSection, 0, Theme.Style.Motion.PopupOut).OnComplete(ShowLeague);
    }

    /// <summary>Only when the rows and their badge are gone: two badges at once would be one too many.</summary>
    private void ShowLeague()
    {
        PlayerRankingsSection.Node.SetActive(false);
        LeagueChange.Play(() => FireAnimTracking(TrackingConstants.TRACK_COMPLETE)).FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
    }

    private void SendTracking(string o, string f, int league)
    {
        DialogTrack.Add(_trackC, o, f, $"{_rank}", $"{league}");
        DialogTrack.Add(ScreenManager.GetCurrentScreen(), GameTrackingConstants.TRACK_LEADERBOARD);
    }
}
