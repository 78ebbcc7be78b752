using Tolvane.Data;
using Tolvane.Leaderboards;

namespace Numora.BonusPuzzle.Saving;

/// <summary>The leaderboard of the bonus puzzle is saved within the file of the feature.</summary>
internal sealed class BonusPuzzleFileHandler() : FileHandler<BonusPuzzleDataObject>("bonusPuzzle.dat"), ILeaderboardFileHandler
{
    public BotLeaderboardDataObject LbData => DataModifier.LeaderboardData;

    public void SetDirtyBit() => DataModifier.DirtyBit = true;

    public override void PreSave()
    {
        if (LbData.DirtyBit)
            SetDirtyBit();
        LbData.DirtyBit = false;
        base.PreSave();
    }
}
