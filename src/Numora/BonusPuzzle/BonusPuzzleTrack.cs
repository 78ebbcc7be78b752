using Numora.Constants;
using Tolvane.Leaderboards;
using Tolvane.Tracking;

namespace Numora.BonusPuzzle;

/// <summary>The telemetry rows of the bonus puzzle and their words.</summary>
internal static class BonusPuzzleTrack
{
    public const string Unlock = GameTrackingConstants.TRACK_BP_UNLOCK;
    public const string RunIsThere = GameTrackingConstants.TRACK_BP_UNLOCK_DAILY;
    public const string Tutorial = GameTrackingConstants.TRACK_BP_FTUE;
    public const string TutorialPlays = GameTrackingConstants.TRACK_BONUS_PUZZLE_FTUE_2;
    public const string TutorialEnd = "bonus_puzzle_ftue_screen2";
    public const string Countdown = "bp_timer_animation";
    public const string Leaderboard = "bp_leaderboard";
    public const string Results = "bp_lb_results";
    public const string LockedNotice = "bp_locked_toaster";
    public const string QuitPopup = "bp_quit_level";
    public const string GameOver = "bp_game_over";
    public const string Information = "bp_lb_info";

    public const string View = TrackingConstants.TRACK_VIEW;
    public const string Click = TrackingConstants.TRACK_CLICK;
    public const string Close = TrackingConstants.TRACK_CLOSE;
    public const string Claim = TrackingConstants.TRACK_CLAIM;
    public const string Continue = GameTrackingConstants.TRACK_CONTINUE;

    public static void Dialog(string p, string c, string o, string f, string g = "") =>
        Track.AddTracking(TrackingConstants.TRACK_DIALOG, p, c, o, f, g);

    /// <param name="p">The run.</param>
    /// <param name="c">What happens in it.</param>
    public static void Game(string p, string c, string o = "", string f = "", string g = "") =>
        Track.AddTracking(TrackingConstants.TRACK_GAME, p, c, o, f, g);

    /// <summary>The player's place; empty where he has none.</summary>
    public static string PlaceIn(IReadOnlyList<LeaderboardPanelData>? rows) =>
        rows?.FirstOrDefault(row => row.IsCurrentPlayer) is { } own ? $"{own.Position}" : "";
}
