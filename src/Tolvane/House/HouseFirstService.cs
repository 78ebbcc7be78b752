/*
 * Passes the calls of the first service on to HouseAds, which decides what loads, shows and is
 * ready. Results come back as events through Tell, which picks the listener by format, so units of
 * one format share it. Consent and the open state live in HouseAds, not here.
 */
using Tolvane.Ads.Mediation;
using Tolvane.Common;
using Tolvane.Contracts;

namespace Tolvane.House;

/// <summary>The house's messages in the manner of the first service: one listener for all units of a kind.</summary>
public sealed class HouseFirstService(HouseAds ads) : IFirstAdService
{
    private readonly Dictionary<AdFormat, Action<AdEvent>?> _listeners = [];

    public event Action<string>? Initialized;

    public bool IsFullScreenAdOpen => ads.IsOpen;

    public bool HasUserConsent
    {
        get => ads.HasConsent;
        set => ads.HasConsent = value;
    }

    /// <summary>Nothing is ever sold.</summary>
    public bool DoNotSell { get; set; }

    public void SetSdkKey(string key)
    {
    }

    public void SetUserId(string id)
    {
    }

    /// <summary>
    /// Answers before it returns, so whoever wants the country code must subscribe first.
    /// </summary>
    public void Initialize() => Initialized?.Invoke(CommonUtil.GetCountryCodeFromNative());

    /// <summary>
    /// Replaces the listener of this format; null silences it.
    /// </summary>
    public void Listen(AdFormat format, Action<AdEvent>? listener) => _listeners[format] = listener;

    public void CreateBanner(string unitId, AdPosition position) => Load(AdFormat.Banner, unitId);

    public void SetBannerExtraParameter(string unitId, string key, string value)
    {
    }

    public void SetBannerPlacement(string unitId, string placement)
    {
    }

    public void HideBanner(string unitId) => ads.HideBanner(unitId);

    public void Load(AdFormat format, string unitId) => ads.Load(format, unitId, happened => Tell(format, happened));

    public void Show(AdFormat format, string unitId)
    {
        // A banner reports RevenuePaid only when the strip could be shown, otherwise nothing.
        // Other formats report their own steps from HouseAds.
        if (format != AdFormat.Banner)
            ads.Show(format, unitId, happened => Tell(format, happened));
        else if (ads.ShowBanner(unitId))
            Tell(format, new AdEvent(AdStep.RevenuePaid, unitId));
    }

    public bool IsReady(AdFormat format, string unitId) => ads.IsReady(format, unitId);

    public void ShowMediationDebugger() => Dudodu.Log("The house has nothing to debug.");

    private void Tell(AdFormat format, AdEvent happened) => _listeners.GetValueOrDefault(format)?.Invoke(happened);
}
