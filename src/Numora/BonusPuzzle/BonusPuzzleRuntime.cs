using Newtonsoft.Json;
using Tolvane.Common;
using Tolvane.Config.Remote;

namespace Numora.BonusPuzzle;

/// <summary>When the bonus puzzle is there.</summary>
internal sealed class BonusPuzzleRuntime : BaseRuntime, IKeyedRuntime
{
    public static string Key => "bonus_puzzle";

    [JsonProperty("unlock")]
    public int LevelsRequiredToUnlock { get; set; } = 35;

    /// <summary>Levels from one run to the next.</summary>
    [JsonProperty("freq"), JsonConverter(typeof(Within), 0, 1000)]
    public int BonusPuzzleResurfaceFreq { get; set; } = 3;
}
