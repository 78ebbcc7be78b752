using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Economy;

namespace Tolvane.Store;

/// <summary>Another offer every day, by universal time, so that friends in all countries have the same.</summary>
public sealed class DailyRotatingOfferCardConfig(IReadOnlyList<StoreRowConfig> rotatingOffers) : StoreSubConfig
{
    /// <summary>Until the next offer.</summary>
    public static long SecondsLeft => CommonConstants.SECONDS_IN_DAY - CommonUtil.GetCurrentTimestamp() % CommonConstants.SECONDS_IN_DAY;

    public override StoreRowConfig? GetCurrentSubConfig() =>
        rotatingOffers.Count == 0 ? null : rotatingOffers[(int)(CommonUtil.GetCurrentTimestamp() / CommonConstants.SECONDS_IN_DAY % rotatingOffers.Count)];
}

/// <summary>An offer that can be taken once.</summary>
public sealed class VanishIfPurchasedConfig(StoreRowConfig oneTimeOffer) : StoreSubConfig
{
    public override StoreRowConfig? GetCurrentSubConfig() =>
        DependencyProvider.Get<StoreManager>().HasPurchasedProductId(oneTimeOffer.PlatformProductId) ? null : oneTimeOffer;
}

/// <summary>An offer that another one follows when it is taken.</summary>
public sealed class OneTimeOfferCardConfig(VanishIfPurchasedConfig oneTimeOffer, StoreSubConfig replacementOffer) : StoreSubConfig
{
    public override StoreRowConfig? GetCurrentSubConfig() =>
        oneTimeOffer.GetCurrentSubConfig() ?? replacementOffer.GetCurrentSubConfig();
}
