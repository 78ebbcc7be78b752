using Engine.Hosting;
using Newtonsoft.Json.Linq;
using Tolvane.Assets;
using Tolvane.Boot;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Network;
using Tolvane.Popups;
using Tolvane.Tests.Network;
using Tolvane.Tests.Telemetry;
using Tolvane.Tracking;

namespace Tolvane.Tests.Boot;

public sealed class BootloaderTests : IDisposable
{
    /// <summary>
    /// The exact order in which the managers report their init. The test compares the whole list,
    /// so a manager that is added, dropped or moved has to be changed here too.
    /// </summary>
    private static readonly string[] Waves =
    [
        "SignalBus", "OrrinLifeCycleHandler", "SocialWrapper", "GameCallbacks",
        "InactivityRestartHandler", "CommonDataHandler",
        "AssetProvider", "UserDataHandler", "GameCallbacksHandler", "DeviceDetails", "CommonPrefsManager", "DownloadManager",
        "CrossPromotionManager", "PlayerProfileManager", "InventoryManager", "ScreenManager", "AddressablesDownloadManager",
        "HapticsManager", "RuntimeCheatsManager", "StoreUpdateManager",
        "PrivacyHelper", "TimeManager", "LocalizationWrapper", "QuestsManager",
        "RefillingInventoryManager", "CloudSaveManager", "LocationDetailsFetcher", "PeriodicMetricsManager", "MMPManager",
        "AppServicesWrapper", "OrrinServicesWrapper",
        "RemoteConfigManager",
        "AdwallManager", "PopupManager", "Track", "RefillingW2EManager", "ForceUpdateManager", "NoAdsManager",
        "IapManager", "AdsManager", "NotificationManager", "SuperUsers",
        "StoreManager", "ConsentFlowsHelper",
        "InAppEventsManager", "PostConsentFlowsHelper", "AppOpenAdsManager",
    ];

    private readonly GameRun _game = new();
    private readonly HttpServer _collector;
    private readonly List<string> _rows = [];
    private readonly List<string> _log = [];

    /// <summary>
    /// Made in the constructor because a field initializer cannot refer to the instance method
    /// Collect.
    /// </summary>
    public BootloaderTests() => _collector = new HttpServer(Collect);

    [Fact]
    public void A_start_and_a_restart_tell_their_steps_in_order()
    {
        // Set before Open, so that the first rows of the boot already go to the collector.
        ServiceSettings.Current = new ServiceSettings { TelemetryCollector = _collector.Url };
        Open();
        WaitForRow("splash close scene_load");
        Assert.Equal(["splash view", .. Waves.Select(name => $"init {name}"), "init loading_bar_init", "splash close scene_load"], Rows());
        Assert.Equal(["bound", "first screen"], _log);

        _log.Clear();
        // The argument comes back in the telemetry as the row "restart inactive".
        BootDependencyEvents.OnRestartGame!("inactive");
        WaitForRow("restart success");
        // The row about the restart can arrive before the new boot has reached its first screen,
        // so the log is awaited separately.
        _game.Headless.AdvanceUntil(() => _log.Contains("first screen"));
        // Binder binds 1 before 2, and the restart disposes them in reverse; the new run then
        // binds again.
        Assert.Equal(["disposed 2", "disposed 1", "bound", "first screen"], _log);
        // Rows of the first start are still in the list, so the comparison begins at the restart.
        Assert.Equal(["restart inactive", "restart success", "splash view"], Rows().SkipWhile(row => row != "restart inactive").Take(3));
    }

    public void Dispose()
    {
        _game.Dispose();
        _collector.Dispose();
    }

    private void Open()
    {
        var scene = GameHost.Require().Stage.AddScene("Boot").Node;
        // Open hands itself over as ReloadBootScene, so a restart builds a new scene and a new
        // Loader that write to the same _log.
        scene.Add(new Loader(_log) { BootloaderConfigProvider = scene.Add(new BootloaderConfigProvider()), ReloadBootScene = Open });
    }

    private void WaitForRow(string row) => _game.Wait(() =>
    {
        _game.Frame();
        // Rows are sent on here instead of waiting for tracking to do so at its own pace.
        Track.CheckAndSendTracking();
        return Rows().Contains(row);
    });

    private string[] Rows()
    {
        // Collect adds rows while the server answers requests, so reading takes the same lock and
        // gives out a copy that can be walked through without it.
        lock (_rows)
            return [.. _rows];
    }

    /// <summary>Keeps what the boot tells of itself, in short.</summary>
    private string Collect(HttpServer.Received request)
    {
        var rows = TrackingRun.ReadRows(request);
        // Rows that Shorten turns to null fall out in OfType.
        lock (_rows)
            _rows.AddRange(rows.Select(Shorten).OfType<string>());
        return HttpServer.Reply(200, "{}");
    }

    /// <summary>
    /// Turns a row into a short line, or null if the test does not follow it. A dialog row for
    /// splash with f "view" and an empty g becomes "splash view", as TrimEnd takes the leftover
    /// space; with "close" and "scene_load" it becomes "splash close scene_load". The two init
    /// names excluded here fall through to null and so are missing from Waves.
    /// </summary>
    private static string? Shorten(JToken row) => ((string)row["k"]!, (string)row["p"]!, (string)row["o"]!) switch
    {
        ("dialog", _, "splash") => $"splash {row["f"]} {row["g"]}".TrimEnd(),
        ("init", "init_funnel", _) when (string)row["c"]! is not ("app_services_init" or "audio_controller_init") => $"init {row["c"]}",
        ("cloud_save_manager", "load_game_data", var o) when (string)row["c"]! == "restart" => $"restart {o}",
        _ => null,
    };

    private sealed class Loader(List<string> log) : Bootloader
    {
        protected override BootDependenciesBinder BootDependenciesBinderInstance { get; } = new Binder(log);

        protected override CommonPopupConfigData CommonPopupConfigDataInstance { get; } = new NoPopups();

        protected override GameCallbacks GameCallbacks { get; } = new SilentGame();

        protected override SceneTemplate FirstContentScene { get; } = new("First", _ => { });

        protected override Task DoOnFirstSceneLoaded()
        {
            log.Add("first screen");
            return Task.CompletedTask;
        }

        /// <summary>
        /// A failed boot leaves an entry that no expected log contains.
        /// </summary>
        protected override void ShowBootFailure() => log.Add("failed");
    }

    private sealed class Binder(List<string> log) : BootDependenciesBinder
    {
        public override Task BindGameSideDependencies()
        {
            log.Add("bound");
            // The types int and long serve only as two different keys, so that both instances stay
            // bound side by side.
            DependencyProvider.BindInstance(typeof(int), new Last(() => log.Add("disposed 1")));
            DependencyProvider.BindInstance(typeof(long), new Last(() => log.Add("disposed 2")));
            return Task.CompletedTask;
        }
    }

    private sealed class Last(Action dispose) : BaseManager
    {
        public override void Dispose() => dispose();
    }

    private sealed class NoPopups : CommonPopupConfigData
    {
        public override Dictionary<PopupLocation, List<PopupEntry>> GetPopupsConfig() => [];
    }
}
