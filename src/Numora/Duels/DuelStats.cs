using Numora.Duels.Tickets;

namespace Numora.Duels;

/// <summary>How the telemetry of duel popups describes the player.</summary>
internal static class DuelStats
{
    /// <summary>Empty where there is no such season.</summary>
    public static string Write(BattleModeLeague league, BattleModeSeasonData? season) =>
        season == null ? "" : $"{league}_{season.Wins}_{season.Losses}_{DuelTickets.Count}";
}
