using Tolvane.Contracts;

namespace Tolvane.Ads.Mediation;

/// <summary>A service that knows its ads by the names of their units, and reports for all units of a kind at once.</summary>
public interface IFirstAdService
{
    /// <summary>The service has started; with the country it is in.</summary>
    event Action<string>? Initialized;

    /// <summary>An ad that covers the whole game is on show.</summary>
    bool IsFullScreenAdOpen { get; }

    bool HasUserConsent { get; set; }

    bool DoNotSell { set; }

    void SetSdkKey(string key);

    void SetUserId(string id);

    /// <summary>Starts it; once.</summary>
    void Initialize();

    /// <summary>Who hears of the ads of a kind; null for nobody.</summary>
    void Listen(AdFormat format, Action<AdEvent>? listener);

    void CreateBanner(string unitId, AdPosition position);

    void SetBannerExtraParameter(string unitId, string key, string value);

    void SetBannerPlacement(string unitId, string placement);

    void HideBanner(string unitId);

    void Load(AdFormat format, string unitId);

    void Show(AdFormat format, string unitId);

    bool IsReady(AdFormat format, string unitId);

    void ShowMediationDebugger();
}
