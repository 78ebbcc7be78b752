/*
 * Keeps one screen text and two flags that say what the player is looking at. Entering a level
 * stores a prefix with the level index, such as "dc_4", and raises the game flag; going to a
 * non-game screen stores the series indices instead, and both getters return whichever text was
 * stored last. SetFtueScreen and LeaveFtueScreen belong in pairs, because the first remembers the
 * game flag that the second restores.
 */
using Tolvane.Core;

namespace Numora.Board;

/// <summary>A short text that says where the player is; the rows of the telemetry carry it.</summary>
internal sealed class GameCacheHandler : BaseManager
{
    private readonly PlayerProgressManager _playerProgressManager = DependencyProvider.Get<PlayerProgressManager>();
    private string _screen = "";
    /// <summary>
    /// Holds one step back: SetFtueScreen called twice in a row would overwrite it with false.
    /// </summary>
    private bool _wasGameScreenActive;

    public bool IsGameScreenActive { get; private set; }

    public bool IsFtueScreenActive { get; private set; }

    public bool IsNonGameScreenActive => !IsGameScreenActive && !IsFtueScreenActive;

    public void SetGameScreen(LevelMode levelMode, int levelIndex) => EnterLevel(levelMode switch
    {
        LevelMode.Expert => $"e_{levelIndex}",
        LevelMode.Relax => $"r_{levelIndex}_base_track",
        _ => $"{levelIndex}",
    });

    public void SetDailyChallengeGameScreen(int levelIndex) => EnterLevel($"dc_{levelIndex}");

    public void SetBattleModeGameScreen(int levelIndex) => EnterLevel($"battle_{levelIndex}");

    /// <summary>The text stays that of the screen before.</summary>
    public void SetFtueScreen() => (_wasGameScreenActive, IsGameScreenActive, IsFtueScreenActive) = (IsGameScreenActive, false, true);

    /// <summary>The player is back on the screen below.</summary>
    public void LeaveFtueScreen() => (IsGameScreenActive, IsFtueScreenActive) = (_wasGameScreenActive, false);

    public void SetNonGameScreen()
    {
        // A snapshot, such as "r_12:e_3"; later progress does not alter it until the next call.
        // The player's progress must be loaded, or the read throws.
        _screen = $"r_{_playerProgressManager.RelaxLevelIndex}:e_{_playerProgressManager.ExpertLevelIndex}";
        (IsGameScreenActive, IsFtueScreenActive) = (false, false);
    }

    public string GetGameScreenMeta() => _screen;

    public string GetNonGameScreenMeta() => _screen;

    private void EnterLevel(string screen)
    {
        _screen = screen;
        (IsGameScreenActive, IsFtueScreenActive) = (true, false);
    }
}
