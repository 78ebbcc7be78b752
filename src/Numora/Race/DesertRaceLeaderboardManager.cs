using Tolvane.Common;
using Tolvane.Profiles;
using Tolvane.Races;

namespace Numora.Race;

/// <summary>The runners of the race, the player's place among them, and when it is over.</summary>
internal sealed class DesertRaceLeaderboardManager(DesertRaceController race, DesertRaceManager memory) : RiverRaceLeaderboardManager
{
    public const int LastPlaceWithPrize = 3;

    /// <summary>With so many bots at the finish the race is over, and a player who is still on the way has lost.</summary>
    private const int FinishedBots = 3;

    /// <summary>Whether the race was decided when it was last looked at.</summary>
    public bool GameOver { get; private set; }

    /// <summary>The player has reached the finish, and a chest.</summary>
    public bool HasWon => GetPlayerScore() >= race.Target && GetPlayerRank() <= LastPlaceWithPrize;

    /// <summary>By the scores that have been shown.</summary>
    public IEnumerable<KeyValuePair<int, PlayerData>> Ranked => File.RiverRaceData.RankList.OrderByDescending(one => one.Value.PlayerProgress);

    private IEnumerable<int> Participants => Enumerable.Range(Player, Config.TotalRanks);

    public bool IsDesertRaceStartPopupCoolDownOver() => memory.IsDesertRaceStartPopupCoolDownOver();

    /// <summary>Unix seconds; 0 for never.</summary>
    public long GetDesertRaceStartPopupLastSeenTime() => memory.Data.DesertRaceStartPopupLastSeenTime;

    public void SetDesertRaceStartPopupLastSeenTime() =>
        memory.Change(data => data.DesertRaceStartPopupLastSeenTime = CommonUtil.GetCurrentTimestamp());

    public int GetPlayerScore() => GetPlayerData()?.PlayerProgress ?? 0;

    /// <summary>Null for a participant that has never run.</summary>
    public PlayerData? Find(int participant) => File.Find(participant);

    /// <summary>Everybody stands at the start. Until somebody moves, the chests stand before the first lanes.</summary>
    public void BeginAnew()
    {
        var lanes = GetBotsOrderList(isNewGame: true).Select(bot => bot.BotPosition).Prepend(Player);
        File.Change(data => data.RankList = [.. lanes.Select(key => KeyValuePair.Create(key, new PlayerData { PlayerRank = key }))]);
        GameOver = false;
    }

    /// <summary>Puts everybody at the start whom the file has lost.</summary>
    public void Complete()
    {
        foreach (var key in Participants.Where(key => Find(key) == null))
            File.PutLast(key, new PlayerData { PlayerRank = key });
    }

    /// <summary>By what the bots have done until now, shown or not. Of two with equal scores the one that was shown first leads.</summary>
    public override int GetPlayerRank()
    {
        if (GetPlayerData() == null)
            return 1;

        var scores = Ranked.Select(one => (one.Key, Score: one.Value.PlayerProgress)).ToList();
        foreach (var bot in Participants.Skip(1))
            Raise(scores, bot, (int)race.GetBotScore(bot));
        return 1 + scores.OrderByDescending(one => one.Score).ToList().FindIndex(one => one.Key == Player);
    }

    public override void CheckGameOver()
    {
        if (GetPlayerData() == null)
            return;

        var isDecided = GetPlayerScore() >= race.Target || race.FinishedBots >= FinishedBots;
        GameOver = isDecided || (GameOver && race is { RaceCurrentState: RaceStateEnum.InProgress, IsDesertRaceActive: false });
        if (race.RaceCurrentState == RaceStateEnum.InProgress && (isDecided || !race.IsDesertRaceActive))
            race.UpdateRaceState(RaceStateEnum.Rewards);
    }

    /// <summary>A level that comes after the decision is no step any more.</summary>
    public override void UpdatePlayerProgress(int count)
    {
        CheckGameOver();
        if (race.RaceCurrentState != RaceStateEnum.InProgress)
            return;

        base.UpdatePlayerProgress(count);
        race.UpdateTimesForBots();
    }

    /// <summary>A score that was shown never falls.</summary>
    public void UpdateDataList(int participant, int score)
    {
        if (Find(participant) is { } data && data.PlayerPreviousProgress < score)
            File.PutLast(participant, data with { PlayerProgress = score, PlayerPreviousProgress = score });
    }

    public void SetPlayerRank(int participant, int rank) => File.SetPlayerRank(participant, rank);

    /// <summary>The lanes of the bots from above.</summary>
    public List<DesertRaceBotInfo> GetBotsOrderList(bool isNewGame)
    {
        if (!isNewGame && memory.Data.BotsOrderList is { } saved && HasEachOnce(saved))
            return saved;

        var names = new ProfileNameGenerator();
        var bots = Participants.Skip(1).ToArray();
        Random.Shared.Shuffle(bots);
        memory.Change(data => data.BotsOrderList = [.. bots.Select(bot => new DesertRaceBotInfo(names.GetAlliterativeName(), bot))]);
        return memory.Data.BotsOrderList!;
    }

    private bool HasEachOnce(List<DesertRaceBotInfo> lanes) =>
        lanes.Select(lane => lane.BotPosition).Order().SequenceEqual(Enumerable.Range(1, Config.TotalRanks - 1));

    private static void Raise(List<(int Key, int Score)> scores, int bot, int score)
    {
        if (scores.Exists(one => one.Key == bot && one.Score >= score))
            return;

        scores.RemoveAll(one => one.Key == bot);
        scores.Add((bot, score));
    }
}
