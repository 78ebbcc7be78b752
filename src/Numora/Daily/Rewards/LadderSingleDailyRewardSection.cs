/*
 * Holds what the free reward and the rungs share: the amount, the button and the way into the
 * inventory. SetupSection must run before a click is handled, because Reward, Popup and
 * OnRewardGranted are null until then. It runs again on the same section when a new day begins,
 * and replaces all of these.
 */
using Engine.Scene;
using Numora.Constants;
using Tolvane.Core;
using Tolvane.DailyRewards;
using Tolvane.Grants;
using Tolvane.Inventory;
using Tolvane.Items;
using Tolvane.Localisation;
using Tolvane.UI.Buttons;

namespace Numora.Daily;

/// <summary>One reward of the day with its button.</summary>
internal abstract class LadderSingleDailyRewardSection : Component
{
    public required VelkoText Text { get; init; }

    public required GenericButton ClaimButton { get; init; }

    protected static LadderDailyRewardsManager Rewards => DependencyProvider.Get<LadderDailyRewardsManager>();

    protected int Index { get; private set; }

    protected DailyInventory Reward { get; private set; } = null!;

    protected LadderDailyRewardsPopup Popup { get; private set; } = null!;

    /// <summary>Told when the reward was given.</summary>
    protected Action OnRewardGranted { get; private set; } = null!;

    public virtual void SetupSection(int index, DailyInventory reward, Action onRewardGranted, LadderDailyRewardsPopup popup)
    {
        (Index, Reward, OnRewardGranted, Popup) = (index, reward, onRewardGranted, popup);
        Text.Text = $"+{reward.Amount}";
    }

    /// <summary>Given first, and shown after.</summary>
    protected static void AddRewardsToInventory(DailyInventory reward)
    {
        // Pays the reward it is handed, not the section's own, which may have been replaced while
        // a video ran.
        var item = new InventoryGrantItem(reward.Amount, reward.InventoryType);
        DependencyProvider.Get<InventoryManager>().AddToInventory(item, GameTrackingConstants.TRACK_DAILY_REWARD);
        GrantPopups.Open(new GenericGrantPopupData(item, 0) { TrackG = GameTrackingConstants.TRACK_DAILY_REWARD });
    }
}
