/*
 * Plays an ad service without a network: a unit loads when Revenues has an entry for it, and
 * showing it only notes its name. The first kind of service hears events through one listener for
 * each format, the second through an object for each unit; both share the loaded units and the
 * list of shown ones. Apart from starting and loading, nothing happens by itself, so a test
 * reports closing, rewards and payments with Tell.
 */
using Tolvane.Ads.Mediation;
using Tolvane.Contracts;

namespace Tolvane.Tests.Ads;

/// <summary>Both kinds of service over one script: a test says what each unit brings, and what happens to it.</summary>
internal sealed class ScriptedAds : IFirstAdService, ISecondAdService
{
    /// <summary>
    /// Listeners of the second kind of service, by unit.
    /// </summary>
    private readonly Dictionary<string, Action<AdEvent>> _units = [];
    /// <summary>
    /// Listeners of the first kind, by format; null after one was taken away.
    /// </summary>
    private readonly Dictionary<AdFormat, Action<AdEvent>?> _kinds = [];
    private readonly HashSet<string> _loaded = [];

    public event Action<string>? Initialized;

    public event Action? InitSuccess;

    /// <summary>US dollars by unit; a unit without any never loads.</summary>
    public Dictionary<string, double> Revenues { get; } = [];

    /// <summary>What was shown, in order.</summary>
    public List<string> Shown { get; } = [];

    public Dictionary<string, string> MetaData { get; } = [];

    public int Starts { get; private set; }

    public bool IsFullScreenAdOpen { get; set; }

    public bool HasUserConsent { get; set; }

    public bool DoNotSell { get; set; }

    public void Tell(AdFormat format, string unit, AdStep step)
    {
        // A unit's own listener goes first and the format's is the fallback. With neither, the
        // event is dropped.
        if (_units.TryGetValue(unit, out var listener))
            listener(new AdEvent(step, unit, Message: "scripted"));
        else
            _kinds.GetValueOrDefault(format)?.Invoke(new AdEvent(step, unit, Message: "scripted"));
    }

    public void SetSdkKey(string key)
    {
    }

    public void SetUserId(string id)
    {
    }

    public void Initialize()
    {
        Starts++;
        Initialized?.Invoke("DE");
    }

    public void Init(string appKey, string userId)
    {
        // Both ways of starting share one counter, so a test can check for a single start
        // whichever service is in use.
        Starts++;
        InitSuccess?.Invoke();
    }

    public void Listen(AdFormat format, Action<AdEvent>? listener) => _kinds[format] = listener;

    public void CreateBanner(string unitId, AdPosition position)
    {
    }

    public void SetBannerExtraParameter(string unitId, string key, string value)
    {
    }

    public void SetBannerPlacement(string unitId, string placement)
    {
    }

    public void HideBanner(string unitId)
    {
    }

    /// <summary>
    /// The listener is looked up when the event comes, not when the load is asked for.
    /// </summary>
    public void Load(AdFormat format, string unitId) => Load(unitId, happened => _kinds.GetValueOrDefault(format)?.Invoke(happened));

    public void Show(AdFormat format, string unitId) => Show(unitId);

    public bool IsReady(AdFormat format, string unitId) => _loaded.Contains(unitId);

    public void ShowMediationDebugger()
    {
    }

    public void SetConsent(bool hasConsent) => HasUserConsent = hasConsent;

    public void SetMetaData(string key, string value) => MetaData[key] = value;

    public IAdObject Create(AdFormat format, string unitId, AdPosition position) => new Unit(this, unitId);

    public void LaunchTestSuite()
    {
    }

    private void Load(string unit, Action<AdEvent> tell)
    {
        // The price is tested first, so a unit without one never enters the loaded set. Loading a
        // unit that is already loaded tells nothing, and neither does a load that fails.
        if (Revenues.TryGetValue(unit, out var revenue) && _loaded.Add(unit))
            tell(new AdEvent(AdStep.Loaded, unit, new LoadedAd(revenue, "test", "test_network", unit, "exact", "de")));
    }

    private void Show(string unit)
    {
        // A shown ad is used up and must be loaded again before it is ready.
        _loaded.Remove(unit);
        Shown.Add(unit);
    }

    private sealed class Unit(ScriptedAds ads, string unitId) : IAdObject
    {
        public event Action<AdEvent>? Happened
        {
            // One listener for each unit: a later one replaces the former, and removing drops
            // whichever is there.
            add => ads._units[unitId] = value!;
            remove => ads._units.Remove(unitId);
        }

        public bool IsReady => ads._loaded.Contains(unitId);

        public void Load() => ads.Load(unitId, happened => ads._units.GetValueOrDefault(unitId)?.Invoke(happened));

        public void Show() => ads.Show(unitId);

        public void Hide()
        {
        }

        /// <summary>
        /// Only the listener goes. The unit stays loaded, so a new object for the same id is ready
        /// at once.
        /// </summary>
        public void Destroy() => ads._units.Remove(unitId);
    }
}
