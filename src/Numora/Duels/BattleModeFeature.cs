using Tolvane.Core;
using Tolvane.Footer;

namespace Numora.Duels;

/// <summary>The tab of the duels. Locked for now, so that nobody has played any.</summary>
internal sealed class BattleModeFeature : BaseManager, IFooterFeature, IFeatureToCome
{
    private readonly Dictionary<int, Dictionary<int, BattleModeSeasonData>> _seasons = [];

    public IFooterFeatureHandler FooterFeatureHandler { get; set; } = new BattlemodeFeatureHandler();

    /// <summary>By year and month, from 1.</summary>
    public Dictionary<int, Dictionary<int, BattleModeSeasonData>> GetAllSeasonsData() => _seasons;

    public BattleModeSeasonData? GetBattleModeSeasonalData(int year, int month) =>
        _seasons.GetValueOrDefault(year)?.GetValueOrDefault(month);

    public void AddToSeasonalData(int year, int month, BattleModeSeasonData season)
    {
        if (!_seasons.TryGetValue(year, out var months))
            _seasons[year] = months = [];
        months[month] = season;
    }

    public BattleModeLeague GetCurrentLeague() => BattleModeLeague.Bronze1;

    public bool GetBattleModeFtueSeenStatus() => false;

    /// <summary>Unix seconds; 0 for never.</summary>
    public long GetLastBattleModeSeasonEndPopupSeenTimeStamp() => 0;

    public int GetHighestWinStreak() => 0;

    public bool IsBattleModeUnlocked() => false;

    /// <summary>Unix seconds; 0 for never.</summary>
    public long GetLastBattleModeStartTimeStamp() => 0;
}
