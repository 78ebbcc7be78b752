namespace Tolvane.Leaderboards.Weekly;

/// <summary>The weekly leaderboard with leagues: the best of a week climb one, the last fall one.</summary>
public sealed class WeeklyBotLeaguesLeaderboardManager() : WeeklyBotLeaderboardManager(null)
{
    private IReadOnlyList<LeaguesConfig> _leagues = [];

    private LeaguesConfig CurrentLeague => _leagues[GetCurrentLeagueIndex()];

    private int TotalPlayers => CurrentLeaderboard?.TotalPlayers ?? 0;

    public override BotLeaderboardAsset? GetAsset()
    {
        var asset = Assets.LoadConfigAssetAsync<WeeklyBotLeaguesLeaderboardAsset>();
        _leagues = asset?.LeaguesConfig ?? [];
        return asset;
    }

    /// <summary>0 for the lowest league.</summary>
    public int GetCurrentLeagueIndex() => ClampLeague(Record.CurrentLeagueIndex);

    public string GetCurrentLeagueName() => CurrentLeague.LeagueName;

    public string GetLeagueNameByIndex(int index) => _leagues[index].LeagueName;

    /// <summary>The last place that climbs, from 1; 0 where there is nothing above. Only with a leaderboard.</summary>
    public int GetRankForPromotion() => RankAt(CurrentLeague.PromotionPercentage);

    /// <summary>The last place that stays. Only with a leaderboard.</summary>
    public int GetRankForDemotion() => RankAt(CurrentLeague.DemotionPercentage);

    /// <summary>The league in which a place of the present week leaves the player.</summary>
    /// <param name="rank">From 1.</param>
    public int GetLeagueAfter(int rank)
    {
        var step = rank <= GetRankForPromotion() ? 1 : rank > GetRankForDemotion() ? -1 : 0;
        return ClampLeague(GetCurrentLeagueIndex() + step);
    }

    /// <summary>From the last rows, which the player was shown.</summary>
    protected override void AssignLeague()
    {
        if (Record.PendingRewards?.Find(row => row.IsCurrentPlayer) is { } player)
            Change(record => record.CurrentLeagueIndex = GetLeagueAfter(player.Position));
    }

    private int ClampLeague(int index) => Math.Clamp(index, 0, Math.Max(0, _leagues.Count - 1));

    private int RankAt(int percentage) => TotalPlayers - TotalPlayers * percentage / 100;
}
