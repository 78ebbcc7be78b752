namespace Numora.Race;

/// <summary>Save files rely on the numbers.</summary>
internal enum RaceStateEnum
{
    Locked = 0,
    NotStarted = 1,
    InProgress = 2,
    Rewards = 3,
}
