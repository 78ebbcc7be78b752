using Numora.Constants;
using Tolvane.Grants;
using Tolvane.Items;

namespace Numora.Race.Popups;

/// <summary>The chest of a rank, from 0.</summary>
internal enum RewardBoxType
{
    RewardBox1 = 0,
    RewardBox2 = 1,
    RewardBox3 = 2,
}

internal sealed class DesertRaceRewardGrantPopupData : GenericGrantPopupData
{
    /// <param name="rewardBoxType">Which chest opens.</param>
    /// <param name="items">In the chest, and granted already.</param>
    public DesertRaceRewardGrantPopupData(RewardBoxType rewardBoxType, IEnumerable<GenericGrantItem> items)
        : base(items, 0)
    {
        RewardBoxType = rewardBoxType;
        TrackG = GameTrackingConstants.TRACK_DESERT_RACE;
    }

    public RewardBoxType RewardBoxType { get; }
}
