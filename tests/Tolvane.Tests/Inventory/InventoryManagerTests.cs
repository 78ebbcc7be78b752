/*
 * Starts the inventory on prepared save files and gift files and checks counts, events and
 * tracking rows. Start builds the whole game anew on the same _folder, so a test can play a second
 * session on the same disk by disposing of the first run and calling it again. Gifts are handled
 * in the background after the start, so tests wait for the file to vanish or for a report before
 * they look at the count.
 */
using Newtonsoft.Json;
using Tolvane.Contracts;
using Tolvane.Data;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Players;

namespace Tolvane.Tests.Inventory;

public sealed class InventoryManagerTests : IDisposable
{
    private static readonly InventoryItemEnum Gems = new(1, "TestGems");
    private static readonly InventoryItemEnum Days = new(0, "TestDays");

    private readonly string _folder = Directory.CreateTempSubdirectory("numora-").FullName;
    private AssetRun _run = null!;

    [Theory]
    [InlineData(null, 200, 200)]
    [InlineData("""{"inv":{"TestGems":50},"inventoryDict":{"TestGems":150}}""", 100, 200)]
    [InlineData("""{"inv":{"TestGems":50},"inventoryDict":{"TestGems":300}}""", 50, 300)]
    [InlineData("""{"inv":{"TestGems":50},"isDefaultCurrencyAdded":true}""", 50, 200)]
    [InlineData("""{"inv":{"TestGems":50},"inventoryDict":{"TestGems":-2147483648}}""", 250, 200)]
    [InlineData("""{"inv":{"TestGems":2147483647}}""", int.MaxValue, 200)]
    public void Default_amounts_are_granted_once_and_topped_up(string? file, int expected, int noted)
    {
        // The default is 200 and only the part not yet noted is added: 50 + (200 - 150) = 100. A
        // higher note of 300 takes nothing away and stays. The old isDefaultCurrencyAdded flag
        // counts as already granted. With the lowest int as note the difference would overflow,
        // and a plain 200 is added. A full purse stays at int.MaxValue.
        var inventory = Start(file);

        Assert.Equal(expected, inventory.GetCountForItem(Gems));
        Assert.Equal(noted, inventory.GetDefaultInventoryDict()["TestGems"]);
        Assert.Equal([$"dialog inventory {expected}"], _run.Tracks.Rows);
    }

    [Fact]
    public void Changes_are_told_and_nothing_is_spent_that_is_not_there()
    {
        var inventory = Start("""{"inv":{"TestGems":4},"inventoryDict":{"TestGems":200}}""");
        _run.Tracks.Rows.Clear();
        var changes = new List<(string, InventoryUpdateValues)>();
        inventory.InventoryUpdated += (item, values) => changes.Add((item.Value, values));

        // Both refusals must leave no trace: neither the list of changes nor the rows below
        // mention them.
        Assert.False(inventory.TryRemoveFromInventory(Gems, 5, "hint"));
        Assert.False(inventory.TryRemoveFromInventory(Days, 1, "hint"));
        inventory.AddToInventory(new InventoryGrantItem(1, Gems), "level");
        inventory.AddToInventory(Days, 2, "login");
        Assert.True(inventory.TryRemoveFromInventory(Gems, 5, "hint"));

        // The values are the new count, the amount moved and the signed change: 4 + 1 = 5, then 2
        // days, then 5 - 5 = 0.
        Assert.Equal([("TestGems", new(5, 1, 1)), ("TestDays", new(2, 2, 2)), ("TestGems", new(0, 5, -5))], changes);
        // Adding the days writes no row of its own; they only appear in the balance of the later
        // spend, as 0_2.
        Assert.Equal(
            [
                "cash earn level TestGems 5 1 TestGems 5", "dialog inventory 5",
                "cash spend hint TestGems 0 5 TestGems_TestDays 0_2", "dialog inventory 0",
            ],
            _run.Tracks.Rows);
    }

