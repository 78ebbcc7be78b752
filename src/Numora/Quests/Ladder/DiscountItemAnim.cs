/*
 * Shows one granted discount as an icon with a percentage. Initialize fills both, and Animate
 * plays the feedback that DiscountLayout built in, without using the places or the callback it is
 * given.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Motion.Feedbacks;
using Tolvane.Grants;
using Tolvane.Items;
using Tolvane.Localisation;

namespace Numora.Quests;

/// <summary>A helper with its price cut.</summary>
internal sealed class DiscountItemAnim : ItemAnim
{
    public required FeedbackPlayer Player { get; init; }

    public required Image Icon { get; init; }

    public required VelkoText QuantityText { get; init; }

    public override async Task Initialize(InventoryGrantItem grantItem)
    {
        // A quantity of 30 goes in as "-30". The text is set before the icon is awaited, so it
        // does not wait for the loading.
        QuantityText.Text = LocalizationManager.LocalizePercentage($"-{grantItem.Quantity}");
        Icon.Sprite = await LoadIcon(grantItem.Item);
    }

    /// <summary>It springs in and stays until the popup goes.</summary>
    public override void Animate(Vector3 from, Vector3 to, Action? onComplete) => Player.Play();
}
