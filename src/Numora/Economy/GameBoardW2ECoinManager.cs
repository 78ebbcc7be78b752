using Tolvane.Config.Remote;
using Tolvane.Core;
using Tolvane.Economy.RefillingVideos;

namespace Numora.Economy;

/// <summary>The coins beside the board that a film gives: an experiment, which is off unless the configuration says so.</summary>
internal sealed class GameBoardW2ECoinManager : BaseManager
{
    public const string GameBoardW2ECoinExperimentKey = "gb_w2e_coin";
    public const int RewardCount = 50;

    /// <summary>How often it can be taken.</summary>
    public RefillingW2EFeature GbW2ECoinRefillingFeature { get; } =
        DependencyProvider.Get<QivRefillingW2EManager>().GetRefillingW2EFeature(QivRefillingW2EFeatures.GameBoardW2ECoin);

    /// <summary>While it is on, hints are not offered for videos.</summary>
    public bool IsExperimentEnabled() => RemoteConfigManager.GetVariant(GameBoardW2ECoinExperimentKey) != 0;

    public int GetRemainingCount() => GbW2ECoinRefillingFeature.GetRemainingCount();
}
