/*
 * Holds the names of the game's music and sounds, so that callers share one spelling. It neither
 * loads nor plays anything.
 */
namespace Numora.Constants;

internal static class AudioConstants
{
    /// <summary>
    /// Music for the chapter reveal; the sound of the same moment is chapter_reveal, further down.
    /// </summary>
    public const string ChapterRevealBgMusic = "chapter_reveal_bgm";
    public const string SelectCellAudioClipName = "select_cell";
    public const string ReleaseCellAudioClipName = "release_cell";
    public const string CorrectAudioClipName = "correct";
    public const string IncorrectAudioClipName = "incorrect";
    public const string LevelCompleteAudioClipName = "level_complete";
    public const string LevelOutroTextAudioClipName = "level_outro";
    /// <summary>
    /// The values do not always follow the constants' names, as here, so look a value up instead of
    /// deriving it.
    /// </summary>
    public const string HintTapAudioClipName = "hint_powerup";
    public const string ChapterRevealAudioClipName = "chapter_reveal";
    public const string LevelOpenAudioClipName = "level_open";
    public const string CoinAudioClipName = "coin";
    /// <summary>
    /// StreakUpAudioClipName has the same value, so another sound under this name is heard in both
    /// places.
    /// </summary>
    public const string WaterAddAudioClipName = "water_add";
    public const string CoinSpawnAudioClipName = "coin_spawn";
    public const string LeaderboardMoveAudioClipName = "leaderboard_move";
    public const string LeaderboardPlaceAudioClipName = "leaderboard_place";
    public const string LeaderboardLeagueUpgradeAudioClipName = "leaderboard_league_upgrade";
    public const string ConfettiAudioClipName = "confetti";
    public const string BattleModeLoseAudioClipName = "bm_player_lose";
    public const string BattleModeTickAudioClipName = "tick_short";
    public const string BattleModeMatchFoundAudioClipName = "match_found";
    public const string BattleModeUpgradeAudioClipName = "bm_upgrade";
    public const string JigsawPuzzleCompletedAudioClipName = "jigsaw_puzzle_completed_sound";
    public const string MeterAudioClipName = "meter_sound";
    public const string StreakUpAudioClipName = "water_add";
    /// <summary>
    /// The bonus puzzle has its own pair for right and wrong answers, apart from correct and
    /// incorrect above.
    /// </summary>
    public const string BonusPuzzleCorrectAnswer = "bonus_puzzle_correct";
    public const string BonusPuzzleInCorrectAnswer = "bonus_puzzle_incorrect";
    public const string BonusPuzzleBgm = "bp_bg_music";
    public const string BonusPuzzleStreakFx = "bonus_puzzle_streak_fx";
}
