/*
 * Ranks the player among projected scores that fall from rank to rank, stores the result, reports
 * it and tells listeners. ComputeRanks draws new random gaps on each call, so scores can differ
 * between calls even with the same progress.
 */
using System.Globalization;
using Tolvane.Tracking;

namespace Tolvane.Races.Flags;

/// <summary>Where the player stands among projected scores.</summary>
public partial class RaceController
{
    /// <summary>Of a player whom nobody is behind.</summary>
    private const int LastRank = 5;

    protected virtual void ComputeRanks()
    {
        var (former, progress) = PlayerData;
        var scores = new Dictionary<int, int>();
        var rank = 0;
        for (var (next, score) = (1, 0); next <= _info.TotalRanks; next++)
        {
            score = GetProjectedScore(next, score);
            // The player takes the first rank whose score is not above theirs, so ties go to the
            // player. With projections of 10 and 7 and a progress of 8, the player is second, and
            // rank 3 is projected down from 8.
            if (rank == 0 && score <= progress)
                (rank, score) = (next, progress);
            scores[next] = score;
        }

        if (rank == 0)
            scores[rank = LastRank] = progress;
        Change(race => (race.RankDictionary, race.PlayerData) = (scores, (rank, progress)));
        Track.AddTracking(
            k: TrackingConstants.TRACK_POSITION,
            c: Feature,
            o: $"position-start_{former}",
            f: $"position-final_{rank}",
            g: string.Create(CultureInfo.InvariantCulture, $"position-change_{rank - former}"),
            s: $"{RaceId}");
        RanksRecomputed?.Invoke();
    }

    /// <summary>
    /// RankDiff[0] is the gap between ranks 1 and 2.
    /// </summary>
    protected virtual int GetProjectedScore(int rank, int projectedScoreOfPreviousRank) =>
        rank == 1 ? GetProjectedScoreForRank1() : projectedScoreOfPreviousRank - _config!.RankDiff[rank - 2].GetRandom();

    protected virtual int GetProjectedScoreForRank1() =>
        (int)(_config!.FirstBotProgressCurve.At((float)Elapsed / _config.TotalTime) * Target);

    /// <summary>
    /// Sends the stored rank, so a call before ComputeRanks reports the former one.
    /// </summary>
    private void TrackRace(string moment) => Track.AddTracking(
        k: TrackingConstants.TRACK_ELIGIBILITY,
        p: Feature,
        c: "level",
        o: $"{UnlocksAt}",
        f: TrackingConstants.TRACK_ELIGIBILE,
        g: moment,
        s: $"{PlayerData.Rank}");
}
