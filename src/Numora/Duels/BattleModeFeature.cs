using Tolvane.Core;

namespace Numora.Duels;

/// <summary>The tab of the duels. Locked for now, so that nobody has played any.</summary>
internal sealed class BattleModeFeature : BaseManager, IFeatureToCome
{
    private readonly Dictionary<int, Dictionary<int, BattleModeSeasonData>> _seasons = [];

    /// <summary>By year and month, from 1.</summary>
    public Dictionary<int, Dictionary<int, BattleModeSeasonData>> GetAllSeasonsData() => _seasons;

    public int GetHighestWinStreak() => 0;
}
