/*
 * Runs the remote configuration manager against a local server and checks which value wins:
 * shipped, stored, fetched, for a country or set by a super user. Start calls Begin, which binds
 * the needed services and begins Initialize, and then Finish, which steps frames until that task
 * is done. Tests change _document between starts to change what the server answers; null makes it
 * fail with status 500. The service settings are static, so Dispose puts fresh ones back.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tolvane.Config.Remote;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Network;
using Tolvane.Players;
using Tolvane.Tests.Data;
using Tolvane.Tests.Network;
using Tolvane.Timing;

namespace Tolvane.Tests.Config;

public sealed class RemoteConfigManagerTests : IDisposable
{
    /// <summary>
    /// Entries ending in _DE apply to that country, and race exists only in that form. The number
    /// is no object and noVersion lacks its version, so both are damaged.
    /// </summary>
    private const string Document = """
        {
          "quiz": {"var":1,"ver":3,"unlock":21,"date":"2026-01-01T00:00:00Z"}, "quiz_DE": {"var":2,"ver":4,"unlock":5},
          "race_DE": {"var":5,"ver":1}, "number": 7, "noVersion": {"var":1}
        }
        """;

    private readonly SaveRun _run = new();
    private string? _document = Document;
    private HttpServer? _server;
    private RemoteConfigManager? _last;

    [Fact]
    public void The_country_overrides_and_a_damaged_entry_is_left_out()
    {
        var config = Start("DE");

        // The plain name leads to the German entry, even for race, which has no general one.
        Assert.Equal((2, 2, 5), (config.GetExperimentVariant("quiz"), config.GetExperimentVariant("quiz_DE"), config.GetExperimentVariant("race")));
        Assert.Equal(("", 0, ""), (config.GetRuntimeValue("number"), config.GetExperimentVariant("noVersion"), config.GetRuntimeValue("absent")));
        // Unlock is 5 from the German entry, not 21, and the missing name keeps its initial value.
        Assert.Equal((5, 2, "none"), config.GetRemoteConfigData<Quiz>("quiz") is var quiz ? (quiz.Unlock, quiz.Variant, quiz.Name) : default);
        // Another key with the same type gives back the object already built for that type.
        Assert.Same(quiz, config.GetRemoteConfigData<Quiz>("race"));
        Assert.Contains("Missing required property 'version'.", _run.Game.Reports.Exceptions());
    }

    [Fact]
    public void A_newer_document_waits_for_the_next_start()
    {
        var config = Start("US");
        _document = """{"quiz":{"var":9,"ver":9}}""";
        config.FetchRemoteConfig();
        // The fetch ends at an unknown time, so each look pauses the game to have it save.
        // Document contains no 9.
        _run.Game.Wait(() => { _run.Pause(); return SaveRun.ReadNow(SaveRun.PathOf("remoteConfig.txt")).Contains("9"); });

        Assert.Equal(1, config.GetExperimentVariant("quiz"));
        // Json.NET can turn such a text into a date and print it differently; it has to survive
        // unchanged.
        Assert.Equal("2026-01-01T00:00:00Z", (string?)JsonConvert.DeserializeObject<Quiz>(config.GetRuntimeValue("quiz"))!.Date);

        config.Dispose();
        // The server now fails, so the 9 can only come from what was stored.
        _document = null;
        Assert.Equal(9, Start("US").GetExperimentVariant("quiz"));
    }

    [Fact]
    public void A_super_user_replaces_entries_and_a_slip_in_one_spoils_no_other()
    {
        var user = new UserDataHandler();
        _run.Game.Wait(user.Initialize());
        user.IsSuperUser = true;
        // Written before the cheats start, since they load it then. Each entry is JSON inside a
        // JSON string; one is broken and one names nothing that was fetched.
        File.WriteAllBytes(SaveRun.PathOf("runtimeCheats.dat"), """{"rc":{"quiz":"{\"var\":7,\"ver\":1}","race_DE":"{slip","gone":"{\"var\":1,\"ver\":1}"}}"""u8);
        var cheats = new RuntimeCheatsManager().With(user);
        _run.Game.Wait(cheats.Initialize());

        var config = Start("US", cheats: cheats);

        // The broken override leaves the fetched 5 in force.
        Assert.Equal((7, 5), (config.GetExperimentVariant("quiz"), config.GetExperimentVariant("race_DE")));
        // The replaced entry stays available with its fetched variant.
        Assert.Equal(1, cheats.OgRemoteConfigs["quiz"].Variant);
        Assert.Equal(["quiz", "race_DE"], cheats.GetCheatedRemoteConfigs().Keys);
    }

    [Theory]
    [InlineData("5", "7", "7")]
    [InlineData("5", "many", null)]
    [InlineData("true", "False", "false")]
    [InlineData("[1]", "[2,3]", "[2,3]")]
    [InlineData("[1]", "{}", null)]
    [InlineData("{}", """{"a":"2026-01-01T00:00:00Z"}""", """{"a":"2026-01-01T00:00:00Z"}""")]
    [InlineData("\"2026-01-01T00:00:00Z\"", "2026-02-01T00:00:00Z", "\"2026-02-01T00:00:00Z\"")]
    [InlineData("\"5\"", "[1", "\"[1\"")]
    public void An_override_becomes_what_the_fetched_value_is(string fetched, string text, string? restored)
    {
        // The kind of the fetched value decides: "many" is no number and {} no list, so both give
        // null, while a string takes any text, even "[1". The unknown key x ends up in Parameters.
        var entry = JsonConvert.DeserializeObject<RemoteConfigObject>($$"""{"var":1,"ver":1,"x":{{fetched}}}""")!;

        Assert.Equal(restored, OverrideShape.Restore(text, entry.Parameters["x"])?.ToString(Formatting.None));
    }

    [Fact]
    public void Without_any_answer_the_start_goes_on_with_what_ships_and_says_so()
    {
        _document = null;
        var config = Begin("US", out var start);
        // The failed request is reported while the start is still pending; it ends only when
        // Finish moves the frames on.
        _run.Game.Wait(() => _run.Game.Reports.Exceptions().Length > 0);
        Assert.False(start.IsCompleted);

        Finish(start);
        Assert.True(config.HasNoAnswer);
        Assert.NotEmpty(config.GetRuntimeValue("pu_prompt_runtime"));
    }

    [Fact]
    public void The_shipped_document_holds_an_entry_for_every_feature()
    {
        ServiceSettings.Current = new ServiceSettings();
        var shipped = JObject.Parse(File.ReadAllText(Path.Combine(_run.Game.Host.ContentFolder, "settings", "remote-configuration.json")));

        var config = Start("US", useServer: false);

        // Without a server the values come from the shipped file, so an entry that cannot be read
        // would show up as an empty text.
        Assert.All(shipped.Properties(), entry => Assert.NotEmpty(config.GetRuntimeValue(entry.Name)));
        Assert.Empty(_run.Game.Reports.Exceptions());
    }

    public void Dispose()
    {
        ServiceSettings.Current = new ServiceSettings();
        _server?.Dispose();
        _last?.Dispose();
        _run.Dispose();
    }

    private RemoteConfigManager Start(string country, bool useServer = true, RuntimeCheatsManager? cheats = null)
    {
        var config = Begin(country, out var start, useServer, cheats);
        Finish(start);
        return config;
    }

    private RemoteConfigManager Begin(string country, out Task start, bool useServer = true, RuntimeCheatsManager? cheats = null)
    {
        if (useServer)
        {
            // The document is looked up at each request, and one server serves all starts of a
            // test.
            _server ??= new HttpServer(_ => _document == null ? HttpServer.Reply(500) : HttpServer.Reply(200, _document));
            ServiceSettings.Current = new ServiceSettings { RemoteConfiguration = _server.Url };
        }

        // Bound only at the first start of a test. A later start keeps this device, so its country
        // argument has no effect.
        if (DependencyProvider.TryGetInstance<DeviceDetails>() == null)
        {
            DependencyProvider.BindInstance(new UserDataHandler());
            DependencyProvider.BindInstance<TimeManager>(new Ticking());
            var device = DependencyProvider.BindInstance(new DeviceDetails());
            _run.Game.Wait(device.Initialize());
            device.SetCountryCode(country);
        }

        // The data manager of the former start has to go, or the new manager would meet it.
        if (DependencyProvider.TryGetInstance<RemoteConfigDataManager>() is { } former)
            DependencyProvider.UnBindInstance(former);
        var config = new RemoteConfigManager().With(cheats ?? new RuntimeCheatsManager().With(), new GameCallbacksHandler(new SilentGame()) { IsInitComplete = true });
        start = config.Initialize();
        return _last = config;
    }

    /// <summary>Both clocks go on: the server answers in real time, the manager waits in frames.</summary>
    private void Finish(Task start) => _run.Game.Wait(() =>
    {
        _run.Game.Frame(0.01);
        return start.IsCompleted;
    });

    private sealed class Quiz : BaseRuntime
    {
        [JsonProperty("unlock")]
        public int Unlock { get; set; } = 1;

        [JsonProperty("name")]
        public string Name { get; set; } = "none";

        [JsonProperty("date")]
        public string? Date { get; set; }
    }
}
