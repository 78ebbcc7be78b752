/*
 * Shows one rung of the ladder and plays the progress made since the player last looked. The popup
 * hands in the data through Initialize, which must come before any other call, as the rest reads
 * Data. SetupUI derives the whole look from that data, so it can be called again after a claim or
 * an animation. AnimateProgress moves the bar, stores the progress as seen and then has SetupUI
 * reveal the new state.
 */
using Engine.Drawing;
using Engine.Motion;
using Engine.Scene;
using Engine.Widgets;
using Numora.Economy;
using Numora.Look;
using Numora.Look.Widgets;
using Tolvane.Localisation;
using Tolvane.UI.Buttons;

namespace Numora.Quests;

/// <summary>One rung of the ladder: its reward and how far it is.</summary>
internal sealed class VureRivuroRewardCard : Component
{
    private const float FillSeconds = 0.5f;
    private const float SwellSeconds = 0.3f;
    private const float Swell = 1.2f;
    private const float ClaimedPicture = 0.34f;

    public required PartView Face { get; init; }

    public required Image RewardIcon { get; init; }

    public required VelkoText RewardText { get; init; }

    /// <summary>Promises a video beside the text.</summary>
    public required Node VideoSign { get; init; }

    public required GenericButton ClaimButton { get; init; }

    public required Slider ProgressBar { get; init; }

    public required Node Tick { get; init; }

    /// <summary>The seal of a price cut.</summary>
    public required VelkoText DiscountText { get; init; }

    /// <summary>To and fro: this is the one to claim.</summary>
    public required Breath Swing { get; init; }

    public VureRivuroRewardCardData Data { get; private set; } = null!;

    /// <summary>
    /// Looks only at this rung; whether those below are claimed is checked by the popup.
    /// </summary>
    public bool CanBeClaimed => Data is { IsCompleted: true, IsClaimed: false };

    public void Initialize(VureRivuroRewardCardData cardData)
    {
        Data = cardData;
        // Cards are filled again when a new day begins, so a swing left from the old data has to
        // end here.
        StopAnimation();
        SetupUI();
    }

    /// <summary>What is new is shown only once it has been played.</summary>
    public void SetupUI()
    {
        // Done means reached and also seen: a rung just reached keeps its bar and hides its button
        // until AnimateProgress has run.
        var (item, isDone, isVideo) = (Data.GrantItem, Data is { IsCompleted: true, IsSeen: true }, Data.GrantItem.RewardType == VureRivuroRewardType.W2E);
        var isOffered = isDone && !Data.IsClaimed;
        // A rung that is reached but not yet seen keeps the look of the active one, so that the
        // change comes after the bar has filled.
        Face.Part = LadderParts.Card(isDone, Data.IsClaimed, Data.IsActive || (Data.IsCompleted && !isDone));
        RewardIcon.Sprite = Theme.Art(item.Art);
        RewardIcon.Alpha = Data.IsClaimed ? ClaimedPicture : 1;
        Tick.SetActive(Data.IsClaimed);
        ClaimButton.Node.SetActive(isOffered);
        // The text's parent goes with it, and the claim button takes their place.
        RewardText.Node.Parent!.SetActive(!isOffered);
        RewardText.Colour = Data.IsClaimed ? Theme.Style.Cell.CorrectInk : Data.IsActive ? Theme.Style.Colour.Ink : Theme.Style.Colour.InkSoft;
        VideoSign.SetActive(isVideo && !Data.IsClaimed);
        Write(RewardText);
        Write(ClaimButton.ButtonText);
        ClaimButton.SetW2eState(isVideo);
        ProgressBar.Node.SetActive(!isDone && !Data.IsClaimed);
        // Starts from what was last seen, not from the real progress, to leave the difference for
        // the animation.
        ProgressBar.Value = Data.Seen;
        DiscountText.Node.Parent!.SetActive(item.Discount > 0 && !Data.IsClaimed);
        DiscountText.Text = LocalizationManager.LocalizePercentage($"{item.Discount}");
    }

    /// <summary>Shows what the player has not seen yet, and remembers it as seen.</summary>
    public async Task AnimateProgress()
    {
        if (Data.IsSeen)
            return;

        // Both are shares of the way from the rung below. With 10 equations below, a target of 30,
        // 15 last seen and 20 now, the bar runs from 0.25 to 0.5.
        var (from, to) = (Data.Seen, Data.Progress);
        // Moves the node last among its siblings before it swells, so that its neighbours do not
        // cover it.
        Node.SetLast();
        await Tween.Scale(Node.Rect, Swell, SwellSeconds);
        await Tween.Run(this, FillSeconds, share => ProgressBar.Value = float.Lerp(from, to, share), Ease.Linear);
        // The popup may have closed meanwhile. Leaving here stores nothing as seen, so the
        // progress is played at the next opening.
        if (!this.Alive())
            return;

        // Has to come before SetupUI, which would otherwise still take the rung for unseen and
        // hold back its button.
        Data.QuestData.SetLastSeenProgress();
        SetupUI();
        await Tween.Scale(Node.Rect, 1, SwellSeconds);
    }

    public void AnimateCard() => Swing.Enabled = true;

    public void StopAnimation()
    {
        Swing.Enabled = false;
        // Also undoes a scale at which the swing or a swell was stopped halfway.
        Node.Rect.Scale = 1;
    }

    /// <summary>
    /// The first match wins: coins show their amount whatever their reward type, and only then does
    /// a lasting reward show its minutes.
    /// </summary>
    private void Write(VelkoText label)
    {
        var item = Data.GrantItem;
        if (Data.IsClaimed)
            label.SetText("Claimed");
        else if (item.Item == NumoraInventory.Coins.Value)
            label.SetText("{0} Coins", item.Quantity);
        else if (item.RewardType == VureRivuroRewardType.Periodic)
            label.SetText("{0} min", item.Quantity);
        else
            label.SetText("Claim");
    }
}
