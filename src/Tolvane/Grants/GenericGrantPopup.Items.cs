/*
 * Plays the granted items and then closes the popup. ShowItemsAndClose takes the prioritised
 * indices one at a time, waiting after each, then starts all others at once through AnimateRest.
 * Both use Animate, which finds or creates the animation, flies it to the item's counter and on
 * arrival starts the feedback player, whose end destroys the animation.
 */
using System.Numerics;
using Engine.Motion.Feedbacks;
using Engine.Scene;
using Engine.Timing;
using Tolvane.Common;
using Tolvane.Items;

namespace Tolvane.Grants;

/// <summary>One item after the other, then the rest together.</summary>
public partial class GenericGrantPopup
{
    private async Task ShowItemsAndClose()
    {
        try
        {
            var longest = 0f;
            // Shown in ascending order, whatever order the caller gave; indices past the last item
            // are skipped.
            foreach (var index in Data.PrioritizeIndices.Order().Where(index => index < Data.Items.Count))
            {
                var anim = Animate(Data.Items[index], HighPriorityItemAnimationContainer, player => longest = Math.Max(longest, player.TotalDuration));
                await Delay.Real((anim?.AnimDuration ?? 0) + longest + PauseBetweenItems);
            }

            await Delay.Real(AnimateRest() + DefaultCloseDuration);
        }
        finally
        {
            // Whatever went wrong, the player is not kept here.
            if (this.Alive())
                Close();
        }
    }

    /// <summary>Answers how long the longest of them takes.</summary>
    private float AnimateRest()
    {
        var longest = 0f;
        foreach (var item in Data.Items.Where((_, index) => !Data.PrioritizeIndices.Contains(index)))
            if (Animate(item, LowPriorityItemAnimationContainer) is { } anim && PlayerOf(item, anim) is { } player)
                longest = Math.Max(longest, player.TotalDuration) + LowPriorityDelay;
        return longest;
    }

    private ItemAnim? Animate(InventoryGrantItem item, Node? container, Action<FeedbackPlayer>? onArrival = null)
    {
        if (GetAnimation(item, container) is not { } anim)
            return null;

        var player = PlayerOf(item, anim);
        // An item without a counter flies to the zero point.
        var target = ElementDictionary.GetValueOrDefault(item.Item)?.Node.Rect.WorldCentre ?? Vector3.Zero;
        anim.Initialize(item).FireAndForgetSafeAsyncSuppressTaskCancellation(Dudodu.Instance);
        anim.Animate(anim.Node.Rect.Position, target, () =>
        {
            if (player == null || !anim.Alive())
                return;

            // Subscribed before Play, so that even a player that ends at once is heard.
            player.Completed += () => anim.Node.Destroy();
            player.Play();
            onArrival?.Invoke(player);
        });
        return anim;
    }

    private ItemAnim? GetAnimation(InventoryGrantItem item, Node? container)
    {
        // A placed animation is destroyed after its player has ended, so a later item of the same
        // kind gets one from the template.
        if (!AnimDictionary.TryGetValue(item.Item, out var placed) || !placed.Alive())
            return GenericAnimationTemplate?.Create(container) as ItemAnim;

        placed.Node.SetActive(true);
        return placed;
    }

    /// <summary>
    /// A player registered for the item wins over the animation's own.
    /// </summary>
    private FeedbackPlayer? PlayerOf(InventoryGrantItem item, ItemAnim anim) =>
        PlayersDictionary.GetValueOrDefault(item.Item) ?? anim.GetFeedbackPlayerIfAny();
}
