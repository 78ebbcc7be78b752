/*
 * Reports app activation, events, purchases and ad revenue to a social service. Activation happens
 * when the component is created and again on each return from a pause, for which it listens to the
 * host from OnCreated until OnDestroyed. Calls to the service run inside Guard, so its failures
 * are logged.
 */
using Engine.Hosting;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Services.Local;

namespace Tolvane.Services;

/// <summary>Tells the social network that somebody plays, and what the in-app events hand on.</summary>
internal sealed class SocialWrapper : ComponentBaseManager
{
    /// <summary>To be set before the component is created.</summary>
    public ISocialEvents Service { get; init; } = new LocalSocialEvents();

    /// <summary>
    /// Nothing is left to do here, because OnCreated does the starting.
    /// </summary>
    public override Task Initialize() => Task.CompletedTask;

    public override void Dispose()
    {
    }

    public void SendGenericEvent(string name, IReadOnlyDictionary<string, object>? parameters = null) =>
        Guard.Run(() => Service.LogEvent(name, null, parameters));

    public void SendPurchaseEvent(string packId, decimal price, string currency) =>
        Guard.Run(() => Service.LogPurchase(price, currency, new Dictionary<string, object> { ["packId"] = packId }));

    public void SendAdRevenueEvent(string mediation, string network, double revenue, string country, string adType) =>
        Guard.Run(() => Service.LogEvent("ad_revenue", CommonUtil.ConvertDoubleToFloat(revenue), new Dictionary<string, object>
        {
            ["mediation"] = mediation,
            ["adNetwork"] = network,
            ["country"] = country,
            ["adType"] = adType,
        }));

    protected override void OnCreated()
    {
        GameHost.Require().Life.PauseChanged += OnApplicationPause;
        Activate();
    }

    /// <summary>
    /// Without this the host would go on calling a destroyed component.
    /// </summary>
    protected override void OnDestroyed() => GameHost.Require().Life.PauseChanged -= OnApplicationPause;

    private void OnApplicationPause(bool paused)
    {
        if (!paused)
            Activate();
    }

    private void Activate() => Guard.Run(() =>
    {
        if (Service.IsInitialized)
            Service.ActivateApp();
        else
            Service.Initialize(Service.ActivateApp);
    });
}
