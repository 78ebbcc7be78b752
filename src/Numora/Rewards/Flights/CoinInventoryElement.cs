using Engine.Motion.Feedbacks;
using Numora.Economy;
using Tolvane.Grants;
using Tolvane.Items;

namespace Numora.Rewards.Flights;

/// <summary>Counts the coins up a second after they were granted, when the flying ones arrive.</summary>
internal sealed class CoinInventoryElement : InventoryElement
{
    private const float Delay = 1;

    public required FeedbackPlayer FeedbackPlayer { get; init; }

    public override InventoryItemEnum InventoryKey => NumoraInventory.Coins;

    public override void UpdateWithAnim()
    {
        if (FeedbackPlayer.Step<CountStep>() is not { } step)
        {
            SetUi();
            return;
        }

        (step.From, step.To) = (ShownCount, GetCount());
        ShownCount = GetCount();
        FeedbackPlayer.InitialDelay = Delay;
        FeedbackPlayer.Play();
    }
}
