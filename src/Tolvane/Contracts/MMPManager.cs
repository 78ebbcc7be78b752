using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Tracking;

namespace Tolvane.Contracts;

/// <summary>Tells where an installation came from, and those who brought it what became of it.</summary>
public abstract class MMPManager : BaseManager
{
    /// <param name="mediation">Who chose the ad.</param>
    /// <param name="network">Who paid for it.</param>
    /// <param name="revenue">US dollars.</param>
    /// <param name="country">Two letters.</param>
    /// <param name="adType">The kind of ad.</param>
    public abstract void SendAdRevenueEvent(string mediation, string network, double revenue, string country, string adType);

    public abstract void SendPurchaseEvent(string packId, decimal price, string currency);

    public abstract void SendPurchaseEvent(PurchasedProduct product);

    public abstract void SendGenericEvent(string name, Dictionary<string, object>? parameters = null);

    /// <summary>The count goes into the parameters.</summary>
    public abstract void SendGenericEvent(string name, long count, Dictionary<string, object>? parameters = null);

    /// <summary>The player has decided anew about the use of data.</summary>
    public abstract void SetConsentFlags();

    /// <summary>Starts the service; once for the process. Not before the player was asked for consent.</summary>
    public abstract void InitializeMMPSDK();

    /// <summary>The device has found out how the game was installed. An incomplete message is reported and left out.</summary>
    /// <param name="action">What the device reports.</param>
    /// <param name="jsonData">Its payload.</param>
    public virtual void OnReceiveCallback(string action, string jsonData)
    {
        try
        {
            if (action == "SendInstallTracking")
                TrackInstall(JObject.Parse(jsonData));
            else if (action == "SendSocialAMMTracking")
                TrackSocialInstall(JObject.Parse(jsonData));
        }
        catch (Exception exception) when (exception is JsonException or KeyNotFoundException)
        {
            Dudodu.LogException(exception);
        }
    }

    private static void TrackInstall(JObject data) => Track.AddTracking(
        TrackingConstants.TRACK_INSTALL, Read(data, "installSource"), Read(data, "installMedium"), Read(data, "installerType"),
        Read(data, "installContent"), Read(data, "installCampaign"), $"{Find(data, "clickTimestamp")}_{Find(data, "installTimestamp")}");

    private static void TrackSocialInstall(JObject data) => Track.AddTracking(
        "social_amm", Read(data, "installSource"), Read(data, "installCampaign"), Read(data, "socialData"),
        Read(data, "socialNonce"), Read(data, "timeVal"), Read(data, "socialAppKey"));

    private static string Read(JObject data, string name) =>
        Find(data, name) ?? throw new KeyNotFoundException($"\"{name}\" has no value");

    /// <summary>Null where the value is; a missing name fails.</summary>
    private static string? Find(JObject data, string name) => data[name] switch
    {
        null => throw new KeyNotFoundException($"There is no \"{name}\""),
        JValue { Value: null } => null,
        JValue value => value.ToString(CultureInfo.InvariantCulture),
        var structure => structure.ToString(Formatting.None),
    };
}
