/*
 * Writes attribution reports to a local log and remembers which game host it was started in. Start
 * stores that host, and IsInitialized compares it with the current one. The consent calls flip a
 * flag that Report checks before it writes.
 */
using Engine.Hosting;
using Tolvane.Contracts;

namespace Tolvane.Services.Local;

/// <summary>Nobody advertised and nobody links here, so no callback ever comes.</summary>
internal sealed class LocalAttribution() : LocalService("attribution"), IAttributionService
{
    /// <summary>
    /// Static, so a new instance in the same host still counts as started, while another host does
    /// not. The weak reference keeps a finished host from being held in memory.
    /// </summary>
    private static WeakReference<GameHost>? _startedIn;
    private bool _isStopped;

    /// <summary>A restart of the game does not start the service again.</summary>
    public bool IsInitialized => _startedIn?.TryGetTarget(out var host) == true && host == GameHost.Current;

    public void SetUser(string userId, string deviceUserId) => Note($"user {userId} {deviceUserId}");

    public void Listen(Action<IReadOnlyDictionary<string, object>> onAttributed, Action<object?> onLinkResolved, Action<string?> onDeferredDeepLink)
    {
    }

    public void Start() => _startedIn = new WeakReference<GameHost>(GameHost.Require());

    public void ReportEvent(string name, IReadOnlyDictionary<string, object>? parameters) => Report(name, parameters);

    public void ReportAdRevenue(string platform, string currency, double revenue, string network, string adType) =>
        Report("ad revenue", new { platform, currency, revenue, network, adType });

    public void ReportPurchase(PurchasedProduct product) => Report("purchase", product);

    public void LimitDataSharing(bool limited) => Note($"data sharing {(limited ? "limited" : "free")}");

    public void StopAllTracking() => _isStopped = true;

    public void OptInToTracking() => _isStopped = false;

    public void ResumeAllTracking() => _isStopped = false;

    /// <summary>
    /// While stopped, events, ad revenue and purchases are dropped, not queued; user and
    /// data-sharing notes call Note directly and are still written.
    /// </summary>
    private void Report(string what, object? details)
    {
        if (!_isStopped)
            Note(what, details);
    }
}