    [Fact]
    public void A_gift_is_granted_once_even_if_it_cannot_be_removed()
    {
        const string gift = """{"TestGems":"500"}""";
        // The save already notes this very gift while its file is still there, as after a removal
        // that failed. It must be cleared away without paying again.
        var inventory = Start("""{"inv":{"TestGems":4},"inventoryDict":{"TestGems":200},"gift":"{\"TestGems\":\"500\"}"}""", gift);
        Settle();
        Assert.Equal(4, inventory.GetCountForItem(Gems));

        // The first run has to end before Start replaces it, because its process-wide state would
        // reach into the next.
        _run.Dispose();
        // The same gift without a note in the save is paid: 4 + 500 = 504.
        inventory = Start("""{"inv":{"TestGems":4},"inventoryDict":{"TestGems":200}}""", gift);
        Settle();
        Assert.Equal(504, inventory.GetCountForItem(Gems));
        Assert.Empty(Directory.GetFiles(_folder, "*.json", SearchOption.AllDirectories));
    }

    [Fact]
    public void No_gift_and_no_sum_makes_a_purse_negative()
    {
        var inventory = Start(null, """{"TestGems":"2147483647"}""");
        // 200 + 2147483647 does not fit an int, so the gift is reported and refused as a whole.
        _run.Game.Wait(() => _run.Game.Reports.All().Any(line => line.Contains("Incorrect compensation", StringComparison.Ordinal)));
        Assert.Equal(200, inventory.GetCountForItem(Gems));

        // An ordinary addition that would overflow is cut off at the maximum instead.
        inventory.AddToInventory(Gems, int.MaxValue, "level");
        Assert.Equal(int.MaxValue, inventory.GetCountForItem(Gems));
    }

    [Fact]
    public void Grants_are_equal_by_value_and_survive_a_file()
    {
        var grant = new InventoryGrantItem(50, Gems);
        var json = JsonConvert.SerializeObject(grant);
        Assert.Equal("""{"quantity":50,"item":"TestGems"}""", json);
        Assert.Equal(grant, JsonConvert.DeserializeObject<InventoryGrantItem>(json));
        // Item names are compared with regard to case.
        Assert.NotEqual(grant, new InventoryGrantItem(50, "testgems"));
    }

    public void Dispose()
    {
        // Stays null in a test that never calls Start.
        _run?.Dispose();
        if (Directory.Exists(_folder))
            Directory.Delete(_folder, recursive: true);
    }

    /// <summary>
    /// Returns as soon as no gift file is left; without one it returns at once.
    /// </summary>
    private void Settle() => _run.Game.Wait(() => Directory.GetFiles(_folder, "*.json", SearchOption.AllDirectories).Length == 0);

    private InventoryManager Start(string? file, string? gift = null)
    {
        _run = new AssetRun(new GameRun(folder: _folder));
        _run.Game.Host.Content.Register(
            DefaultInventoryAsset.Key, new DefaultInventoryAsset { DefaultInventories = [new DefaultInventory("TestGems", 200)] });
        Directory.CreateDirectory(DataFolders.Saves);
        if (file != null)
            File.WriteAllBytes(Path.Combine(DataFolders.Saves, "inventory.dat"), System.Text.Encoding.UTF8.GetBytes(file));
        // Comes before the inventory because the gift's file is named after the player's id, and
        // the gift must lie there when the inventory starts.
        var user = _run.Start(new UserDataHandler());
        if (gift != null)
            Put(gift, Path.Combine(DataFolders.Cloud, "documents", "reimburse_prod", $"{user.GamePlayerId}.json"));
        // Drops what was tracked so far, so the rows begin with the inventory's own.
        _run.Tracks.Rows.Clear();
        return _run.Start(new InventoryManager(), user, new GameCallbacksHandler(new SilentGame(Gems)));
    }

    private static void Put(string text, string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, System.Text.Encoding.UTF8.GetBytes(text));
    }
}
