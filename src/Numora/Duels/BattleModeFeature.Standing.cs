/*
 * Gives other code its view of the player's duels and adds no state of its own: it reads from
 * Progress.Data and hands changes to Progress. Results and the notice of a season's end are also
 * saved at once through Save, which starts the writing and does not wait for it. The other setters
 * stop at Progress.
 */
using Numora.Duels.Opponents;
using Tolvane.Common;
using Tolvane.Core;
using Tolvane.Data;

namespace Numora.Duels;

/// <summary>What others ask of the player's duels. Times are Unix seconds, 0 for never.</summary>
internal sealed partial class BattleModeFeature
{
    public BattleModeLeague GetCurrentLeague() => Progress.Data.CurrentBattleModeLeague;

    public int GetCurrentPoints() => Progress.Data.CurrentPoints;

    public int GetHighestWinStreak() => Progress.Data.HighestWinStreak;

    public bool GetIsBattleModePlaying() => Progress.Data.IsBattleModePlaying;

    /// <summary>By year and month, from 1.</summary>
    public Dictionary<int, Dictionary<int, BattleModeSeasonData>> GetAllSeasonsData() => Progress.Data.SeasonData;

    public BattleModeSeasonData? GetBattleModeSeasonalData(int year, int month) => Progress.GetSeasonalData(year, month);

    /// <summary>
    /// Replaces a season already stored for that month.
    /// </summary>
    public void AddToSeasonalData(int year, int month, BattleModeSeasonData season) => Progress.AddToSeasonalData(year, month, season);

    /// <summary>
    /// Counts duels from their start, so one without a result yet is included.
    /// </summary>
    public int GetTotalLevelsPlayed() => GetAllSeasonsData().Values.SelectMany(year => year.Values).Sum(season => season.TotalGamesPlayed);

    public bool GetBattleModeFtueSeenStatus() => Progress.Data.IsBattleModeFtueSeen;

    public void SetBattleModeFtueSeenStatus(bool isSeen) => Progress.Change(data => data.IsBattleModeFtueSeen = isSeen);

    public long GetLastBattleModeStartTimeStamp() => Progress.Data.LastBattleModeStartTimeStamp;

    public long GetLastBattleModeSeasonEndPopupSeenTimeStamp() => Progress.Data.LastBattleModeSeasonEndPopupSeenTimeStamp;

    public void SetLastBattleModeSeasonEndPopupSeenTimeStamp(long time)
    {
        Progress.Change(data => data.LastBattleModeSeasonEndPopupSeenTimeStamp = time);
        // Null if the month before has no season. The mark is taken back in JoinLaterSeasons if
        // that month turns out to be still running.
        if (Progress.LastSeason is { } season)
            season.IsEndTold = true;
        Save();
    }

    public void DoOnPlayerWon(BattleModeOpponentData opponent)
    {
        // Recorded before Save, or the file could still show an open duel, which BeginVisit would
        // count as a loss.
        Progress.DoOnPlayerWon(opponent);
        Save();
    }

    public void DoOnPlayerLoss()
    {
        Progress.DoOnPlayerLoss();
        Save();
    }

    /// <summary>What is over, paid or told stays so, even if the game ends the next moment.</summary>
    private static void Save() =>
        DependencyProvider.Get<CommonDataHandler>().SaveAllFileData().FireAndForgetSafeAsync(Dudodu.Instance);
}
