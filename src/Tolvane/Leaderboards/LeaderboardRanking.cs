namespace Tolvane.Leaderboards;

internal static class LeaderboardRanking
{
    /// <summary>Best first; among equal scores the player comes first.</summary>
    public static List<LeaderboardScore> Rank(Dictionary<string, long> scores)
    {
        var all = new List<LeaderboardScore>(scores.Count);
        foreach (var (name, score) in scores)
            all.Add(new LeaderboardScore(name, score));
        return [.. all.Order()];
    }
}

/// <summary>
/// Of one participant. A class that compares itself: sorting pairs by their numbers would have to be compiled when the
/// first level ends, while the player waits.
/// </summary>
public sealed record LeaderboardScore(string Name, long Score) : IComparable<LeaderboardScore>
{
    public bool IsPlayer => Name == LeaderboardConstants.PlayerIdentifier;

    /// <summary>The better one comes first.</summary>
    public int CompareTo(LeaderboardScore? other) =>
        Score != other?.Score ? (other?.Score ?? 0).CompareTo(Score) : other.IsPlayer.CompareTo(IsPlayer);
}
