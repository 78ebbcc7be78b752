/*
 * Takes purchases through store, inventory and disk, and checks that goods are given once, however
 * the game ends. Start builds a run on one fixed game folder and starts the managers in the order
 * they need each other; StartAgain ends it and starts anew on the same files. Keep copies the
 * folder at a chosen moment, and StartWith begins from the saves of one copy and the order ledger
 * of another. Such a pair stands for a game that ended between two writes. Owned sums up what the
 * player has.
 */
using Engine.Hosting;
using Engine.Hosting.Headless;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Data;
using Tolvane.Downloads;
using Tolvane.Economy;
using Tolvane.Economy.Purchasing;
using Tolvane.House;
using Tolvane.Inventory;
using Tolvane.Items;

namespace Tolvane.Tests.Economy;

/// <summary>The whole way of a purchase: shop, store, inventory and disk.</summary>
public sealed class PurchaseTests : IDisposable
{
    private const string Pack = "test.pack.4_99";
    private const string NoAds = "test.noads.1_99";

    private static readonly InventoryItemEnum Shells = new(21, "TestShells");
    private static readonly InventoryItemEnum Pearls = new(22, "TestPearls");

    private readonly string _root = Directory.CreateTempSubdirectory("numora-shop-").FullName;
    private AssetRun _run = null!;
    private InventoryManager _inventory = null!;
    private NoAdsManager _noAds = null!;
    private IapManager _purchases = null!;
    private StoreManager _store = null!;

    private string GameFolder => Path.Combine(_root, "game");

    /// <summary>
    /// The ledger lies apart from the save files, so the two can be of different moments after a
    /// sudden end.
    /// </summary>
    private string Ledger => Path.Combine(GameFolder, "shop", "orders.json");

    private (int Shells, int Pearls, bool AdsFree) Owned =>
        (_inventory.GetCountForItem(Shells), _inventory.GetCountForItem(Pearls), _noAds.IsAdsFree);

    [Theory]
    [InlineData(Pack, 50, 2, false)]
    [InlineData(NoAds, 0, 5, true)]
    public void Wherever_the_game_ends_the_goods_are_there_once(string product, int shells, int pearls, bool adsFree)
    {
        Start();
        var nothing = Keep();
        // The purchase is not awaited here, so the next copy catches the order in the ledger
        // before the purchase has ended.
        var bought = _store.BuyProductID(product);
        var paid = Keep();
        Assert.Contains("\"State\":1", File.ReadAllText(Ledger), StringComparison.Ordinal);
        Assert.True(_run.Game.Wait(bought));
        Settle();
        var confirmed = Keep();

        (string Saves, string Shop)[] ends = [(nothing, paid), (confirmed, paid), (confirmed, confirmed)];
        // Old saves with a paid order must receive the goods at the start. Saves that already have
        // them must not receive them again, whether the ledger says paid or confirmed. For the
        // pack each case ends at 50 shells and 2 pearls.
        foreach (var (saves, shop) in ends)
        {
            StartWith(saves, shop);
            Assert.Equal((shells, pearls, adsFree), Owned);
            // Another start on the same files shows that the order was not left open to be given
            // once more.
            StartAgain();
            Assert.Equal((shells, pearls, adsFree), Owned);
            Assert.True(_store.HasPurchasedProductId(product) && _store.IsPayer());
        }
    }

    [Theory]
    [InlineData(ShopAnswer.Cancel, "store cash purchase fail UserCancelled test.pack.4_99", 0)]
    [InlineData(ShopAnswer.Declined, "store cash purchase fail PaymentDeclined test.pack.4_99", 0)]
    [InlineData(ShopAnswer.PayLater, null, 50)]
    public void Nothing_is_given_that_is_not_paid(ShopAnswer answer, string? row, int afterNextStart)
    {
        Start(answer);
        Assert.False(_run.Game.Wait(_store.BuyProductID(Pack)));
        Settle();
        Assert.Equal((0, 0, false), Owned);
        // Find gives null where no row starts with "store", which is what the case of paying later
        // expects.
        Assert.Equal(row, _run.Tracks.Rows.Find(text => text.StartsWith("store", StringComparison.Ordinal)));

        // Who pays later has done so by the next start.
        StartAgain();
        Assert.Equal(afterNextStart, Owned.Shells);
    }

    [Fact]
    public void A_game_without_ads_that_is_still_to_be_paid_is_not_given_when_ordered_again()
    {
        Start(ShopAnswer.PayLater);
        // The second order finds the first one unpaid, and must not take it for a game without ads
        // that is already owned.
        for (var order = 0; order < 2; order++)
        {
            Assert.False(_run.Game.Wait(_store.BuyProductID(NoAds)));
            Settle();
            Assert.Equal((0, 0, false), Owned);
        }

        StartAgain();
        Assert.Equal((0, 5, true), Owned);
    }

