/*
 * Passes the calls of the second service on to HouseAds, with one Unit for each Create. A Unit
 * keeps its format and id, and raises its own Happened for what becomes of its loads and shows.
 * Consent and the open state belong to the shared HouseAds.
 */
using Tolvane.Ads.Mediation;
using Tolvane.Common;
using Tolvane.Contracts;

namespace Tolvane.House;

/// <summary>The house's messages in the manner of the second service: an object for each unit.</summary>
public sealed class HouseSecondService(HouseAds ads) : ISecondAdService
{
    public event Action? InitSuccess;

    public bool IsFullScreenAdOpen => ads.IsOpen;

    public void SetUserId(string id)
    {
    }

    public void Init(string appKey, string userId) => InitSuccess?.Invoke();

    public void SetConsent(bool hasConsent) => ads.HasConsent = hasConsent;

    public void SetMetaData(string key, string value)
    {
    }

    public IAdObject Create(AdFormat format, string unitId, AdPosition position) => new Unit(ads, format, unitId);

    public void LaunchTestSuite() => Dudodu.Log("The house has nothing to test.");

    private sealed class Unit(HouseAds ads, AdFormat format, string unitId) : IAdObject
    {
        public event Action<AdEvent>? Happened;

        public bool IsReady => ads.IsReady(format, unitId);

        public void Load() => ads.Load(format, unitId, Tell);

        public void Show()
        {
            // A strip that was shown is told as Displayed; one that could not be shown is told by
            // no event.
            if (format != AdFormat.Banner)
                ads.Show(format, unitId, Tell);
            else if (ads.ShowBanner(unitId))
                Tell(new AdEvent(AdStep.Displayed, unitId));
        }

        public void Hide() => ads.HideBanner(unitId);

        /// <summary>
        /// Drops the subscribers only: a film still running goes on, but its end is told to nobody.
        /// </summary>
        public void Destroy() => Happened = null;

        private void Tell(AdEvent happened) => Happened?.Invoke(happened);
    }
}
