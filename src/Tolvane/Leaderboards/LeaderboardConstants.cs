namespace Tolvane.Leaderboards;

public static class LeaderboardConstants
{
    /// <summary>Stands for the player among the names of the bots; none of them can be called so.</summary>
    public const string PlayerIdentifier = "%_P_%";
}
