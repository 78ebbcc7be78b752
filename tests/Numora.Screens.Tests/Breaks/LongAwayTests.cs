/*
 * Starts a film for free coins, leaves the game for two hours and comes back. The tap on Collect
 * is made inside Restart: the 50 coins must survive the new start, and the master volume must be
 * back at 1.
 */
using Numora.Economy;
using Tolvane.House;
using Tolvane.Inventory;

namespace Numora.Tests.Breaks;

public sealed class LongAwayTests : RunningGame
{
    protected override HouseAnswer Films => HouseAnswer.Player;

    private static int Coins => Get<InventoryManager>().GetCountForItem(NumoraInventory.Coins);

    [Fact]
    public void Who_comes_back_to_a_film_after_hours_is_paid_before_the_game_begins_anew()
    {
        var coins = Coins;
        Game.Advance(20);
        Game.Tap("StoreFeature");
        Settle();
        Game.Tap("Free/Face/Free");
        Settle();
        Game.Minimise(7200);
        Settle();
        Restart(() => Game.Tap("Collect"));
        Assert.Equal((coins + 50, 1f), (Coins, Game.Host.Audio.MasterVolume));
    }
}
