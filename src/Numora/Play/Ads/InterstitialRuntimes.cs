using Newtonsoft.Json;
using Tolvane.Config.Remote;

namespace Numora.Play.Ads;

/// <summary>How often ads may stand between levels, from the remote configuration.</summary>
internal sealed class InterstitialRuntimes : IKeyedRuntime
{
    public static string Key => "game_it_runtimes";

    /// <summary>Levels to complete before there is one after a level, or after a restart.</summary>
    [JsonProperty("puzzle_end_interstitial_unlock_puzzle")]
    public int PuzzleEndInterstitialUnlockPuzzle { get; set; } = 15;

    /// <summary>Levels to complete before there is one at the start of a level.</summary>
    [JsonProperty("puzzle_start_interstitial_unlock")]
    public int PuzzleStartInterstitialUnlock { get; set; } = 40;

    /// <summary>Seconds between two, by days since the installation.</summary>
    [JsonProperty("interstitial_cooldown_time")]
    public Dictionary<int, int> InterstitialCooldownTime { get; set; } = new() { [0] = 120, [2] = 90, [4] = 60 };

    /// <summary>Seconds after any kind of video, at the start of a level.</summary>
    [JsonProperty("interstitial_level_start_it_and_rv_cooldown")]
    public int LevelStartITAndRVCooldown { get; set; } = 90;

    /// <summary>The entry of the first listed day that has not passed yet, or of the last one.</summary>
    public int GetCooldown(long daysSinceInstall)
    {
        var days = InterstitialCooldownTime.OrderBy(entry => entry.Key).ToList();
        return days.Count == 0 ? 0 : days.FirstOrDefault(entry => entry.Key >= daysSinceInstall, days[^1]).Value;
    }
}
