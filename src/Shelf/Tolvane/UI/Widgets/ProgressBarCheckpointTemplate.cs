/*
 * Shows one checkpoint of the progress bar as an icon with an optional text; Setup can run again
 * on the same marker with new data.
 */
using Engine.Drawing;
using Engine.Scene;
using Tolvane.Localisation;

namespace Tolvane.UI.Widgets;

public class ProgressBarCheckpointTemplate : Component
{
    public required Image RewardIcon { get; init; }

    public VelkoText? QtyText { get; init; }

    public Sprite? DefaultIcon { get; init; }

    public Sprite? UnclaimedRewardIcon { get; init; }

    public Sprite? ClaimedRewardIcon { get; init; }

    public virtual void Setup(CheckpointProgressBarCheckpointData checkpoint)
    {
        // The claim decides only if both icons of the pair are set; otherwise the default serves,
        // and without that the icon's node is hidden.
        var icon = ClaimedRewardIcon != null && UnclaimedRewardIcon != null
            ? checkpoint.IsClaimed ? ClaimedRewardIcon : UnclaimedRewardIcon
            : DefaultIcon;
        RewardIcon.Sprite = icon;
        RewardIcon.Node.SetActive(icon != null);
        if (QtyText == null)
            return;

        QtyText.Node.SetActive(!string.IsNullOrEmpty(checkpoint.TextValue));
        QtyText.Text = checkpoint.TextValue ?? "";
    }
}
