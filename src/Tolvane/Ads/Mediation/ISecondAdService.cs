using Tolvane.Contracts;

namespace Tolvane.Ads.Mediation;

/// <summary>A service that has an object for each ad unit.</summary>
public interface ISecondAdService
{
    event Action? InitSuccess;

    /// <summary>An ad that covers the whole game is on show.</summary>
    bool IsFullScreenAdOpen { get; }

    void SetUserId(string id);

    void Init(string appKey, string userId);

    void SetConsent(bool hasConsent);

    void SetMetaData(string key, string value);

    /// <param name="position">Of banners.</param>
    IAdObject Create(AdFormat format, string unitId, AdPosition position = AdPosition.BOTTOM);

    void LaunchTestSuite();
}

/// <summary>One ad unit of the service.</summary>
public interface IAdObject
{
    event Action<AdEvent>? Happened;

    bool IsReady { get; }

    void Load();

    void Show();

    void Hide();

    void Destroy();
}
