/*
 * Shows for a moment that a helper costs less, with the percentage and the minutes it lasts. The
 * claiming popup opens it after the discount is granted, so closing it changes nothing about the
 * reward. The data class puts the discount where the base popup expects an amount and carries the
 * minutes separately.
 */
using Engine.Drawing;
using Numora.Constants;
using Numora.Screens;
using Tolvane.Grants;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Quests;

/// <summary>A helper has become cheaper for a while.</summary>
internal sealed class VureRivuroRewardGrantAnim : GenericGrantPopup
{
    /// <summary>How long it lasts.</summary>
    public VelkoText MinutesText { get; set; } = null!;

    protected override float DefaultCloseDuration => 1.4f;

    public override void Initialize(ZumScreenData? data)
    {
        base.Initialize(data);
        ScreenAlphaGroup = Container?.Node.Add<CanvasGroup>();
        // With data of another kind the text stays as the layout made it.
        if (data is VureRivuroRewardGrantData discount)
            MinutesText.SetText("{0} min", discount.Minutes);
        FireTracking(TrackingConstants.TRACK_VIEW);
    }

    public override void DoBeforeClose()
    {
        // Completion and closing are both reported here, however the popup comes to close.
        FireTracking(TrackingConstants.TRACK_COMPLETE);
        FireTracking(TrackingConstants.TRACK_CLOSE);
        base.DoBeforeClose();
    }

    private static void FireTracking(string step) => DialogTrack.Add(o: GameTrackingConstants.TRACK_MATH_MASTER_ANIM, f: step);
}

/// <summary>The discount in place of an amount, and how long it lasts.</summary>
internal sealed class VureRivuroRewardGrantData(VureRivuroGrantItem reward)
    : GenericGrantPopupData(new Tolvane.Items.InventoryGrantItem(reward.Discount, reward.Item))
{
    /// <summary>
    /// The base data already holds the discount as its amount. A reward of 30 minutes at 50 per
    /// cent gives 50 there and 30 here.
    /// </summary>
    public int Minutes => reward.Quantity;
}
