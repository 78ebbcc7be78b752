/*
 * Draws one box of the progress bar from its checkpoint data, which decides its picture, its
 * opacity and whether it moves and sounds when tapped.
 */
using Numora.Grants.Boxes;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.UI.Buttons;
using Tolvane.UI.Widgets;

namespace Numora.Daily.Login;

/// <summary>A box on the way through the calendars. It breathes while it can be opened.</summary>
internal sealed class DlrProgressBarCheckpoint : ProgressBarCheckpointTemplate
{
    private const float NotYet = 0.6f;

    private static readonly MysteryBoxType[] Boxes = Enum.GetValues<MysteryBoxType>();

    public required VelkoButton Button { get; init; }

    public required Breath Wiggle { get; init; }

    public override void Setup(CheckpointProgressBarCheckpointData checkpoint)
    {
        base.Setup(checkpoint);
        var isReached = checkpoint.TotalItemsCollected >= checkpoint.CheckpointTarget;
        // With 3 kinds, the boxes 0 to 4 take the kinds 0, 1, 2, 0 and 1.
        var box = Boxes[checkpoint.CheckpointIndex % Boxes.Length].Art();
        RewardIcon.Sprite = Theme.Art(checkpoint.IsClaimed ? $"{box}-bottom" : box);
        RewardIcon.Node.SetActive(true);
        // A box at the end of the bar, threshold 1, is fully opaque even before it is reached.
        RewardIcon.Alpha = isReached || checkpoint.Threshold >= 1 ? 1 : NotYet;
        Wiggle.Enabled = Button.PlayTapAudio = isReached && !checkpoint.IsClaimed;
    }
}
