/*
 * Checks the wall that recommends other games: when it opens, which games it offers, what a click
 * does and how downloaded details are filtered. FamilyRun starts the managers and stands in for
 * the device and for the exchange of the shared record. A test usually opens the wall first, then
 * feeds in a record, a click or a list of games, and reads the wall, the saved progress or the
 * tracking rows. Two tests work without opening it, on the parser of game details and on the
 * preloading of films.
 */
using Engine.Hosting;
using Newtonsoft.Json.Linq;
using Tolvane.Common;
using Tolvane.CrossPromotion.Data;
using Tolvane.CrossPromotion.Films;
using Tolvane.Network.Local;

namespace Tolvane.Tests.CrossPromotion;

public sealed class AdwallManagerTests : IDisposable
{
    private readonly FamilyRun _family = new();

    [Fact]
    public void The_wall_opens_also_when_the_record_comes_last()
    {
        _family.Game.Advance(1);
        // Waits for two finished downloads, so that the shared record is the only thing still
        // missing when the wall is found inactive.
        _family.Game.Wait(() => _family.Game.Reports.All().Count(line => line.Contains("successfully downloaded")) >= 2);
        Assert.False(_family.Wall.IsAdwallActive());

        _family.Open();
        Assert.Equal(["lanterns", "knots", "pebbles"], _family.Wall.GetAdwallGamesWithPriorities());
        Assert.False(_family.Wall.IsFeatureUnlocked);
        // Being active and being unlocked are separate: the wall already lists games, but unlocks
        // only once the clock has moved on, here by three days.
        _family.Game.Time.Advance(3 * 86400);
        Assert.True(_family.Wall.IsFeatureUnlocked);
    }

    [Theory]
    [InlineData(QuestStatus.NotStarted, false, QuestStatus.NotStarted, true)]
    [InlineData(QuestStatus.NotStarted, true, QuestStatus.CompletedBeforeStart, false)]
    [InlineData(QuestStatus.Started, false, QuestStatus.Started, true)]
    [InlineData(QuestStatus.Started, true, QuestStatus.Completed, false)]
    [InlineData(QuestStatus.Completed, false, QuestStatus.Completed, false)]
    [InlineData(QuestStatus.Claimed, true, QuestStatus.Claimed, false)]
    public void An_installed_game_is_noticed_and_not_offered_again(QuestStatus before, bool isInstalled, QuestStatus after, bool isOffered)
    {
        _family.Open();
        if (isInstalled)
            _family.Device.Installed.Add("knots");
        // FamilyRun has already initialized this once, before knots was installed, so it is done
        // again with the new device state.
        CommonUtil.Initialize();

        // The status travels as its number. The donor x and the id u return in the tracking row
        // that is checked at the end.
        var state = new JObject { ["questStatus"] = (int)before, ["donorGame"] = "x" };
        var walls = new JObject { ["adwall"] = new JObject { ["adwallData"] = new JObject { ["knots"] = state } } };
        var record = new JObject { ["crossPromoId"] = "u", ["CrossPromoProgressData"] = walls };
        _family.Receive(new JObject { ["crossPromotionData"] = record }.ToString());

        var states = _family.Manager.GetCrossPromotionProgress()!.CrossPromoProgressData!.AdwallData!.AdwallDict!;
        Assert.Equal((after, isOffered), (states["knots"].QuestStatus, _family.Wall.GetAdwallGamesWithPriorities().Contains("knots")));
        // Only the step from Started to Completed writes an install row. A game that was there
        // before the start becomes CompletedBeforeStart and leaves none.
        Assert.Equal(before != after && after == QuestStatus.Completed, _family.Rows.Contains("xpromo xpromo_install u x adwall"));
    }

