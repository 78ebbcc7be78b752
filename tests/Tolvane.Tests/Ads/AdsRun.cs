/*
 * Sets up the real ads manager with the managers it leans on, over one scripted service and a
 * player whose progress is plain data. The constructor ends with the manager initialized but the
 * service not started; that takes Start, or AcceptSilently, which goes through the privacy step.
 * Tests then drive the manager, play events through Service and read the telemetry in Rows.
 */
using Tolvane.Ads;
using Tolvane.Ads.Data;
using Tolvane.Common;
using Tolvane.Consent;
using Tolvane.Contracts;
using Tolvane.Core;
using Tolvane.Core.LifeCycle;
using Tolvane.Economy;
using Tolvane.House;
using Tolvane.Players;

namespace Tolvane.Tests.Ads;

/// <summary>The real manager of the ads over a scripted service, and a player whose progress the test sets.</summary>
internal sealed class AdsRun : IDisposable
{
    private readonly AssetRun _run;
    private readonly DeviceDetails _device;
    private readonly Ticking _time = new();
    private readonly PlayedGame _player = new();

    /// <param name="usesSecond">The second service in place of the first.</param>
    public AdsRun(bool usesSecond = false, AdsRuntimes? runtimes = null, BasePlatformData? units = null)
    {
        // The two switches are written into the caller's object, so runs should not share one.
        // AdsPaceTests.Pace makes a new one at each reading.
        runtimes ??= new AdsRuntimes { RewardedVideoTotalCount = 3 };
        (runtimes.ShouldEnableFirstMediation, runtimes.ShouldEnableSecondMediation) = (!usesSecond, usesSecond);
        units ??= new BasePlatformData { RewardedAdsKey = ["film1", "film2"], InterstitialKey = ["break1", "break2"], BannersKey = ["strip"] };
        // Both services are enabled here and have the same units; the switches in the runtimes
        // choose between them.
        _run = new AssetRun(settings: new MultiMediationAdsAsset
        {
            ShouldEnableAds = true,
            EnableAdsFreeOption = true,
            DefaultAdsRuntimes = runtimes,
            FirstMediationSettings = new FirstMediationServiceSettings { ShouldEnable = true, AndroidData = units },
            SecondMediationSettings = new SecondMediationServiceSettings { ShouldEnable = true, AndroidData = units },
        });
        // Tests fetch this instance to play pausing and resuming. It is bound before the managers
        // below start, each of which is bound in turn for those after it.
        DependencyProvider.BindInstance(new OrrinLifeCycleHandler());
        _run.Start(new UserDataHandler());
        _device = _run.Start(new DeviceDetails());
        Privacy = _run.Start(new PrivacyHelper(new HouseConsent()));
        _run.Start(new NoAdsManager());
        var callbacks = _run.Start(new GameCallbacksHandler(_player));
        callbacks.IsInitComplete = true;
        _time.SecondsPlayed = 100000;
        // The same script stands in for both kinds of service, so tests need not know which one is
        // in use.
        Manager = new MediationAdsManager(Service, Service).With(_time);
        _run.Game.Wait(Manager.Initialize());
        // The type is given because inference would bind it as MediationAdsManager, and not under
        // the base type.
        DependencyProvider.BindInstance<AdsManager>(Manager);
    }

    public ScriptedAds Service { get; } = new();

    public MediationAdsManager Manager { get; }

    public PrivacyHelper Privacy { get; }

    public GameRun Game => _run.Game;

    public List<string> Rows => _run.Tracks.Rows;

    public static long Now => CommonUtil.GetCurrentTimestamp();

    public int Levels
    {
        get => _player.Levels;
        set => _player.Levels = value;
    }

    public long SecondsPlayed
    {
        set => _time.SecondsPlayed = value;
    }

    /// <summary>The service starts, and loads what has a price.</summary>
    public AdsRun Start()
    {
        Manager.InitializeAdsSDK();
        Game.Advance(0.1);
        return this;
    }

    /// <summary>As players do where nobody has to ask; the service starts with it.</summary>
    public void AcceptSilently()
    {
        // The country has to be known before the popup is tried, since it decides whether the
        // player is asked.
        _device.SetCountryCode("JP");
        Game.Wait(Privacy.TryShowingPrivacyPopup());
        Game.Advance(0.1);
    }

    public void Dispose()
    {
        // The manager goes first, while the game whose sound it gives back still exists.
        Manager.Dispose();
        _run.Dispose();
    }
}
