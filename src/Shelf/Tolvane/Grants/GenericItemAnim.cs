/*
 * Fills a view with the quantity and picture of a granted item and hands out the player of its
 * motion. Initialize supplies the content; Animate only hides the group and passes the callback
 * on.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Motion.Feedbacks;
using Tolvane.Common;
using Tolvane.Items;
using Tolvane.Localisation;

namespace Tolvane.Grants;

/// <summary>Picture and amount of an item, brought in where they stand by their own motion.</summary>
public sealed class GenericItemAnim : ItemAnim
{
    public required FeedbackPlayer Player { get; init; }

    public required CanvasGroup CanvasGroup { get; init; }

    public required VelkoText QtyTxt { get; init; }

    public required Image Icon { get; init; }

    /// <summary>The glow behind the picture.</summary>
    public Graphic? Starburst { get; init; }

    public override FeedbackPlayer GetFeedbackPlayerIfAny() => Player;

    public override async Task Initialize(InventoryGrantItem grantItem)
    {
        SetText($"+{grantItem.Quantity}");
        // The amount is set before this wait, so it does not depend on the picture. If none is
        // found, the present sprite stays.
        Icon.Sprite = await LoadIcon(grantItem.Item) ?? Icon.Sprite;
    }

    public override void Animate(Vector3 from, Vector3 to, Action? onComplete)
    {
        CanvasGroup.Alpha = 0;
        // Handed over at once, without waiting for any motion to end.
        if (onComplete != null)
            ThreadDispatcher.RunOnMainThread(onComplete);
    }

    public void ShowStarburst(bool shown) => Starburst?.Node.SetActive(shown);

    public void SetText(string text) => QtyTxt.Text = text;
}
