namespace Tolvane.Races;

/// <summary>Save files rely on the numbers.</summary>
public enum RaceStateEnum
{
    Locked = 0,
    NotStarted = 1,
    InProgress = 2,

    /// <summary>The race is decided, and the player has not taken leave of it yet.</summary>
    Rewards = 3,
}
