using Engine.Hosting.Headless;
using Newtonsoft.Json.Linq;
using Playtest;

namespace Numora.Tests.Boot;

/// <summary>What an installation knows of itself after it was started twice on its first day and once two days later.</summary>
public sealed class ThreeStartsTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("numora-starts-").FullName;

    [Fact]
    public void Ids_stay_days_are_counted_and_events_are_told_once()
    {
        var first = Play("2026-03-05T12:00:00+00:00");
        Play("2026-03-05T18:00:00+00:00");
        var third = Play("2026-03-07T09:00:00+00:00");

        Assert.NotEmpty((string)first["ui"]!);
        Assert.Equal((first["ui"], first["gpi"], first["ct"]), (third["ui"], third["gpi"], third["ct"]));
        var metrics = Read("periodicData.dat");
        Assert.Equal("""{"0":[1,1],"2":[1]}""", metrics["data"]!["Day"]!["SessionCount"]!["tv"]!.ToString(Newtonsoft.Json.Formatting.None));
        Assert.Equal((3, 2), ((int)metrics["sn"]!, (int)metrics["dn"]!));

        // The first two are called while the game still starts, long before anybody could send them.
        string[] events = ["loading", "post_loading", "retained_2", "played_days_2"];
        Assert.Equal(events.Order(), Read("in_app_events.dat")["ltes"]!.Select(name => (string)name!).Order());
        var told = File.ReadAllLines(Path.Combine(_folder, "logs", "attribution", "events.log"));
        Assert.All(events, name => Assert.Single(told, line => line.EndsWith($" {name}", StringComparison.Ordinal)));
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>Answers what is known of the player afterwards.</summary>
    private JObject Play(string start)
    {
        using var game = new HeadlessGame(
            new HeadlessOptions { Start = DateTimeOffset.Parse(start), DataFolder = _folder, Size = new(118, 256) });
        game.StartNumora();
        game.Advance(20);
        game.Quit();
        game.Errors.ThrowIfAny();
        return Read("userData.txt");
    }

    private JObject Read(string file) => JObject.Parse(File.ReadAllText(Path.Combine(_folder, "saves", file)));
}
