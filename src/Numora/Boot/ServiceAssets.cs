/*
 * Gathers the settings for notifications, house messages, ads, in-app events and forced updates.
 * They are listed as plain objects, so whoever takes them has to tell them apart by their type.
 */
using Numora.Breaks;
using Numora.Notifications;
using Tolvane.Core.Conditionals;
using Tolvane.Telemetry;
using Tolvane.Updates;

namespace Numora.Boot;

/// <summary>Settings of what goes on around the game.</summary>
internal static class ServiceAssets
{
    /// <summary>
    /// Built anew on each read: keep the list where the same instances are needed again.
    /// </summary>
    public static IReadOnlyList<object> All =>
    [
        NotificationAssets.Channels,
        NotificationAssets.Details,
        HouseMessageList.Asset,
        AdsSettings.Asset,
        new InAppEventsAsset
        {
            LtvEvents = [new(0.05f, 0.05f, 0.5f), new(1, 0.5f, 5), new(6, 2, 20)],
            StartCohortDay = 0,
            EndCohortDay = 7,
        },
        new ForceUpdateAsset
        {
            Func = new Conditional<bool>
            {
                HasCondition = true,
                Condition = new ForceUpdateConditionAsset(),
                SelectedMethodName = nameof(ForceUpdateConditionAsset.ShouldShowUpdate),
            },
        },
    ];
}
