/*
 * Checks the record that the family's games share, as this game takes it in and hands it back.
 * FamilyRun plays the surroundings: a test feeds it an answer through Receive, raises the pause
 * event and reads what lands in its Shared list. An unsound answer must lead to a new record,
 * while a sound one must come back with its foreign members intact. The pause goes through a
 * static delegate, so the FamilyRun has to exist before Pause is called.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tolvane.Core;

namespace Tolvane.Tests.CrossPromotion;

public sealed class SharedRecordTests : IDisposable
{
    private readonly FamilyRun _family = new();

    [Theory]
    [InlineData("{}")]
    [InlineData("""{"crossPromotionData":null,"lastUpdate":5}""")]
    [InlineData("""{"crossPromotionData":{"allGamesData":null,"CrossPromoProgressData":{}}}""")]
    [InlineData("""{"crossPromotionData":{"allGamesData":"nonsense"}}""")]
    [InlineData("no record at all")]
    public void Without_a_sound_record_the_game_begins_one(string answer)
    {
        _family.Receive(answer);
        var record = HandBack();
        Assert.Equal((_family.User.UserId, "qiv"), ((string?)record["crossPromoId"], (string?)record["gameId"]));
        Assert.Equal(_family.User.GamePlayerId, (string?)record.SelectToken("allGamesData.qiv.gamePlayerId"));
        Assert.Equal("{}", record.SelectToken("CrossPromoProgressData.adwall.adwallData")!.ToString());
        Assert.Equal(_family.User.UserId, _family.User.CrossPromoId);
    }

    [Fact]
    public void The_id_of_the_others_wins_and_what_they_know_survives()
    {
        // Members such as "mood", "race", "x" and "y" are there to be carried through. The date
        // has an offset so that any parsing and rewriting on the way would show as a changed text.
        const string theirs = """
            {"new":[1,null],"crossPromoId":"family","allGamesData":{"knots":{"packageId":"knots","mood":"2026-01-02T03:04:05+02:00","gameData":{"level":7}}},
            "CrossPromoProgressData":{"race":{"a":1},"adwall":{"x":1,"adwallData":{"qiv":{"questStatus":4,"rewards":[{"reward":{"quantity":5,"item":"gem"}}],"donorGame":"knots","y":2}}}}}
            """;
        _family.Receive($$"""{"crossPromotionData":{{theirs}}}""");

        var back = HandBack();
        Assert.Equal("family", _family.User.CrossPromoId);
        Assert.Contains("xpromo xpromo_id family", _family.Rows);
        ((JObject)back["allGamesData"]!).Remove("qiv");
        // The game adds its own "qiv" entry and its gameId, which theirs lacks, so both go before
        // the comparison.
        back.Remove("gameId");
        Assert.Equal(Sorted(Read(theirs)), Sorted(back));
    }

    [Fact]
    public void A_record_is_handed_back_once_for_each_time_it_came()
    {
        // No record has come yet, so this pause must share nothing; of the two after Receive only
        // the first may.
        Pause(true);
        _family.Receive("{}");
        Pause(true);
        Pause(true);
        Assert.Single(_family.Shared);
        Pause(false);
        Assert.Equal(2, _family.Asked);
    }

    public void Dispose() => _family.Dispose();

    private static void Pause(bool paused) => BootDependencyEvents.OnApplicationPauseEvent!(paused);

    private JObject HandBack()
    {
        // Assert.Single below accepts one shared record in the whole run, so a test can call this
        // only once.
        Pause(true);
        return Read(Assert.Single(_family.Shared));
    }

    /// <summary>
    /// By default Json.NET turns text that looks like a date into a date token, which would hide or
    /// cause differences.
    /// </summary>
    private static JObject Read(string text) =>
        JObject.Load(new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None });

    /// <summary>The order of members means nothing; zeros that a record lacks are its defaults.</summary>
    private static string Sorted(JToken token) => token switch
    {
        JObject members => $"{{{string.Join(',', members.Properties()
            .Where(member => member.Name != "createdAt")
            .OrderBy(member => member.Name, StringComparer.Ordinal)
            .Select(member => $"{member.Name}:{Sorted(member.Value)}"))}}}",
        JArray list => $"[{string.Join(',', list.Select(Sorted))}]",
        _ => token.ToString(Formatting.None),
    };
}