    [Fact]
    public void Who_follows_a_recommendation_is_remembered_and_sent_to_the_games_page()
    {
        _family.Open();
        // The tuple is evaluated from left to right. Pebbles is on the wall too, but its click is
        // refused and opens no page.
        Assert.Equal((true, false), (_family.Wall.OnClickAdwallGame("lanterns"), _family.Wall.OnClickAdwallGame("pebbles")));
        var state = _family.Manager.GetCrossPromotionProgress()!.CrossPromoProgressData!.AdwallData!.AdwallDict!["lanterns"];
        // The donor is the id of the running game, which FamilyRun sets to qiv.
        Assert.Equal((QuestStatus.Started, "qiv"), (state.QuestStatus, state.DonorGame));
        Assert.Equal(["https://example.com/lantern-lines"], ((NoDesktop)_family.Game.Host.Desktop).OpenedAddresses);
    }

    [Theory]
    [InlineData("knots", "https://a.example/x.png", true)]
    [InlineData("../x", "https://a.example/x.png", false)]
    [InlineData("..", "https://a.example/x.png", false)]
    [InlineData("a/b", "https://a.example/x.png", false)]
    [InlineData("", "https://a.example/x.png", false)]
    [InlineData("knots", "http://a.example/x.png", false)]
    [InlineData("knots", "file:///etc/passwd", false)]
    public void Games_with_unsafe_names_or_addresses_are_left_out(string id, string address, bool isKept)
    {
        // The id and all three pictures vary with the row, and one bad value drops the whole game.
        // The film address is not https in any row, which only blanks it, and the null entry is
        // skipped.
        var details = GameDetails.Read(
            $$$"""{"games":{"{{{id}}}":{"assets":{"gameIcon":"{{{address}}}","carouselPhone":"{{{address}}}","carouselTablet":"{{{address}}}","videoLink":"http://a.example"}},"none":null}}""");
        // Kept games show as one empty film address, dropped ones as an empty list.
        Assert.Equal(isKept ? [""] : [], details.Games.Values.Select(game => game.Assets.VideoLink));
    }

    [Fact]
    public void A_list_without_end_fills_the_wall_once()
    {
        _family.Open();
        var picture = LocalBackend.Url("none.png");
        var assets = new JObject { ["gameIcon"] = picture, ["carouselPhone"] = picture, ["carouselTablet"] = picture };
        var ids = Enumerable.Range(0, 5000).Select(number => $"game{number}").ToList();
        var games = new JObject(ids.Select(id => new JProperty(id, new JObject { ["assets"] = assets })));
        var details = GameDetails.Read(new JObject { ["games"] = games }.ToString());
        // Each id stands three times in a row, so 15000 priorities must shrink to different games.
        var wall = new AdwallFeature { Priorities = [.. ids.SelectMany(id => Enumerable.Repeat(id, 3))] };
        // Calls the activation callback directly, which puts the made-up list in place of the
        // downloaded one.
        _family.Manager.OnCrossPromoActivated!(details, new CrossPromoQuestData { Features = new XpromoFeatures { Adwall = wall } });
        // Reading stops at 50 of the 5000 games, and the wall shows the first ten ids, each once.
        Assert.Equal(50, details.Games.Count);
        Assert.Equal(ids.Take(10), _family.Wall.GetAdwallGamesWithPriorities());
    }

    [Fact]
    public void A_film_that_does_not_come_is_asked_for_four_times()
    {
        // The address ends in a picture's name and yields no playable film, so each attempt fails.
        AdwallVideoPreloader.Preload("knots", LocalBackend.Url("Xpromo/knots/phone.png").AbsoluteUri);
        var preloader = AdwallVideoPreloader.Find("knots")!;
        _family.Game.Wait(() => preloader.HasFailed);
        var lines = _family.Game.Reports.All();
        // Three retries after the first attempt make four requests, and giving up is logged once.
        Assert.Equal(3, lines.Count(line => line.Contains("Retrying video preload")));
        Assert.Single(lines, line => line.Contains("Failed to preload video after 3 retries for knots"));
        Assert.Null(AdwallVideoPreloader.Find("lanterns"));
    }

    public void Dispose() => _family.Dispose();
}
