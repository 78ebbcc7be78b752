/*
 * Creates the library's managers and enters them in the dependency graph. Bootloader.BuildGraph
 * calls AddTo before the game adds its own managers and before the graph runs, so here the objects
 * are only constructed and registered. AddTo also decides which implementations the wrappers get
 * through their constructors, and under which other type some managers are entered. Moving a line
 * can change the order in which managers of one wave start.
 */
using Tolvane.Ads;
using Tolvane.Assets;
using Tolvane.CloudSave;
using Tolvane.Config.Remote;
using Tolvane.Consent;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Core.LifeCycle;
using Tolvane.CrossPromotion;
using Tolvane.Data;
using Tolvane.Downloads;
using Tolvane.Economy;
using Tolvane.Economy.RefillingItems;
using Tolvane.Economy.RefillingVideos;
using Tolvane.Haptics;
using Tolvane.House;
using Tolvane.Inventory;
using Tolvane.Metrics;
using Tolvane.Notifications;
using Tolvane.PlayerFlags;
using Tolvane.Players;
using Tolvane.Popups;
using Tolvane.Preferences;
using Tolvane.Profiles;
using Tolvane.Quests;
using Tolvane.Screens;
using Tolvane.Services;
using Tolvane.Services.Local;
using Tolvane.Sessions;
using Tolvane.Telemetry;
using Tolvane.Timing;
using Tolvane.Tracking;
using Tolvane.Updates;

namespace Tolvane.Boot;

/// <summary>The managers that every game of the library has. Those of one wave start in this order.</summary>
internal static class LibraryManagers
{
    public static void AddTo(
        DependencyManager graph, BootloaderConfigProvider configuration, GameCallbacks game, CommonPopupConfigData popups)
    {
        // Made ahead because it is used twice: InAppEventsManager takes it in its constructor, and
        // the graph gets the same object further down. A second StoreManager would leave the two
        // with different ones.
        var store = new StoreManager();
        // Shared by both services given to MediationAdsManager, which thus work on one object.
        var ads = new HouseAds();
        graph.AddDependency(new SignalBus());
        graph.AddDependency(new OrrinLifeCycleHandler());
        graph.AddDependency(new InactivityRestartHandler());
        // The bootloader's TearDown looks this one up to disable its file handler, before the
        // graph is disposed.
        graph.AddDependency(new CommonDataHandler());
        graph.AddDependency(new AssetProvider(configuration));
        graph.AddDependency(new CrossPromotionManager(new HouseFamilyRecord()));
        graph.AddDependency(new AdwallManager());
        graph.AddDependency(new UserDataHandler());
        // Wraps the same game object that is entered itself, as GameCallbacks, further down.
        graph.AddDependency(new GameCallbacksHandler(game));
        graph.AddDependency(new PopupManager(popups));
        graph.AddDependency(new TrackingQueue(), typeof(Track));
        // A component, not a plain object, so it comes from CreateSingletonComponent instead of
        // new.
        graph.AddDependency(DependencyManager.CreateSingletonComponent<SocialWrapper>());
        graph.AddDependency(new InAppEventsManager(store));
        graph.AddDependency(new RefillingW2EManager());
        graph.AddDependency(new RefillingInventoryManager());
        graph.AddDependency(new ForceUpdateManager());
        graph.AddDependency(new PlatformGamesManager(), typeof(CloudSaveManager));
        graph.AddDependency(new DeviceDetails());
        graph.AddDependency(new PrivacyHelper(new HouseConsent()));
        graph.AddDependency(new LocationDetailsFetcher());
        graph.AddDependency(new PeriodicMetricsManager());
        // The second argument is the type that others ask for: NativeCallbackHandler looks up
        // MMPManager, not AttributionWrapper.
        graph.AddDependency(new AttributionWrapper(new LocalAttribution()), typeof(MMPManager));
        graph.AddDependency(DependencyManager.CreateSingletonComponent<SessionTimeManager>(), typeof(TimeManager));
        graph.AddDependency(new PlayerProfileManager());
        // Once the first scene is open, the bootloader asks this one whether the service has given
        // no answer.
        graph.AddDependency(new RemoteConfigManager());
        graph.AddDependency(new AppServicesWrapper(new LocalAppServices()));
        graph.AddDependency(new IapManager(new HouseShop()));
        graph.AddDependency(store);
        graph.AddDependency(new InventoryManager());
        graph.AddDependency(game, typeof(GameCallbacks));
        graph.AddDependency(new MediationAdsManager(new HouseFirstService(ads), new HouseSecondService(ads)), typeof(AdsManager));
        // The bootloader shows its message about a silent service through this one.
        graph.AddDependency(new ScreenManager());
        graph.AddDependency(new CommonPrefsManager());
        graph.AddDependency(new NotificationManager(new DesktopNotificationCenter()));
        graph.AddDependency(new DownloadManager());
        graph.AddDependency(new AddressablesDownloadManager());
        graph.AddDependency(new OrrinServicesWrapper(new LocalOnlineServices()));
        graph.AddDependency(new LocalizationWrapper());
        graph.AddDependency(new HapticsManager());
        graph.AddDependency(new ConsentFlowsHelper());
        graph.AddDependency(new PostConsentFlowsHelper());
        graph.AddDependency(new SuperUsers());
        graph.AddDependency(new NoAdsManager());
        graph.AddDependency(new QuestsManager());
        graph.AddDependency(new AppOpenAdsManager());
        graph.AddDependency(new RuntimeCheatsManager());
        graph.AddDependency(new StoreUpdateManager());
    }
}
