using System.Globalization;
using Numora.Constants;
using Numora.Duels.Opponents;
using Tolvane.Tracking;

namespace Numora.Duels;

/// <summary>Who is to win the next duel, and what a result changes.</summary>
internal sealed partial class BattleModeProgressManager
{
    /// <summary>
    /// Whether the player is to win the next duel: his latest results are drawn towards the share of wins that belongs to
    /// his league. The first duel of a month is his.
    /// </summary>
    public bool GetNextMatchPredictedResult(Random? random = null)
    {
        if (CurrentSeason is not { PlayerHistory: { Count: > 0 } history })
            return true;

        var share = (float)history.Count(won => won) / history.Count;
        var chance = Math.Clamp((float)(2 * BattleModeConstants.WinRate(Data.CurrentBattleModeLeague) - share), 0, 1);
        return (random ?? Random.Shared).NextDouble() < chance;
    }

    public void DoOnPlayerWon(BattleModeOpponentData opponent)
    {
        var season = OpenSeason();
        Change(data => data.IsBattleModePlaying = false);
        season.Wins++;
        AddMatchResultToSeasonalData(season, didPlayerWin: true);
        SetCurrentWinStreak(Data.CurrentWinStreak + 1);
        Climb(season, LeagueRules.GetPointsOnWin(Data.CurrentBattleModeLeague, opponent.OpponentLeague));
    }

    /// <summary>Costs neither points nor league.</summary>
    public void DoOnPlayerLoss()
    {
        var season = OpenSeason();
        Change(data => data.IsBattleModePlaying = false);
        season.Losses++;
        AddMatchResultToSeasonalData(season, didPlayerWin: false);
        SetCurrentWinStreak(0);
    }

    /// <summary>For the makers.</summary>
    public void AddPoints(int points)
    {
        var season = CurrentSeason ?? new BattleModeSeasonData();
        AddToSeasonalData(SeasonStart.Year, SeasonStart.Month, season);
        Climb(season, points);
    }

    /// <summary>Adds points, and notes the league where they lead up.</summary>
    private void Climb(BattleModeSeasonData season, int points)
    {
        var (before, after) = (Standing, LeagueRules.Add(Standing, points));
        SetStanding(after);
        if (after.League == before.League)
            return;

        season.HighestBattleModeLeagueReached = after.League;
        Track.AddTracking(
            k: TrackingConstants.TRACK_DIALOG, o: GameTrackingConstants.TRACK_LEAGUE_UPGRADE, f: $"{(int)after.League}", g: $"{(int)before.League}",
            s: GetLastLeagueMatchesPlayed().ToString(CultureInfo.InvariantCulture));
    }

    public static void AddMatchResultToSeasonalData(BattleModeSeasonData season, bool didPlayerWin)
    {
        if (season.PlayerHistory.Count >= BattleModeConstants.PlayerMatchHistoryCount)
            season.PlayerHistory.RemoveAt(0);
        season.PlayerHistory.Add(didPlayerWin);
    }
}
