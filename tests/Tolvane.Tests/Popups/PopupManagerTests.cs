/*
 * Tests which automatic popup comes at a location, how views are counted and kept, and how remote
 * rules alter the table. Each test fills the table in order of urgency, starts a manager on it and
 * asks for popups at one location. Game time is advanced by hand, because opening, closing and
 * being seen all take time. The record of views lives in a save file, which some tests write or
 * read directly.
 */
using Engine.Hosting;
using Newtonsoft.Json;
using Tolvane.Popups;
using Tolvane.Screens;
using Tolvane.Tests.Screens;

namespace Tolvane.Tests.Popups;

public sealed class PopupManagerTests : IDisposable
{
    private static readonly PopupLocation Opened = new(0, "TestOpened");

    private readonly ScreenRun _run = new();
    private readonly Table _table = new();

    public PopupManagerTests() => _run.Open<Home>();

    /// <summary>The first showing is at noon; the second pass comes so many seconds later.</summary>
    [Theory]
    [InlineData("{}", 0, true)]
    [InlineData("{ MaxLifetimeViews: 0 }", 0, false)]
    [InlineData("{ MaxLifetimeViews: 1 }", 100000, false)]
    [InlineData("{ MaxSessionViews: 1 }", 100000, false)]
    [InlineData("{ MaxDailyViews: 1 }", 43100, false)]
    [InlineData("{ MaxDailyViews: 1 }", 43300, true)]
    [InlineData("{ CooldownData: { CooldownType: 1, Cooldown: 3600 } }", 3580, false)]
    [InlineData("{ CooldownData: { CooldownType: 1, Cooldown: 3600 } }", 3600, true)]
    [InlineData("{ CooldownData: { CooldownType: 2, Cooldown: 1 } }", 43100, false)]
    [InlineData("{ CooldownData: { CooldownType: 2, Cooldown: 1 } }", 43300, true)]
    [InlineData("{ LimitInstallDays: 1 }", 0, false)]
    [InlineData("{ LimitMinSessionForDay: 1 }", 0, false)]
    public void A_popup_comes_again_when_its_rules_let_it(string rules, int secondsLater, bool comes)
    {
        var config = JsonConvert.DeserializeObject<PopupConfigData>(rules)!;
        _table.Add(typeof(A), config);
        var popups = Start();
        ShowAndClose(popups);
        // A long wait is cut into about ten frames. The pairs 43100 and 43300 lie on either side
        // of midnight: counted from noon they reach 23:58 and 00:01, so limits by day still hold
        // at the first and are lifted at the second. An hour's cooldown holds at 3580 seconds, as
        // showing and closing add less than one.
        _run.Game.Advance(secondsLater, frame: Math.Max(1, secondsLater / 10.0));

        Assert.Equal(comes, ShowAndClose(popups) == "A");
    }

    [Fact]
    public void The_most_urgent_popup_that_may_comes_alone_and_chains_at_every_closing()
    {
        var passes = 0;
        PopupManager? popups = null;
        // Closing C asks for the next popup from within its own callback. The variable is declared
        // before the manager exists because the callback is part of the table that the manager is
        // built on.
        var again = new ZumScreenData { OnCloseCallback = () => passes += popups!.ShowAutoPopup(Opened) is null ? 0 : 1 };
        _table.Add(typeof(A), new PopupConfigData { Requirements = () => false });
        // A requirement that throws counts as a refusal and must not keep C from its turn.
        _table.Add(typeof(B), new PopupConfigData { Requirements = () => throw new InvalidOperationException("no answer") });
        _table.Add(typeof(C), new PopupConfigData { ZumScreenData = again, MaxSessionViews = 3 });
        popups = Start();

        _ = popups.ShowAutoPopup(Opened);
        for (var i = 0; i < 3; i++)
        {
            _run.Game.Advance(1);
            Assert.Equal("C", _run.Popups);
            ScreenManager.CloseAllPopups();
        }

        _run.Game.Advance(1);
        Assert.Equal("", _run.Popups);
        // The third closing also starts a pass, but C has reached its three views, so that pass
        // shows nothing.
        Assert.Equal(3, passes);
    }

    [Fact]
    public void A_damaged_record_begins_anew()
    {
        var file = Path.Combine(Directory.CreateDirectory(Path.Combine(_run.Game.Folder, "saves")).FullName, "popupData.txt");
        // Read as seconds or milliseconds, the timestamp lies far beyond the last date that .NET
        // can hold. The record has to be dropped for A to appear, and the second attempt shows
        // that the new one holds A back for the day.
        SafeFile.WriteAllText(file, """{ "PopupScreenDataObjects": { "A__TestOpened": { "cnt": 5, "ts": 9999999999999999 } } }""");
        var everyDay = new PopupConfigCooldownData(PopupConfigCooldownType.CooldownCalendarDays, 1);
        _table.Add(typeof(A), new PopupConfigData { CooldownData = everyDay });
        var popups = Start();

        Assert.Equal("A", ShowAndClose(popups));
        Assert.Equal("", ShowAndClose(popups));
    }

