/*
 * Starts the game once per manager, and in the whole check twice, with an exception thrown from
 * that manager's boot event, and collects what went wrong as text. The constructor prepares a
 * player in one folder, then plays two undisturbed visits on copies of it to learn the names of
 * the managers and which saved places survive a normal visit. Each later visit also begins with a
 * fresh copy, so no failure touches the next one. Play drives the visit, and PlayOn and FindFault
 * compare the files it leaves behind.
 */
using Engine.Hosting.Headless;
using Newtonsoft.Json.Linq;
using Numora.Economy;
using Numora.Home;
using Numora.Look.Widgets;
using Numora.Play.Series;
using Numora.Store;
using Playtest;
using Tests.Shared;
using Tolvane.Core;
using Tolvane.Inventory;
using Tolvane.Screens;
using Tolvane.UI.Buttons;

namespace Numora.Tests.Boot;

/// <summary>
/// Each manager fails once, before its start or at the end of it. Either the start ends with its message, or the player is
/// at home, where every button answers and what he buys is his. Nothing that he had is lost. The short check leaves out the
/// late failures and the way into each feature.
/// </summary>
public sealed class FailedStartTests : IDisposable
{
    private const string Failure = "This start fails on purpose.";
    private const string Message = "Something went wrong";
    private const int LevelsDone = 45;

    private static readonly DateTimeOffset FirstStart = new(2026, 3, 5, 18, 0, 0, TimeSpan.Zero);

    /// <summary>Telemetry that waits to be sent, the clock of the session, and what ads have earned.</summary>
    private static readonly string[] OfNobody = ["TrackData.txt", "time.txt", "adsData.txt"];

    private readonly string _before = Directory.CreateTempSubdirectory("numora-before-").FullName;
    private readonly string _after = Directory.CreateTempSubdirectory("numora-after-").FullName;
    private readonly List<string> _managers = [];
    /// <summary>
    /// Saved places, written as file and path, that had content before and after both undisturbed
    /// visits. What comes and goes in normal play drops out, so a place that is missing later is
    /// blamed on the failure.
    /// </summary>
    private readonly HashSet<string> _kept;

    public FailedStartTests()
    {
        KnownPlayer.SkipFirstSteps(_before, LevelsDone);
        Play(_before, FirstStart);
        var had = ReadSaves(_before);
        BootDependencyEvents.ManagerStarting += manager => _managers.Add(manager.GetType().Name);
        PlayOn();
        // Compares places and not values: a coin count that changes stays in the set, while one
        // that becomes 0 leaves it.
        _kept = [.. had.Intersect(ReadSaves(_after))];
        PlayOn();
        _kept.IntersectWith(ReadSaves(_after));
    }

    private static int Coins => DependencyProvider.Get<InventoryManager>().GetCountForItem(NumoraInventory.Coins);

    [Fact]
    public void Whatever_cannot_start_takes_nothing_from_the_player()
    {
        bool[] moments = LongCheck.IsWhole ? [false, true] : [false];
        // The query is lazy and runs the starts while it is joined. It walks over a copy of the
        // names because the handler from the constructor can add to the list during those starts.
        var faults = _managers.ToList().SelectMany(manager => moments.Select(isLate => FindFault(manager, isLate)));
        Assert.Equal("", string.Join('\n', faults.OfType<string>()));
    }

    public void Dispose()
    {
        Directory.Delete(_before, recursive: true);
        Directory.Delete(_after, recursive: true);
    }

    private string? FindFault(string manager, bool isLate)
    {
        var hasFailed = false;
        void Fail(IManager started)
        {
            // Later managers raise the event too, so the flag is only ever set and not
            // overwritten. The assertion after the visit uses it to prove that the failure took
            // place.
            hasFailed |= started.GetType().Name == manager;
            if (started.GetType().Name == manager)
                throw new InvalidOperationException(Failure);
        }

        try
        {
            if (isLate)
                BootDependencyEvents.ManagerStarted += Fail;
            else
                BootDependencyEvents.ManagerStarting += Fail;
            PlayOn();
            Assert.True(hasFailed);
            Assert.Equal("", string.Join('\n', _kept.Except(ReadSaves(_after))));
            return null;
        }
        catch (Exception exception)
        {
            // A failed assertion becomes a line of text as well, so one bad manager does not hide
            // the results of those after it.
            return $"{manager}, {(isLate ? "late" : "early")}: {exception.Message}";
        }
    }

