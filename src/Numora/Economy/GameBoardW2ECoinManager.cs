using Tolvane.Config.Remote;
using Tolvane.Core;

namespace Numora.Economy;

/// <summary>The coin beside the board that a video gives: an experiment, which is off unless the configuration says so.</summary>
internal sealed class GameBoardW2ECoinManager : BaseManager, IFeatureToCome
{
    public const string GameBoardW2ECoinExperimentKey = "gb_w2e_coin";

    /// <summary>While it is on, hints are not offered for videos.</summary>
    public bool IsExperimentEnabled() => RemoteConfigManager.GetVariant(GameBoardW2ECoinExperimentKey) != 0;
}
