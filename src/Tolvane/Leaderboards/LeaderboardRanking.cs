namespace Tolvane.Leaderboards;

internal static class LeaderboardRanking
{
    /// <summary>Best first; among equal scores the player comes first.</summary>
    public static List<KeyValuePair<string, long>> Rank(IEnumerable<KeyValuePair<string, long>> scores) =>
        [.. scores.OrderByDescending(entry => entry.Value).ThenByDescending(entry => entry.Key == LeaderboardConstants.PlayerIdentifier)];
}
