/*
 * Adds the increment of each score signal to the player's score in the instance data, then marks
 * that data dirty. The constructor is private, so outside code gets an instance through Restore.
 */
namespace Tolvane.Leaderboards.Weekly;

internal sealed class WeeklyBotLeaderboard : BaseBotLeaderBoard<WeeklyBotLeaderboardIncrementPlayerScoreSignal>
{
    private WeeklyBotLeaderboard(LeaderboardInstanceDataObject fileDataObject, int leaderboardId)
        : base(fileDataObject, leaderboardId)
    {
    }

    public static WeeklyBotLeaderboard Restore(LeaderboardInstanceDataObject fileDataObject, int leaderboardId) =>
        new(fileDataObject, leaderboardId);

    protected override void OnIncrement(WeeklyBotLeaderboardIncrementPlayerScoreSignal signal)
    {
        Data.PlayerCurrentScore += signal.Increment;
        Data.SetDirty();
    }
}
