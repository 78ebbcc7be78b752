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

internal static class DailyChallengePlayStates
{
    /// <summary>Nothing more can be won on the day.</summary>
    public static bool IsFlawless(this DailyChallengePlayState state) =>
        state is DailyChallengePlayState.Completed or DailyChallengePlayState.ThreeCrown;

    /// <summary>Points for the month.</summary>
    public static int Crowns(this DailyChallengePlayState state) => state switch
    {
        DailyChallengePlayState.OneCrown => 1,
        DailyChallengePlayState.TwoCrown => 2,
        DailyChallengePlayState.Completed or DailyChallengePlayState.ThreeCrown => 3,
        _ => 0,
    };
}
