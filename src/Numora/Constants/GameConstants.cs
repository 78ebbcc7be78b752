/*
 * Holds fixed keys, texts, sizes and level numbers as compile-time constants, and a few word lists
 * as read-only properties. There is no logic and no changing state, so nothing has to be set up
 * before use. The lists are built once, when the class is first used, and readers share the same
 * instances. Their positions count from 0, so a number that counts from 1 has to be lowered by one
 * first.
 */
namespace Numora.Constants;

/// <summary>Keys and numbers that several features of the game share.</summary>
internal static class GameConstants
{
    public const string GAME_ID = "qiv";

    /// <summary>Keys of the remote configuration.</summary>
    public const string DAILY_QUEST_RUNTIMES = "daily_quest_runtimes";
    /// <summary>
    /// The text is what a lookup goes by, not the constant's name: renaming the constant is
    /// harmless, but another text asks for another entry.
    /// </summary>
    public const string LADDER_RUNTIMES = "ladder_runtimes";
    public const string FONT_RUNTIME = "font_runtime";
    public const string DlrGameboardSurfacingRuntimeKey = "dlr_gameboard_surfacing";
    public const string GameOverLeaderboardSurfacingRuntimeKey = "game_over_lb_surfacing";

    /// <summary>Content keys of the level catalogues.</summary>
    public const string RELAX_CATALOGUE = "catalogue_relax";
    /// <summary>
    /// Each catalogue has a key of its own; two equal texts would make two modes read the same
    /// levels.
    /// </summary>
    public const string EXPERT_CATALOGUE = "catalogue_expert";
    public const string DAILY_CHALLENGE_CATALOGUE = "catalogue_dc";
    public const string BATTLEMODE_CATALOGUE = "catalogue_battlemode";

    /// <summary>Beyond the last level of a catalogue, the levels from this one on come again.</summary>
    public const int RELAX_LOOPING_START_LEVEL = 603;
    public const int EXPERT_LOOPING_START_LEVEL = 30;
    public const int EASY_LOOPING_START_LEVEL = 124;
    public const int MEDIUM_LOOPING_START_LEVEL = 90;
    public const int HARD_LOOPING_START_LEVEL = 67;
    /// <summary>
    /// The same number as for hard, but a constant of its own, so that either can change without
    /// the other.
    /// </summary>
    public const int EPIC_LOOPING_START_LEVEL = 67;

    /// <summary>Rows, and columns, of the five pictures of a jigsaw event.</summary>
    public const int JIGSAW_EVENT_FIRST_PUZZLE_ROWS = 5;
    /// <summary>
    /// Each picture has one row and one column more than the last: 5 x 5 = 25 pieces in the first,
    /// 6 x 6 = 36 here, 9 x 9 = 81 in the fifth.
    /// </summary>
    public const int JIGSAW_EVENT_SECOND_PUZZLE_ROWS = 6;
    public const int JIGSAW_EVENT_THIRD_PUZZLE_ROWS = 7;
    public const int JIGSAW_EVENT_FOURTH_PUZZLE_ROWS = 8;
    public const int JIGSAW_EVENT_FIFTH_PUZZLE_ROWS = 9;

    public const string BLACK_OVERLAY = "BlackOverlay";
    public const string BATTLEMODE = "Battlemode";
    public const string DESERT_RACE_POPUP = "desert_race_popup";
    public const string DESERT_RACE_LEADERBOARD = "desert_race_leaderboard";
    public const int LEADERBOARD_STAR_MULTIPLIER = 5;

    /// <summary>Canvas units.</summary>
    public const float FTUE_BOARD_SPACING = 500;
    public const float DISTANCE_BETWEEN_RACK_AND_BOARD = 20;

    /// <summary>Seconds.</summary>
    public const float ANIM_DELAY = 0.03f;

    public const string ADS_NOT_AVAILABLE_TEXT = "Ads Not Available!";
    public const string COMING_SOON_TEXT = "Coming Soon!";

    /// <summary>
    /// The order matters: the second text starts with "Then" and makes sense only after the first.
    /// </summary>
    public static IReadOnlyList<string> FTUE_INSTRUCTIONS { get; } =
    [
        "Tap to select an empty tile",
        "Then tap to select the correct tile to make equation true",
        "You can also drag the correct tile to the empty tile",
    ];

    /// <summary>
    /// January is at 0, so month 3 of a date is read at 3 - 1 = 2, which gives March.
    /// </summary>
    public static IReadOnlyList<string> MONTHS { get; } =
    [
        "January", "February", "March", "April", "May", "June",
        "July", "August", "September", "October", "November", "December",
    ];

    /// <summary>
    /// Same order and positions as MONTHS, so one index serves both lists.
    /// </summary>
    public static IReadOnlyList<string> MONTHINSHORT { get; } =
        ["Jan", "Feb", "Mar", "Apr", "May", "Jun", "Jul", "Aug", "Sep", "Oct", "Nov", "Dec"];

    /// <summary>
    /// Rank 1 is at 0 and rank 5 at 4. There is no word for a sixth rank, and asking for one
    /// throws.
    /// </summary>
    public static IReadOnlyList<string> RANKTEXT { get; } = ["first", "second", "third", "fourth", "fifth"];
}