    [Fact]
    public void A_game_without_ads_comes_back_to_a_new_installation()
    {
        Start();
        Assert.True(_run.Game.Wait(_store.BuyProductID(NoAds)));
        Settle();
        var shop = Keep();
        // An empty folder for the saves beside the old ledger makes a new installation of a player
        // who has paid.
        StartWith(NewFolder(), shop);
        Assert.Equal((0, 0, false), Owned);

        // Nothing came back by itself; ordering again brings the goods, and the revenue of 0 shows
        // that this was no new payment.
        _run.Game.Wait(_store.BuyProductID(NoAds));
        Settle();
        Assert.Equal((0, 5, true), Owned);
        Assert.Equal(0, _store.GetTotalIapRevenue());
    }

    [Fact]
    public void A_consumable_can_be_bought_again_and_its_price_is_told_in_dollars()
    {
        Start();
        Assert.True(_run.Game.Wait(_store.BuyProductID(Pack)));
        Settle();
        Assert.True(_run.Game.Wait(_store.BuyProductID(Pack)));
        Settle();
        Assert.Equal(100, Owned.Shells);
        // Two packs at 4.99 make 9.98, and 2 times 50 shells make 100.
        Assert.Equal(9.98, _store.GetTotalIapRevenue(), 6);
        Assert.Equal(2, _run.Tracks.Rows.Count(row => row.StartsWith("store cash purchase success 4.99", StringComparison.Ordinal)));
        Assert.Equal("$4.99", _store.InitializedProducts[Pack].PriceText);
    }

    [Fact]
    public void The_shop_opens_once_another_program_lets_go_of_its_orders()
    {
        Start();
        Assert.True(_run.Game.Wait(_store.BuyProductID(NoAds)));
        Settle();
        // The ledger is held from before the new start, so the shop cannot read its orders and
        // offers no products.
        using (new FileStream(Ledger, FileMode.Open, FileAccess.Read, FileShare.None))
        {
            StartAgain();
            _run.Game.Advance(20, frame: 0.5);
            Assert.Empty(_store.InitializedProducts);
        }

        _run.Game.Advance(20, frame: 0.5);
        _run.Game.Wait(_store.BuyProductID(NoAds));
        // The revenue counts the first purchase only: the order was read after all, and ordering
        // again added nothing.
        Assert.Equal(1.99, _store.GetTotalIapRevenue(), 6);
    }

    [Fact]
    public void What_cannot_be_written_down_is_refused_and_can_be_bought_later()
    {
        Start();
        var told = 0;
        DependencyProvider.Get<CommonDataHandler>().SavingFailed += () => told++;
        // A file where the ledger's folder belongs makes it impossible to write the order down.
        SafeFile.WriteAllText(Path.GetDirectoryName(Ledger)!, "no folder");
        for (var order = 1; order <= 2; order++)
        {
            Assert.False(_run.Game.Wait(_store.BuyProductID(NoAds)));
            // Each refused order gives nothing and raises SavingFailed once, so told equals the
            // number of the order.
            Assert.Equal(((0, 0, false), order), (Owned, told));
        }

        // With the obstacle gone the same run can sell again, without a restart.
        File.Delete(Path.GetDirectoryName(Ledger)!);
        Assert.True(_run.Game.Wait(_store.BuyProductID(NoAds)));
        Assert.Equal((0, 5, true), Owned);
    }

    [Fact]
    public void A_damaged_table_of_currencies_does_not_close_the_shop()
    {
        // The broken table has to lie in the cache before Start, which is when the managers begin
        // their work.
        SafeFile.WriteAllText(Path.Combine(GameFolder, "cache", "downloadedFiles", "currencyConverter.json"), "{");
        Start();
        Assert.True(_run.Game.Wait(_store.BuyProductID(Pack)));
        Assert.Equal(50, Owned.Shells);
    }

    [Fact]
    public void A_shop_that_does_not_open_is_tried_again_ever_more_slowly()
    {
        var shop = new ClosedShop();
        Start(purchasing: shop);
        // The waits 2, 4, 6, 8, 10 and 12 add up to 42, so 43 is just enough for seven attempts
        // and the six gaps between them.
        _run.Game.Advance(43, frame: 0.5);
        Assert.Equal([2, 4, 6, 8, 10, 12], shop.Starts.Zip(shop.Starts.Skip(1), (one, next) => (int)Math.Round(next - one)));
        Assert.False(_run.Game.Wait(_store.BuyProductID(Pack)));
    }

