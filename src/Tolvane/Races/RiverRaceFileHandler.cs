using Tolvane.Data;

namespace Tolvane.Races;

public sealed class RiverRaceFileHandler() : FileHandler<RaceDataObjectV2>("river_race_data.txt")
{
    public RaceDataObjectV2 RiverRaceData => DataModifier;

    public PlayerData? Find(int key) => RiverRaceData.RankList.Find(pair => pair.Key == key).Value;

    /// <summary>The participant moves to the end of the list: of two with equal progress the earlier one leads.</summary>
    public void PutLast(int key, PlayerData data) =>
        Change(race => race.RankList = [.. race.RankList.Where(pair => pair.Key != key), new(key, data)]);

    public void SetPlayerRank(int key, int rank) => Change(race => race.RankList =
        [.. race.RankList.Select(pair => pair.Key == key ? new(key, pair.Value with { PlayerRank = rank }) : pair)]);
}
