/*
 * Allows the duel notification only while duels are unlocked, and picks its words by whether any
 * season has a game played.
 */
using Numora.Duels;
using Tolvane.Core;
using Tolvane.Notifications;

namespace Numora.Notifications;

/// <summary>Invites to the first duel, later to the next one.</summary>
internal sealed class BattleModeScheduleCondition : NotificationScheduleCondition
{
    public required NotificationDetail UnlockNotifDetails { get; init; }

    public required NotificationDetail AwaitNotifDetails { get; init; }

    private static BattleModeFeature? Duels => DependencyProvider.TryGetInstance<BattleModeFeature>();

    /// <summary>
    /// Without the feature the comparison is null == true, thus false, and nothing is scheduled.
    /// </summary>
    public override bool CanSchedule(NotificationDetail detail) => Duels?.IsBattleModeUnlocked() == true;

    public override void UpdateMetaData(NotificationDetail detail)
    {
        if (Duels is { } duels)
            detail.TakeLookOf(HasPlayed(duels) ? AwaitNotifDetails : UnlockNotifDetails);
    }

    /// <summary>
    /// Seasons are nested by year; with none recorded the answer is false, which leads to the
    /// unlock words.
    /// </summary>
    private static bool HasPlayed(BattleModeFeature duels) =>
        duels.GetAllSeasonsData().Values.SelectMany(year => year.Values).Any(season => season.TotalGamesPlayed > 0);
}
