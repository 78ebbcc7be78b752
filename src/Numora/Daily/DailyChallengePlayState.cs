namespace Numora.Daily;

/// <summary>How far the player came on one day. Save files hold the number.</summary>
internal enum DailyChallengePlayState
{
    NotPlayed = 0,
    Played = 1,

    /// <summary>Counts like <see cref="ThreeCrown"/>; older files may hold it.</summary>
    Completed = 2,
    OneCrown = 3,
    TwoCrown = 4,
    ThreeCrown = 5,
}
