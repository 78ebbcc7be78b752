using Numora.Board;
using Tolvane.Core;
using Tolvane.Leaderboards;
using Tolvane.Leaderboards.Weekly;
using Tolvane.Screens;

namespace Numora.Leaderboard;

/// <summary>The game's side of the weekly leagues: starts them, says how strong the others are, answers the screens.</summary>
internal sealed class LeaguesLeaderboardGameManager : BaseManager
{
    private const long BASE_LEADERBOARD_SCORE = 300;
    private const long BASE_LEADERBOARD_LEAGUE_INC_SCORE = 100;
    private const int LEADERBOARD_UNLOCK_LEVEL = 0;

    /// <summary>Minutes in which a usual player earns the score above.</summary>
    private const long Duration = 20;

    /// <summary>Below all rows: nothing was shown in this week yet.</summary>
    private const int NotShownYet = 200;

    private readonly LeaguesLeaderboardGameFileHandler _fileHandler = new();
    private readonly WeeklyBotLeaguesLeaderboardManager _leagues = new();

    public override List<Type> Dependencies { get; } = [typeof(SignalBus), typeof(PlayerProgressManager)];

    /// <summary>Index of the row at which the player was last shown.</summary>
    public int LastSeenRank
    {
        get => _fileHandler.LastRankSeen;
        set => _fileHandler.LastRankSeen = value;
    }

    /// <summary>Null where they could not start.</summary>
    private WeeklyBotLeaguesLeaderboardManager? Leagues => HasFailed ? null : _leagues;

    private LeaderboardPanelData? PendingRow => Leagues?.GetPendingRewards()?.FirstOrDefault(row => row.IsCurrentPlayer);

    public override async Task Initialize()
    {
        await _fileHandler.AsyncLoadDataAndRegisterHandler();
        Needed<SignalBus>().Register<WeeklyBotLeaderboardStarted>(OnWeekStarted);
        Needed<SignalBus>().Register<WeeklyBotLeaderboardEnded>(OnWeekEnded);
        await _leagues.Initialize();
        DependencyProvider.BindInstance(_leagues);
        TryUnlockLeaderboard();
    }

    public override void Dispose()
    {
        Needed<SignalBus>().Unregister<WeeklyBotLeaderboardStarted>(OnWeekStarted);
        Needed<SignalBus>().Unregister<WeeklyBotLeaderboardEnded>(OnWeekEnded);
        _fileHandler.Dispose();
    }

    public bool IsLeaderboardUnlocked() =>
        Needed<PlayerProgressManager>().TotalLevelsCompleted >= LEADERBOARD_UNLOCK_LEVEL && Leagues?.IsLeaderboardUnlocked() == true;

    /// <summary>A week is running.</summary>
    public bool CheckIfLeaderboardActive() => Leagues?.IsAnyLeaderboardActive() == true;

    public void TryUnlockLeaderboard()
    {
        if (Leagues?.IsLeaderboardUnlocked() != false)
            return;
        SetLeaderboardMetrics();
        Needed<SignalBus>().Fire(default(WeeklyBotLeaderboardLifetimeUnlockSignal));
    }

    /// <summary>The higher the league, the stronger the bots of the next week.</summary>
    public void SetLeaderboardMetrics() =>
        Needed<SignalBus>().Fire(new WeeklyBotLeaderboardUpdateMetricsSignal(GetLeaderboardScoreToUse(), Duration));

    public long GetLeaderboardScoreToUse() =>
        BASE_LEADERBOARD_LEAGUE_INC_SCORE * (Leagues?.GetCurrentLeagueIndex() ?? 0) + BASE_LEADERBOARD_SCORE;

    /// <summary>The week is over and its result waits for the player.</summary>
    public bool CanShowLeaderboardCompletePopup() => Leagues?.CurrentState == LeaderboardState.Rewards;

    public void TryShowLeaderboardComplete()
    {
        if (CanShowLeaderboardCompletePopup())
            ScreenManager.OpenPopup<LeaderboardOverPopup>();
    }

    /// <summary>From 1, which also stands for a player without a place.</summary>
    public int GetLeaderboardRank() => (PendingRow ?? GetCurrentPlayerPanels().Find(row => row.IsCurrentPlayer))?.Position ?? 1;

    /// <summary>A new list, best first; empty while no week runs.</summary>
    public List<LeaderboardPanelData> GetCurrentPlayerPanels() => Leagues?.GetCurrentPlayerPanels() ?? [];

    /// <summary>The result that waits comes with rewards.</summary>
    public bool WillPlayerReceiveReward() => PendingRow?.RewardsToShowOnPanel is { Count: > 0 };

    /// <summary>Counts stars at once, for the week that runs by now. Answers the rows from before.</summary>
    public List<LeaderboardPanelData> Earn(int stars)
    {
        Leagues?.RefreshLeaderboardState();
        var before = GetCurrentPlayerPanels();
        Needed<SignalBus>().Fire(new WeeklyBotLeaderboardIncrementPlayerScoreSignal(stars));
        return before;
    }

    private void OnWeekStarted(WeeklyBotLeaderboardStarted signal) => LastSeenRank = NotShownYet;

    private void OnWeekEnded(WeeklyBotLeaderboardEnded signal) => SetLeaderboardMetrics();
}
