using Tolvane.Assets;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Footer;

namespace Tolvane.Leaderboards.Weekly;

/// <summary>A leaderboard for every week. It is driven by its signals, and tells with signals when it begins and ends.</summary>
public class WeeklyBotLeaderboardManager(IFooterFeatureHandler? footerFeatureHandler = null)
    : BaseLeaderboardManager<
        WeeklyBotLeaderboardLifetimeUnlockSignal,
        WeeklyBotLeaderboardPendingRewardsGrantedSignal,
        WeeklyBotLeaderboardUpdateMetricsSignal,
        WeeklyBotLeaderboardIncrementPlayerScoreSignal>,
        IFooterFeature
{
    private readonly WeeklyBotLeaderboardFileHandler _fileHandler = new();
    private BotLeaderboardAsset? _asset;

    public virtual IFooterFeatureHandler FooterFeatureHandler { get; set; } = footerFeatureHandler ?? new WeeklyBotLeaderboardFooterHandler();

    public int CurrentLeaderboardId => Record.BotLeaderboardId;

    protected static AssetProvider Assets => DependencyProvider.Get<AssetProvider>();

    protected internal BotLeaderboardDataObject Record => _fileHandler.DataModifier;

    /// <summary>
    /// The clock was put back over the end of the last week: what is left would count as a whole one that the player has lost.
    /// Where that is more than a day, the clock had been ahead, and there is time to play.
    /// </summary>
    private bool IsEndAhead =>
        CurrentState == LeaderboardState.NotStarted && CommonUtil.GetSecondsUntil(Record.LastEnd) is >= 0 and <= CommonConstants.SECONDS_IN_DAY;

    public override async Task Initialize()
    {
        await _fileHandler.AsyncLoadDataAndRegisterHandler();
        _asset = GetAsset();
        SetDependencies(_fileHandler, new LeaderboardStateMachine(Record), _asset);
        await base.Initialize();
    }

    public override void Dispose()
    {
        base.Dispose();
        _fileHandler.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Null leaves the feature off.</summary>
    public virtual BotLeaderboardAsset? GetAsset() => Assets.LoadConfigAssetAsync<BotLeaderboardAsset>();

    public bool IsLeaderboardUnlocked() => CurrentState != LeaderboardState.Locked;

    public bool IsAnyLeaderboardActive()
    {
        var now = CommonUtil.GetCurrentTimeDateTime();
        return CurrentLeaderboard is { } current && current.Start < now && now < current.End;
    }

    /// <summary>The last rows of a week that is over, until its result was taken; otherwise null.</summary>
    public IReadOnlyList<LeaderboardPanelData>? GetPendingRewards() => Record.PendingRewards;

    public bool GetIsLeaderboardInfoPopupShown() => Record.LeaderboardInfoPopupShown;

    public void SetIsLeaderboardInfoPopupShown() => _fileHandler.Change(record => record.LeaderboardInfoPopupShown = true);

    /// <summary>Local time. Only with settings.</summary>
    public DateTime GetNextLeaderboardStart()
    {
        var next = LeaderboardConfigUtils.GetNextLeaderboard(_asset!.Config)!;
        return LeaderboardConfigUtils.GetNextOccurrence(next.StartTime, CommonUtil.GetCurrentTimeDateTime(), next.IsDailyLbEvent);
    }

    public long GetSecondsToNextLeaderboard() => (long)CommonUtil.GetSecondsUntil(GetNextLeaderboardStart());

    protected virtual void AssignLeague()
    {
    }

    protected void Change(Action<BotLeaderboardDataObject> change) => _fileHandler.Change(change);

    protected override bool IsFeatureEnabled() => _asset != null && CurrentState is not (null or LeaderboardState.Locked) && !IsEndAhead;

    protected override BaseBotLeaderBoard<WeeklyBotLeaderboardIncrementPlayerScoreSignal> Restore(
        LeaderboardInstanceDataObject lbDataCurrentLb, int lbDataBotLeaderboardId) =>
        WeeklyBotLeaderboard.Restore(lbDataCurrentLb, lbDataBotLeaderboardId);

    protected override void ChildOnSetCurrentMetrics(WeeklyBotLeaderboardUpdateMetricsSignal signal) => _fileHandler.Change(record =>
    {
        record.LastKnowDailyEngagementDuration = signal.Duration;
        record.ScoreForDuration = signal.Score;
    });

    protected override void OnUnlockedSuccessfully()
    {
        SignalBus.Fire(default(WeeklyBotLeaderboardLifetimeUnlockedSignal));
        ShowBadge();
    }

    protected override void OnLeaderboardCreated()
    {
        Record.LastEnd = EndTime;
        SignalBus.Fire(default(WeeklyBotLeaderboardStarted));
        ShowBadge();
    }

    protected override void FireLeaderBoardEnded()
    {
        SignalBus.Fire(new WeeklyBotLeaderboardPendingRewardsSetSignal(Record.PendingRewards ?? []));
        SignalBus.Fire(default(WeeklyBotLeaderboardEnded));
    }

    protected override void ChildOnPendingRewardsGranted(WeeklyBotLeaderboardPendingRewardsGrantedSignal signal) => AssignLeague();

    private static void ShowBadge() =>
        DependencyProvider.TryGetInstance<FooterManager>()?.SetJewelNotifState(typeof(WeeklyBotLeaderboardManager), true);
}
