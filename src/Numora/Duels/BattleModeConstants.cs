namespace Numora.Duels;

/// <summary>How often the player is to win, and how fast an opponent may be.</summary>
internal static class BattleModeConstants
{
    public const int PlayerMatchHistoryCount = 20;

    public const int Lives = 3;

    // Seconds for each tile, on easy levels and on all others.
    public const float EasyMinTime = 1.0f;
    public const float EasyMaxTime = 5.0f;
    public const float MedMinTime = 1.3f;
    public const float MedMaxTime = 9.0f;

    /// <summary>The share of duels that the player should win in each league.</summary>
    public static double WinRate(BattleModeLeague league) => league switch
    {
        <= BattleModeLeague.Silver3 => 0.8,
        <= BattleModeLeague.Gold3 => 0.75,
        <= BattleModeLeague.Diamond3 => 0.7,
        <= BattleModeLeague.Diamond1 => 0.65,
        _ => 0.6,
    };
}
