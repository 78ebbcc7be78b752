/*
 * Plays the opening of a chest and only then the grant animation of the base class. Initialize
 * picks pictures, rank and amount from the reward data; PostShow starts the feedback, and its
 * Completed event leads to LetFly, which calls the base PostShow that was held back.
 */
using Engine.Drawing;
using Engine.Motion.Feedbacks;
using Numora.Constants;
using Numora.Grants;
using Numora.Look;
using Numora.Screens;
using Tolvane.Audio;
using Tolvane.Core;
using Tolvane.Localisation;
using Tolvane.Screens;
using Tolvane.Tracking;

namespace Numora.Race.Popups;

/// <summary>Opens the chest that a race has brought; its content flies to the counters.</summary>
internal sealed class DesertRaceRewardGrantPopup : GenericGrantPopupWithCurrencyRefresh
{
    public Image RewardBox { get; set; } = null!;

    public VelkoText RankText { get; set; } = null!;

    public VelkoText RewardText { get; set; } = null!;

    /// <summary>Opens the chest.</summary>
    public FeedbackPlayer FeedbackPlayer { get; set; } = null!;

    public override void Initialize(ZumScreenData? data)
    {
        // Data that is missing or of another type ends here, before any widget is touched.
        var reward = data as DesertRaceRewardGrantPopupData ?? throw new ArgumentException("GenericGrantPopup data is null");
        // The enum counts from 0, ranks from 1: RewardBox2 gives rank 2, and with it race-box-2
        // and race-box-open-2.
        var rank = (int)reward.RewardBoxType + 1;
        RankText.SetText(RaceTexts.Finished(rank));
        // Takes the first item alone, so the list must not be empty.
        RewardText.Text = $"+{reward.Items[0].Quantity}";
        RewardBox.Sprite = Theme.Art($"race-box-{rank}");
        FeedbackPlayer.Step<SpriteStep>()!.Sprite = Theme.Art($"race-box-open-{rank}");
        // Leaves only the counters of items that are in the chest.
        foreach (var (item, counter) in ElementDictionary)
            counter.Node.SetActive(reward.Items.Any(given => given.Item == item));
        TrackBox(TrackingConstants.TRACK_VIEW);
        base.Initialize(data);
    }

    public override void PostShow()
    {
        FeedbackPlayer.Completed += LetFly;
        FeedbackPlayer.Play();
        // Read from the step itself, so the sound stays with the change of picture if the layout
        // alters the delay.
        var opening = FeedbackPlayer.Step<SpriteStep>()!.Delay;
        DependencyProvider.Get<AudioController>().PlayOneShotWithDelay(AudioConstants.ConfettiAudioClipName, -1, opening, this);
    }

    public override void DoBeforeClose()
    {
        TrackBox(TrackingConstants.TRACK_COMPLETE);
        TrackBox(TrackingConstants.TRACK_CLOSE);
        base.DoBeforeClose();
    }

    private static void TrackBox(string step) => DialogTrack.Add(o: GameTrackingConstants.TRACK_MYSTERY_BOX_ANIM, f: step);

    /// <summary>The coins bring their amount themselves.</summary>
    private void LetFly()
    {
        FeedbackPlayer.Completed -= LetFly;
        // The popup may be closing before the chest is open; then nothing flies.
        if (IsClosing)
            return;

        RewardText.Node.SetActive(false);
        base.PostShow();
    }
}
