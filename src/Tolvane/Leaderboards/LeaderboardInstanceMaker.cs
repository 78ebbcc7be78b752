using Tolvane.Common;

namespace Tolvane.Leaderboards;

/// <summary>
/// Begins a leaderboard. The scores that its bots will reach lie on a curve over the places, which grows from what little
/// play earns at the last place, and on which who plays as expected holds the start position.
/// </summary>
internal sealed class LeaderboardInstanceMaker(BotLeaderboardDataObject record, BotLeaderboardConfig config, ILeaderboardAsset asset)
{
    /// <summary>The first place is reckoned with this rounded number, the curve with the exact one.</summary>
    private const float E = 2.7183f;

    private readonly DateTime _now = CommonUtil.GetCurrentTimeDateTime();

    private bool IsEasyFirst => config.ShouldCompromiseScoreForFirstLeaderboard && record.BotLeaderboardId == 0;

    private int Places => config.PlayersInLeaderboard - 1;

    private float PlayerShare => (config.PlayersInLeaderboard - config.PlayerStartPos) / (float)Places;

    /// <param name="names">One for each bot.</param>
    public LeaderboardInstanceDataObject Make(IReadOnlyList<string> names)
    {
        var (start, end) = config.StartAndEndAsDateTime;
        var days = (float)(end - start).TotalDays;
        var scoreAMinute = GetScoreAMinute(start, end);
        var playTime = asset.LastPositionPlayTime
            + (asset.MinDesiredPlayTime - asset.LastPositionPlayTime) * Math.Clamp(PlayerShare, 0, 1);
        var expected = Round(scoreAMinute * playTime * days);
        var last = Round(scoreAMinute * asset.LastPositionPlayTime * days);
        var first = GetFirst(expected, last);
        var made = new LeaderboardInstanceDataObject
        {
            ParentDataObject = record,
            PlayerCurrentScore = config.ShouldPlayerStartAtZero
                ? 0
                : Round(LeaderboardConfigUtils.CalculateElapsedTimeFraction(start, end, _now) * expected),
            Config = config,
            BotIdToNamesDict = names.Index().ToDictionary(name => name.Index, name => name.Item),
            BotIdToFinalScoreDict = GetFinalScores(first, config.ShouldPlayerStartAtZero && IsEasyFirst ? 0 : last),
            LastLeaderboardRankSeen = 0,
            StartTime = start,
            EndTime = end,
        };
        made.SetDirty();
        return made;
    }

    private float GetScoreAMinute(DateTime start, DateTime end)
    {
        var score = record.ScoreForDuration / (float)record.LastKnowDailyEngagementDuration;
        return IsEasyFirst
            ? (long)(score * Math.Ceiling((end - _now).TotalDays) / Math.Ceiling((end - start).TotalDays))
            : score;
    }

    /// <summary>The score from which the curve comes down through the expected one to the last.</summary>
    private int GetFirst(int expected, int last)
    {
        var (high, low) = (MathF.Pow(E, config.SteepnessOfCurve * PlayerShare), MathF.Pow(E, config.SteepnessOfCurve));
        return Round((low * (expected - last) + high * last - expected) / (high - 1));
    }

    /// <summary>The first bot has the first place, the others come from the last place upwards and leave out the player's.</summary>
    private Dictionary<int, long> GetFinalScores(int first, int last)
    {
        var scores = new Dictionary<int, long> { [0] = first };
        var fromBelow = 0;
        for (var bot = 1; bot < Places; bot++, fromBelow++)
        {
            if (fromBelow == config.PlayersInLeaderboard - config.PlayerStartPos)
                fromBelow++;
            var height = (MathF.Exp(config.SteepnessOfCurve * fromBelow / Places) - 1) / (MathF.Exp(config.SteepnessOfCurve) - 1);
            scores[bot] = Round(last + (first - last) * height);
        }

        return scores;
    }

    private int Round(float score) => LeaderboardConfigUtils.RoundToNearestMultipleOf(score, config.DrawMultiple());
}