    [Fact]
    public void A_popup_that_does_not_open_is_not_counted()
    {
        _table.Add(typeof(Unknown), new PopupConfigData { MaxLifetimeViews = 1 });
        var popups = Start();
        for (var i = 0; i < 2; i++)
        {
            var pass = popups.ShowAutoPopup(Opened);
            _run.Game.Advance(0.1);
            // The popup may be seen once in a lifetime. Had the first failure been counted, the
            // second pass would find nothing to open and would not fail.
            Assert.True(pass.IsFaulted);
        }
    }

    /// <summary>It is kept at once then, and no save before that takes it along.</summary>
    [Theory]
    [InlineData(1, false, false)]
    [InlineData(1, true, true)]
    [InlineData(3, false, true)]
    public void Seen_is_what_stood_there_to_be_read(double seconds, bool isAnswered, bool isSeen)
    {
        _table.Add(typeof(A), new PopupConfigData());
        _ = Start().ShowAutoPopup(Opened);
        // One second is too short to count as seen unless the player closes the popup; three
        // seconds are enough while it is still open.
        _run.Game.Advance(seconds);
        if (isAnswered)
            ScreenManager.CloseAllPopups();
        _run.Game.Advance(0.6);
        // Where a view is expected, the wait gives the file time to be written; otherwise it ends
        // at once. The full save that follows must not write down a view that did not count.
        _run.Game.Wait(() => IsKept() || !isSeen);
        _run.Game.Wait(_run.Library.Files.SaveAllFileData());
        Assert.Equal(isSeen, IsKept());

        // The pattern only gives the path a name within the expression; a file that is not there
        // yet means not kept.
        bool IsKept() => Path.Combine(_run.Game.Folder, "saves", "popupData.txt") is var file
            && File.Exists(file) && File.ReadAllText(file).Contains("\"cnt\":1", StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(90, "A B*")]
    [InlineData(110, "A C B*")]
    [InlineData(130, "C B* A*")]
    public void Remote_rules_change_add_and_reorder(int build, string expected)
    {
        _table.Add(typeof(A), new PopupConfigData());
        _table.Add(typeof(B), new PopupConfigData());
        const string json = """
            { "var": 1, "overrides": { "TestOpened": [
                { "C": { "bgte": 100 } },
                { "B": { "reqs": "Never" } },
                { "A": { "reqs": "Never", "bgte": 120 } },
                { "D": { "reqs": "Takes" } },
                { "String": {} } ], "Nowhere": [ { "A": {} } ] } }
            """;

        // Entries that apply take the order of the rules. At build 90 C is left out; at 110 it
        // comes in before B, while A keeps its place; at 130 A's rule applies too and moves it to
        // the end. D, String and the place Nowhere leave no entry. A star marks a requirement that
        // refuses.
        new PopupOverrides(_table, build).Apply(JsonConvert.DeserializeObject<PopupConfigRuntimes>(json));

        Assert.Equal(expected, string.Join(' ', _table.Entries.Select(
            entry => entry.PopupType.Name + (entry.Config.Requirements?.Invoke() == false ? "*" : ""))));
    }

    public void Dispose() => _run.Dispose();

    private PopupManager Start() => _run.Library.Start(new PopupManager(_table), _run.Manager);

    /// <summary>
    /// Returns the name of the popup that was open, or an empty text. The short advances let it
    /// open before it is read and close before the next pass.
    /// </summary>
    private string ShowAndClose(PopupManager popups)
    {
        _ = popups.ShowAutoPopup(Opened);
        _run.Game.Advance(0.1);
        var shown = _run.Popups;
        ScreenManager.CloseAllPopups();
        _run.Game.Advance(0.5);
        return shown;
    }

    private sealed class Unknown : ZumScreen;

    private sealed class Table : CommonPopupConfigData
    {
        private readonly Dictionary<PopupLocation, List<PopupEntry>> _entries = new() { [Opened] = [] };

        public List<PopupEntry> Entries => _entries[Opened];

        /// <summary>
        /// The order of the calls is the order of urgency.
        /// </summary>
        public void Add(Type type, PopupConfigData config) => Entries.Add(new PopupEntry(type, config));

        public override Dictionary<PopupLocation, List<PopupEntry>> GetPopupsConfig() => _entries;

        /// <summary>
        /// The remote rules find this method by its name in text, so renaming it breaks them
        /// although nothing here calls it.
        /// </summary>
        private bool Never() => false;

        /// <summary>
        /// Needs an argument, so it does not fit a requirement, which is called without one.
        /// </summary>
        private bool Takes(int argument) => argument > 0;
    }
}
