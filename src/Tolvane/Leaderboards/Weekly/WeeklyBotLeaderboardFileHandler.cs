/*
 * Keeps the leaderboard record in botLb.txt and exposes it, with its dirty flag, through
 * ILeaderboardFileHandler.
 */
using Tolvane.Data;

namespace Tolvane.Leaderboards.Weekly;

internal sealed class WeeklyBotLeaderboardFileHandler() : FileHandler<BotLeaderboardDataObject>("botLb.txt"), ILeaderboardFileHandler
{
    public BotLeaderboardDataObject LbData => DataModifier;

    public void SetDirtyBit() => DataModifier.DirtyBit = true;
}
