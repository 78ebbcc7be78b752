/*
 * Checks the factor shown on a box offer and the coins it adds, which follow coins × (factor - 1),
 * rounded: 40 at 2.3 gives 52, and 3 at 17.7 gives 50.
 */
using Numora.Grants.Boxes;

namespace Numora.Tests.Rewards;

public sealed class BoxOfferTests
{
    [Theory]
    [InlineData(10, null, "6", 50)]
    [InlineData(3, null, "17.7", 50)]
    [InlineData(40, null, "2.3", 52)]
    [InlineData(15, 1f, "2", 15)]
    public void Small_boxes_are_multiplied_more(int coins, float? increment, string factor, int extra)
    {
        var offer = BoxOffer.For(coins, increment);
        Assert.Equal((factor, extra), (offer.Factor, offer.ExtraCoins));
    }
}
