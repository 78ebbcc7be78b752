using System.Globalization;
using Numora.Board;
using Numora.Constants;

namespace Numora.Duels.Opponents;

/// <summary>How fast the player is, from which follows how fast an opponent may be.</summary>
/// <param name="Key">Where the times come from.</param>
/// <param name="Average">Seconds for each tile.</param>
internal sealed record PlayerPace(string Key, float Average, IReadOnlyList<float> Times)
{
    private const float Unknown = 5;
    private const float FromEasyToOthers = 1.7f;

    // Beyond these somebody has cheated, or left the board alone.
    private const float Shortest = 1;
    private const float Longest = 9;

    /// <summary>From earlier duels; whoever has played none yet is known from the ordinary levels.</summary>
    public static PlayerPace Find(PlayerProgressManager player, LevelDifficulty difficulty)
    {
        var (easy, medium) = ($"{LevelDifficulty.Easy}", $"{LevelDifficulty.Medium}");
        return Read(player, KeyOf(difficulty))
            ?? (difficulty == LevelDifficulty.Easy
                ? Read(player, easy)
                : Read(player, medium) ?? Read(player, easy, FromEasyToOthers))
            ?? new PlayerPace(easy, Unknown, []);
    }

    /// <param name="tiles">Those that were right.</param>
    public static void Remember(PlayerProgressManager player, LevelDifficulty difficulty, int seconds, int tiles)
    {
        if (seconds > 0 && tiles > 0)
            player.SetAvgMoveTimePerModeAndDiff(KeyOf(difficulty), Math.Clamp((float)seconds / tiles, Shortest, Longest));
    }

    public string Describe(bool willPlayerWin) => string.Create(
        CultureInfo.InvariantCulture,
        $"Key: {Key}, PlayerWin: {willPlayerWin}, PlayerAvgMoveTime: {Average},History: {BotSchedule.Write(Times)}");

    private static string KeyOf(LevelDifficulty difficulty) => $"{GameConstants.BATTLEMODE}_{difficulty}";

    private static PlayerPace? Read(PlayerProgressManager player, string key, float factor = 1) =>
        player.GetAvgLevelTimePerMove(key) is (true, var average)
            ? new PlayerPace(key, average * factor, player.GetLevelCompleteTimePerMode(key) ?? [])
            : null;
}
