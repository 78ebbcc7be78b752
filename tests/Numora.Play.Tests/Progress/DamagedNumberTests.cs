/*
 * Checks that saved or configured numbers outside their sensible range are replaced while a record
 * is read. Each case builds JSON with a single key, reads it into the record type, writes the
 * record back to JSON and compares the same key.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Numora.Board;
using Numora.Duels;
using Numora.Economy;
using Tolvane.Leaderboards;
using Tolvane.Quests.Saving;
using Tolvane.Races;

namespace Numora.Tests.Progress;

/// <summary>Each of these numbers has once filled the memory, shown an empty board or closed a feature for good.</summary>
public sealed class DamagedNumberTests
{
    [Theory]
    [InlineData(typeof(PlayerProgressDataObject), "rli", -1, 0)]
    [InlineData(typeof(StoreRefillingW2ERuntimeObject), "total_count", int.MaxValue, 10)]
    [InlineData(typeof(BattleModeDataObject), "cl", int.MaxValue, (int)BattleModeLeague.EternalMaster)]
    [InlineData(typeof(SingleQuestData), "qti", -1, 0)]
    [InlineData(typeof(BotLeaderboardConfig), "nearestMultipleRangeMin", -1, 1)]
    [InlineData(typeof(RaceDataObjectV2), "target", 0, 2)]
    public void A_number_that_makes_no_sense_does_no_harm(Type record, string key, int damaged, int held)
    {
        var read = JsonConvert.DeserializeObject(new JObject { [key] = damaged }.ToString(), record)!;
        // Reading through JSON again needs no access to the member behind the key: a "target" of 0
        // goes in and 2 comes out.
        Assert.Equal(held, (int)JObject.FromObject(read)[key]!);
    }
}
