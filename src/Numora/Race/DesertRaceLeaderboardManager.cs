namespace Numora.Race;

/// <summary>The runners of the race and the player's place among them.</summary>
internal abstract class DesertRaceLeaderboardManager
{
    public abstract bool IsDesertRaceStartPopupCoolDownOver();

    /// <summary>Unix seconds; 0 for never.</summary>
    public abstract long GetDesertRaceStartPopupLastSeenTime();

    /// <summary>Ends a race that is decided.</summary>
    public abstract void CheckGameOver();

    /// <summary>From 1.</summary>
    public abstract int GetPlayerRank();

    public abstract int GetPlayerScore();
}
