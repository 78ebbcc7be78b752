namespace Numora.Duels;

/// <summary>What the leagues are called, and how the player climbs from one to the next.</summary>
internal static class LeagueRules
{
    private static readonly string[] Names =
    [
        "Bronze I", "Silver III", "Silver II", "Silver I", "Gold III", "Gold II", "Gold I",
        "Diamond III", "Diamond II", "Diamond I", "Eternal Master",
    ];

    public static string NameOf(BattleModeLeague league) => Names[(int)league];

    /// <summary>Points that lead on; nobody in the highest league has more.</summary>
    public static int GetPointsToLeagueUp(BattleModeLeague league) => league < BattleModeLeague.Gold3 ? 100 : 150;

    public static int GetPointsOnWin(BattleModeLeague player, BattleModeLeague opponent) => opponent.CompareTo(player) switch
    {
        0 => 25,
        < 0 => 20,
        _ => 30,
    };

    /// <summary>What further points make of a standing. They lead up one league at most.</summary>
    public static BattleModeGameOverResult Add(BattleModeGameOverResult standing, int points)
    {
        var (total, needed) = (standing.Points + points, GetPointsToLeagueUp(standing.League));
        if (total < needed)
            return standing with { Points = total };

        return standing.League == BattleModeLeague.EternalMaster
            ? standing with { Points = needed }
            : new BattleModeGameOverResult(standing.League + 1, total - needed);
    }
}
