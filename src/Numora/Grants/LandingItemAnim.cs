using System.Numerics;
using Engine.Drawing;
using Engine.Motion.Feedbacks;
using Tolvane.Common;
using Tolvane.Grants;
using Tolvane.Items;
using Tolvane.Localisation;

namespace Numora.Grants;

/// <summary>Picture and amount of an item pop up; then the picture flies into its counter.</summary>
internal sealed class LandingItemAnim : ItemAnim
{
    public const string Way = "Way";

    private string _item = "";

    /// <summary>The whole course, with a step to the counter.</summary>
    public required FeedbackPlayer Player { get; init; }

    public required Image Icon { get; init; }

    public required VelkoText QtyTxt { get; init; }

    /// <summary>Hears which item is on its way.</summary>
    public required Action<string> Leaving { get; init; }

    public override FeedbackPlayer GetFeedbackPlayerIfAny() => Player;

    public override async Task Initialize(InventoryGrantItem grantItem)
    {
        _item = grantItem.Item;
        QtyTxt.Text = $"+{grantItem.Quantity}";
        Icon.Sprite = await LoadIcon(grantItem.Item);
    }

    /// <summary>The popup plays the course as soon as it hears that the item is ready.</summary>
    public override void Animate(Vector3 from, Vector3 to, Action? onComplete)
    {
        // An item without a counter stays where it is.
        Player.Step<PositionStep>(Way)!.Destination = to == Vector3.Zero ? Icon.Node.Rect.Position : to;
        Icon.Node.SetActive(true);
        Leaving(_item);
        if (onComplete != null)
            ThreadDispatcher.RunOnMainThread(onComplete);
    }
}
