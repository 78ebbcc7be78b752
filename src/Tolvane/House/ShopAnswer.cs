namespace Tolvane.House;

/// <summary>What a player, or the bank, can say to an order.</summary>
public enum ShopAnswer
{
    Cancel = 0,
    Buy = 1,
    PayLater = 2,
    Declined = 3,
}