    /// <summary>The same player comes back, and buys coins where he can.</summary>
    private void PlayOn()
    {
        Directory.Delete(_after, recursive: true);
        Session.Copy(_before, _after);
        var gain = Play(_after, FirstStart.AddHours(2));
        // Checks the files and not the running game. When the start ended with its message the
        // gain is 0, and the coins must equal those of the prepared player.
        Assert.Equal(ReadCoins(_before) + gain, ReadCoins(_after));
    }

    /// <summary>Answers the coins that were bought.</summary>
    private static int Play(string folder, DateTimeOffset start)
    {
        using var game = new HeadlessGame(new HeadlessOptions { Start = start, DataFolder = folder, Size = new(118, 256) });
        NumoraGame.Start(game.Host);
        // Either outcome ends the wait. The message leads straight to quitting, without a purchase
        // or a level.
        game.AdvanceUntil(() => GameStart.IsOver() || game.Shows(Message));
        game.Advance(0.5);
        var gain = 0;
        if (!game.Shows(Message))
        {
            Clear(game);
            // The first visit only prepares the player, so nothing is bought in it.
            gain = start == FirstStart ? 0 : BuyCoins(game);
            if (LongCheck.IsWhole)
                PressFeatures(game);
            // What opens by itself at home comes a little after it.
            game.Advance(1);
            Clear(game);
            game.Tap($"Relax Level {LevelsDone + 1}");
            game.AdvanceUntil(() => ScreenManager.GetTopScreen() is ModeGameplayScreen);
        }

        game.Quit();
        // Reports of the deliberate failure are accepted; a report with another message fails the
        // visit, even if the player noticed nothing.
        Assert.All(game.Errors.Reports, report => Assert.Equal(Failure, report.Exception.Message));
        return gain;
    }

    /// <summary>Where nothing is for sale there is no price to press.</summary>
    private static int BuyCoins(HeadlessGame game)
    {
        var coins = Coins;
        game.Tap("StoreFeature");
        game.Advance(0.6);
        if (game.FindAll($"{Products.Coins[0]}/Buy").SingleOrDefault() is { } price)
        {
            game.Tap(price);
            game.AdvanceUntil(() => game.Shows("Get it"));
            game.Advance(0.4);
            game.Tap("Get it");
            // Coins are counted after the price button has come up again; before that the purchase
            // may still be under way.
            game.AdvanceUntil(() => !price.Get<VelkoButton>()!.Face().StaysDown);
            game.Advance(0.4);
            Assert.True(Coins > coins, "The player has paid for nothing.");
        }

        GoHome(game);
        return Coins - coins;
    }

    private static void PressFeatures(HeadlessGame game)
    {
        var home = (HomeScreen)ScreenManager.GetTopScreen()!;
        // The list is fixed before the first tap, since the taps change what is active.
        foreach (var button in home.Features.All.Where(button => button.Node.ActiveSelf).ToList())
        {
            game.Tap(button.Node);
            game.AdvanceUntil(() => ScreenManager.IsAnyPopupOpen() || ScreenManager.GetTopScreen() != home, 2, button.GetType().Name);
            GoHome(game);
        }
    }

    private static void GoHome(HeadlessGame game)
    {
        // Popups are closed first, even if the home screen is already on top, and once more after
        // it has been opened, because home can open some by itself.
        Clear(game);
        if (ScreenManager.GetTopScreen() is HomeScreen)
            return;

        ScreenManager.OpenHomeScreen();
        game.AdvanceUntil(() => ScreenManager.GetTopScreen() is HomeScreen);
        Clear(game);
    }

    private static void Clear(HeadlessGame game)
    {
        // The time before lets popups that are just opening arrive, and the time after lets the
        // closed ones go.
        game.Advance(0.4);
        ScreenManager.CloseAllPopups();
        game.Advance(0.4);
    }

    private static int ReadCoins(string folder) => (int)Read(Path.Combine(folder, "saves", "inventory.dat"))["inv"]!["Coins"]!;

    /// <summary>Where something is saved that a new player has not.</summary>
    private static HashSet<string> ReadSaves(string folder) =>
    [
        .. Directory.EnumerateFiles(Path.Combine(folder, "saves")).Where(file => !OfNobody.Contains(Path.GetFileName(file)))
            .SelectMany(file => Read(file).Descendants().OfType<JValue>().Where(HasContent).Select(value => $"{Path.GetFileName(file)}: {value.Path}")),
    ];

    /// <summary>
    /// Empty text, 0, -1 and False count as nothing saved, so a player's value that falls back to
    /// one of them is reported as lost.
    /// </summary>
    private static bool HasContent(JValue value) => value.ToString() is not ("" or "0" or "-1" or "False");

    private static JObject Read(string file) => JObject.Parse(File.ReadAllText(file));
}