    [Fact]
    public void A_store_that_cannot_give_says_no_at_once()
    {
        Start();
        _inventory.HasFailed = true;
        // The store that Start made is open already, so a second one is started after the
        // inventory is marked as failed.
        var store = new StoreManager().With();
        _run.Game.Wait(DependencyManager.TryStart(store, nameof(StoreManager)));

        Assert.Empty(store.InitializedProducts);
        var answer = store.BuyProductID(Pack);
        Assert.True(answer.IsCompleted);
        Assert.False(_run.Game.Wait(answer));
    }

    public void Dispose()
    {
        // A test that fails before Start has no run. The run ends before its folder is deleted.
        _run?.Dispose();
        Directory.Delete(_root, recursive: true);
    }

    /// <summary>A copy of everything that is on the disk now.</summary>
    private string Keep()
    {
        // Background writes finish first, so the copy is not taken in the middle of one.
        HeadlessGame.AwaitWorkers();
        var copy = NewFolder();
        Copy(GameFolder, copy);
        return copy;
    }

    private void StartWith(string saves, string shop)
    {
        _run.Dispose();
        Directory.Delete(GameFolder, recursive: true);
        Copy(saves, GameFolder);
        Directory.CreateDirectory(Path.GetDirectoryName(Ledger)!);
        // The ledger comes last and overwrites the one that the saves may have brought along. A
        // copy from before the purchase has none, so its folder is created above.
        File.Copy(Path.Combine(shop, "shop", "orders.json"), Ledger, overwrite: true);
        Start();
    }

    private void StartAgain()
    {
        // Writes under way are completed here, so this is an orderly end; a sudden one is played
        // with StartWith.
        HeadlessGame.AwaitWorkers();
        _run.Dispose();
        Start();
    }

    private string NewFolder() => Directory.CreateDirectory(Path.Combine(_root, Guid.NewGuid().ToString("N"))).FullName;

    private static void Copy(string from, string to)
    {
        Directory.CreateDirectory(to);
        foreach (var file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
        {
            var target = Path.Combine(to, Path.GetRelativePath(from, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            // Existing targets make this throw, so the destination must not hold the same files
            // yet. Empty folders are not copied.
            File.Copy(file, target);
        }
    }

    private void Settle()
    {
        // Work passes between frames and background workers, so a single frame would leave later
        // steps undone. Both take turns five times.
        for (var frame = 0; frame < 5; frame++)
        {
            _run.Game.Frame();
            HeadlessGame.AwaitWorkers();
        }
    }

    private void Start(ShopAnswer answer = ShopAnswer.Buy, IPurchasingService? purchasing = null)
    {
        _run = new AssetRun(new GameRun(folder: GameFolder), new NoAdsPackageAsset { ProductIds = [NoAds], RuntimeName = "", RuntimeObject = typeof(FirstPackage) });
        // The products are registered before the managers start. The spaces around the pack's id
        // are deliberate: tests order it without them, so the id must be trimmed on the way.
        _run.Game.Host.Content.Register(DefaultInventoryAsset.Key, new IapSettingsAsset
        {
            Products =
            [
                new($" {Pack} ", ProductKind.Consumable, [new(50, Shells), new(2, Pearls)]),
                new(NoAds, ProductKind.NonConsumable, [new(5, Pearls)], "no_ads"),
            ],
        });
        var game = new GameCallbacksHandler(new SilentGame(Shells, Pearls));
        var downloads = _run.Start(new DownloadManager());
        _inventory = _run.Start(new InventoryManager(), game);
        _noAds = _run.Start(new NoAdsManager());
        // The shop's question is answered at once with the given answer, unless a test passes a
        // service of its own.
        _purchases = _run.Start(new IapManager(purchasing ?? new HouseShop { Ask = _ => Task.FromResult(answer) }), _noAds);
        _store = _run.Start(new StoreManager(), _purchases, downloads, _inventory);
        Settle();
    }

    private sealed class FirstPackage : NoAdsRuntimeObject
    {
        public override int NoAdsPackageIndex => 0;
    }

    private sealed class ClosedShop : IPurchasingService
    {
        public List<double> Starts { get; } = [];

        public void Initialize(IPurchaseListener listener, IReadOnlyList<IapProduct> catalogue)
        {
            // The time of each attempt is noted before the refusal, which reaches the listener
            // while Initialize is still running.
            Starts.Add(Engine.Hosting.GameHost.Require().Clock.Realtime);
            listener.OnInitializeFailed("NoProducts", "closed");
        }

        /// <summary>
        /// An order to a shop that never opened must be refused before it gets here; otherwise the
        /// test sees this exception instead of false.
        /// </summary>
        public void InitiatePurchase(string productId) => throw new InvalidOperationException();

        public void ConfirmPendingPurchase(string transactionId) => throw new InvalidOperationException();

        public bool IsPurchasedProductDeferred(string transactionId) => false;
    }
}
